/*
 * Shows the title and body held by TrellMotd and follows them by looking every frame. Build makes
 * the labels, and EveryFrame rewrites them only when the version differs from the one last shown.
 * A TrellMotd must be in the scene, or the lookup throws; NewsBoard.Services adds one.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;

namespace Tricks.Older;

/// <summary>What the game server has to say today. It can be asked only while the player is signed in.</summary>
internal sealed class MessageOfTheDay : Component, IEveryFrame
{
    [Authored] private Label title = null!;
    [Authored] private Label body = null!;

    /// <summary>
    /// Starts at 0, so the labels stay empty until the version is something else.
    /// </summary>
    private ulong shown;

    public static SceneObject Build()
    {
        var message = new MessageOfTheDay
        {
            title = Texts.Fitted("", Letters.Heading.In(Palette.BrassLight), Alignment.Left),
            body = new Label("", Letters.Body.In(Palette.QuietOnLacquer), Alignment.TopLeft) { Truncates = true, BlocksRays = false },
        };
        return new SceneObject("Message of the day")
        {
            Place.Fill(), message, new Panel(Surfaces.PanelOnPanel),
            new SceneObject("Title") { Place.AlongTop(40, y: 24, left: 28, right: 28), message.title },
            new SceneObject("Body") { Place.Fill(28, 74, 28, 24), message.body },
        };
    }

    public void EveryFrame()
    {
        var motd = Finder.FindOrThrow<TrellMotd>();
        motd.Request();
        if (shown == motd.Version)
            return;
        shown = motd.Version;
        title.Text = motd.Title != "" ? motd.Title : L.LT("older.news.motd");
        // Not initialized gives the "unasked" words, an empty body the "none" words, and otherwise
        // the body itself is shown.
        body.Text = !motd.Initialized ? L.LT("older.news.motd.unasked") : motd.Body != "" ? motd.Body : L.LT("older.news.motd.none");
    }
}
