/*
 * Shows the player held in SelectedData, or a welcome while none is selected. Build lays out both
 * faces of the card around buttons that the caller has made, and dirtyUpdate switches between them
 * and fills in name, portrait, presence and note. The platform's friends roster, looked up in
 * start, tells who is online. Its updates run dirtyUpdate too, so presence changes show without a
 * new choice.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.platform.providers;
using zyv.core.ui;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Menus;

/// <summary>The chosen player, and what can be done together. Until somebody is chosen, it tells how to find friends.</summary>
internal sealed class FriendCard : VersionedSubscriber<SelectedData<DataComposition>>
{
    private const float Margin = 36;

    private static readonly Colour DangerOnLacquer = Palette.Hex(0xf0a594);

    [Authored] private SceneObject player = null!;
    [Authored] private SceneObject nobody = null!;
    [Authored] private Image figure = null!;
    [Authored] private Label name = null!;
    [Authored] private Label note = null!;
    [Authored] private SceneObject online = null!;

    /// <summary>
    /// Null when there is no platform provider or it has no friends list; the card then works on,
    /// with everybody shown as offline.
    /// </summary>
    private PlatformFriends? roster;

    /// <summary>
    /// The caller owns what the buttons do. The welcome becomes the card's other face, so it should
    /// not be switched on or off elsewhere: dirtyUpdate sets its state.
    /// </summary>
    public static SceneObject Build(Button challenge, Button remove, SceneObject welcome)
    {
        var card = new FriendCard { nobody = welcome, figure = new Image { BlocksRays = false }, online = PresenceDot.Build(12) };
        // The note must be made before the player object, whose initializer puts it into the
        // scene.
        card.note = Texts.Fitted("", Letters.Text(16).In(Palette.QuietOnLacquer));
        card.player = new SceneObject("Player")
        {
            Place.Fill(),
            new SceneObject("Figure") { Place.Top(0, 34, 212, 212), card.figure },
            Texts.Name("", Letters.Display(32).In(Palette.Porcelain), Alignment.Centre).Its(out card.name).At(Place.AlongTop(44, y: 260, left: 24, right: 24)),
            new SceneObject("Presence")
            {
                Place.AlongTop(26, y: 308, left: 24, right: 24), new HorizontalLayout { Spacing = 8, Alignment = Alignment.Centre },
                card.online, new SceneObject("Note") { card.note },
            },
            Buttons.Brass("friends.challenge", challenge).Localized().ForFriends().At(Place.AlongBottom(58, y: 90, left: Margin, right: Margin)),
            Buttons.LinkOnTable("friends.remove", remove).Localized().Its(out Label removing).ForFriends().At(Place.Bottom(0, 34, 220, 32)),
        };
        removing.Colour = DangerOnLacquer;
        return new SceneObject("Card") { new Panel(Surfaces.PanelOnPanel), card, card.player, card.nobody };
    }

    protected override void start()
    {
        // Either step may yield null, and then the next line subscribes to nothing.
        roster = Finder.TryFind<PlatformProvider>()?.Friends;
        roster?.OnUpdated += dirtyUpdate;
    }

    /// <summary>
    /// Without this a roster that outlives the card would go on calling dirtyUpdate on a destroyed
    /// component.
    /// </summary>
    protected override void onDestroy() => roster?.OnUpdated -= dirtyUpdate;

    protected override void dirtyUpdate()
    {
        (player.IsActive, nobody.IsActive) = (Model.Selected is not null, Model.Selected is null);
        // With nobody chosen the old name and picture stay in their labels, unseen, because the
        // player object was just made inactive.
        if (Model.Selected is not { } chosen)
            return;

        name.Text = chosen.GetOne<NameLookup>().Name!;
        figure.Sprite = Portraits.Large(name.Text);
        // The roster is asked by the ID as a string. A missing roster or a missing entry counts as
        // offline. This must come before the note, which reads online.IsActive.
        online.IsActive = roster?.GetEntryByID(chosen.GetOne<IDComponent<AccountID>>().ID.ToString())?.Online ?? false;
        // An invitation outranks presence in the words, though not in the dot: a player who is
        // online and has invited us gets the dot together with "friends.row.received". Other
        // statuses fall through to online or offline.
        note.Text = L.LT(chosen.GetOne<FriendStatusData>().Status switch
        {
            FriendStatuses.InviteReceived => "friends.row.received",
            FriendStatuses.InviteSent => "friends.row.sent",
            _ => online.IsActive ? "friends.category.online" : "friends.category.offline",
        });
    }
}

file static class FriendCardExtensions
{
    /// <summary>
    /// Challenge and remove both pass through here, so they carry the same pair of validators.
    /// </summary>
    public static SceneObject ForFriends(this SceneObject button) => button.With(new SelectableValidator(), new RemoveFriendSelectableValidator());
}
