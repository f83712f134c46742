/*
 * Builds and updates one row in the list of open games. Build wires a prototype in which the row
 * and its button fire the same DataCompositionEvents, so the caller decides what entering does. On
 * an update, dirtyUpdate switches between two looks: a game the player is already in gets a star
 * and a note, another one its host's name and its length.
 */
using ravirorade.data;
using ravirorade.menus;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.ui.circuitBehaviours;

namespace Tricks.Menus;

/// <summary>A game that waits in the lobby: who has opened it, how long it will be, and whether it takes a password.</summary>
internal sealed class OpenGameRow : VersionedSubscriber<PendingGameData>
{
    /// <summary>
    /// On the right the words stop at 176. The button takes 14 to 120 from that edge and the lock
    /// 142 to 166, so 10 remain between lock and words.
    /// </summary>
    private const float WordsLeft = 92;

    [Authored] private Image face = null!;
    [Authored] private Label host = null!;
    [Authored] private SceneObject star = null!;
    [Authored] private SceneObject length = null!;
    [Authored] private Label waiting = null!;
    [Authored] private Label way = null!;
    [Authored] private string wayKey = "";

    /// <summary>Inactive, for the screen to copy.</summary>
    /// <param name="entering">Hears of the game that the player has pressed.</param>
    /// <param name="wayKey">Of what that does, in a game of somebody else.</param>
    public static SubscriptionProvider Build(DataCompositionEvents entering, string wayKey = "playonline.open.view")
    {
        var (row, locked) = (new OpenGameRow { face = new Image { BlocksRays = false }, wayKey = wayKey }, new EnableForGameHasPassword());
        locked.target = Marks.Icon("lock", 24, Palette.QuietInk).At(Place.Right(142, 0, 24, 24));
        row.host = Texts.Fitted("", Letters.Display(22), Alignment.Left);
        row.host.IsRaw = true;
        row.star = Marks.Icon("power", 20, Palette.BrassDark);
        row.length = GameLength.Build(Letters.Note).At(Place.AlongTop(24, y: 46, left: WordsLeft, right: 176));
        // Has the same place as the length. The two don't collide, because an update hides the
        // length in the player's own game and empties this text in others.
        var waiting = Texts.Line("", Letters.Note).Its(out row.waiting).At(Place.AlongTop(24, y: 46, left: WordsLeft, right: 176));

        var piece = Lists.HighRow(
            new Button().Calls(entering, static entering => entering.Event_FireEvent()),
            new SceneObject("Face") { Place.Left(14, 0, 62, 62), row.face },
            new SceneObject("Host")
            {
                Place.AlongTop(32, y: 14, left: WordsLeft, right: 176), new HorizontalLayout { Spacing = 8, Alignment = Alignment.Left },
                new SceneObject("Name") { row.host }, row.star,
            },
            row.length, waiting, locked.target,
            Buttons.Plain("", new InnerButton().Calls(entering, static entering => entering.Event_FireEvent())).Named("Enter").Its(out row.way).At(Place.Right(14, 0, 106, 44)));
        piece.IsActive = false;
        return piece.With(row, entering, locked).Add<SubscriptionProvider>();
    }

    protected override void dirtyUpdate()
    {
        var isOwn = Get<ListRow>()!.IsOwn = Model.AlreadyInGame;
        // The first player in the game counts as its host. If there is no name to show, the label
        // and the face stay as they were, while everything below is still updated.
        if (SanitizedTextUtils.SanitizedUsername(Model.PlayersInGame.FirstOrDefault()?.username) is { } name)
            (host.Text, face.Sprite) = (isOwn ? L.LT("playonline.open.own")! : name, Portraits.Small(name));
        (star.IsActive, length.IsActive) = (isOwn, !isOwn);
        // In the player's own game the note depends on whether it is full.
        waiting.Text = isOwn ? L.LT(Model.IsFull ? "playonline.open.own.full" : "playonline.open.own.note") : "";
        // The caller's key applies only to games of others; the player's own always offers to
        // enter.
        way.Text = L.LT(isOwn ? "playonline.open.enter" : wayKey)!;
    }
}
