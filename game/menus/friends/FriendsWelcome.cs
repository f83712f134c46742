using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.platform.providers;

namespace Tricks.Menus;

/// <summary>
/// What stands in the place of a chosen friend: an invitation to choose one, or to find the first. While the service can't be
/// reached, an empty list says nothing about the player's friends.
/// </summary>
internal sealed class FriendsWelcome : Component, IEveryFrame
{
    [Authored] private Label title = null!;
    [Authored] private Label words = null!;
    [Authored] private SceneObject invitation = null!;
    [Authored] private Button addAnyTime = null!;

    private PlatformProvider? provider;
    private (string Title, string Words)? shown;

    private static (string, string) NoFriends => ("friends.none.title", "friends.none");

    /// <summary>The keys of what there is to say.</summary>
    private (string Title, string Words) Message => (provider ??= Finder.TryFind<PlatformProvider>()) switch
    {
        not { Connected: true } => ("friends.unreachable.title", "friends.unreachable"),
        { Friends.All.Count: 0 } => NoFriends,
        _ => ("friends.choose.title", "friends.choose"),
    };

    /// <param name="addFirst">Stands here only while there is no friend yet.</param>
    /// <param name="addAnyTime">Does the same, stands elsewhere, and takes over from the other one.</param>
    public static SceneObject Build(Button addFirst, Button addAnyTime)
    {
        var welcome = new FriendsWelcome { invitation = Buttons.Brass("friends.add", addFirst, icon: "add-friend").Localized(), addAnyTime = addAnyTime };
        return new SceneObject("Nobody")
        {
            Place.Fill(), welcome,
            new SceneObject("Figure") { Place.Top(0, 34, 212, 212), Parts.Picture("cards/medallions/MoonsTreasure") },
            Texts.Line("", Letters.Display(26).In(Palette.Porcelain), Alignment.Centre).Its(out welcome.title).At(Place.AlongTop(40, y: 262, left: 24, right: 24)),
            Texts.Paragraph("", Letters.Text(16).In(Palette.QuietOnLacquer), Alignment.Top).Its(out welcome.words).At(Place.Fill(34, 308, 34, 24)),
            welcome.invitation.At(Place.AlongBottom(58, y: 34, left: 36, right: 36)),
        };
    }

    public void EveryFrame()
    {
        var message = Message;
        if (message == shown)
            return;
        shown = message;
        (title.Text, words.Text) = (L.LT(message.Title), L.LT(message.Words));
        var isFirst = message == NoFriends;
        addAnyTime.gameObject.IsActive = !isFirst;
        if (!isFirst && invitation.Get<Button>()!.IsSelected)
            addAnyTime.Select();
        invitation.IsActive = isFirst;
    }
}
