using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.platform.providers;

namespace Tricks.Menus;

/// <summary>
/// What stands in the place of a chosen friend: how to choose one, or to find the first. While the service can't be reached, an
/// empty list says nothing about the player's friends.
/// </summary>
internal sealed class FriendsWelcome : Component, IEveryFrame
{
    [Authored] private Label title = null!;
    [Authored] private Label words = null!;

    private PlatformProvider? provider;
    private (string Title, string Words)? shown;

    /// <summary>The keys of what there is to say.</summary>
    private (string Title, string Words) Message => (provider ??= Finder.TryFind<PlatformProvider>()) switch
    {
        not { IsUpToDate: true } => ("friends.unreachable.title", "friends.unreachable"),
        { Friends.All.Count: 0 } => ("friends.none.title", "friends.none"),
        _ => ("friends.choose.title", "friends.choose"),
    };

    public static SceneObject Build()
    {
        var welcome = new FriendsWelcome();
        return new SceneObject("Nobody")
        {
            Place.Fill(), welcome,
            new SceneObject("Figure") { Place.Top(0, 34, 212, 212), Parts.Picture("cards/medallions/MoonsTreasure") },
            Texts.Line("", Letters.Display(26).In(Palette.Porcelain), Alignment.Centre).Its(out welcome.title).At(Place.AlongTop(40, y: 262, left: 24, right: 24)),
            Texts.Paragraph("", Letters.Text(16).In(Palette.QuietOnLacquer), Alignment.Top).Its(out welcome.words).At(Place.Fill(34, 308, 34, 24)),
        };
    }

    public void EveryFrame()
    {
        var message = Message;
        if (message == shown)
            return;
        shown = message;
        (title.Text, words.Text) = (L.LT(message.Title), L.LT(message.Words));
    }
}
