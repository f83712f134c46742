/*
 * Builds the two alerts for a lost connection, which differ in their dialog class and share one
 * panel. Each public method makes its dialog and button, and the private Build lays them out and
 * writes the label for the reason straight into the dialog's field.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>Two messages with a way out: one for the menus, one for the table.</summary>
internal static class DisconnectionAlerts
{
    public static SceneObject InMenus()
    {
        var alert = new DisconnectedMenuAlert();
        return Build(alert, new Button().Calls(alert, static alert => alert.Ok()), out alert.reason);
    }

    public static SceneObject AtTable()
    {
        var alert = new DisconnectedAlert();
        return Build(alert, new Button().Calls(alert, static alert => alert.Ok()), out alert.reason);
    }

    private static SceneObject Build(DialogRenderer alert, Button ok, out Label reason)
    {
        var panel = PromptWords.Box(out var title, out reason, Buttons.Brass("common.dialog.ok", ok).Localized());
        // The title's text is a key here, so it has to be set before the object is localized.
        title.Text = "older.disconnected";
        title.gameObject.Localized();
        // One button is the first choice, the way back and the target of Enter.
        return Frames.Panel(panel, first: ok, back: ok).EnterPresses(ok).For(alert);
    }
}
