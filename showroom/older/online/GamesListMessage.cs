/*
 * Builds a message box with one button and a further paragraph for the names of games. Title,
 * message and names all start without words of their own and are held by the dialog.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>A message that names the games which it is about.</summary>
internal static class GamesListMessage
{
    private const int PlaceBelowMessage = 2;

    public static SceneObject Build()
    {
        var dialog = new GamesListErrorDialog();
        var ok = new Button().Calls(dialog, static dialog => dialog.Ok());
        var panel = PromptWords.Box(out dialog.title, out dialog.message, Buttons.Brass("common.dialog.ok", ok).Localized());
        // The paragraph is added after the box is complete, so its index must be set to bring it
        // up between the message and the button.
        panel.Add(Texts.Paragraph("", Letters.Body.In(Palette.QuietInk), Alignment.Centre).Its(out dialog.gameList)).transform.Index = PlaceBelowMessage;
        return Frames.Panel(panel, first: ok, back: ok).EnterPresses(ok).For(dialog);
    }
}
