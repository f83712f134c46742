/*
 * Builds three short questions about an account, each a box with two buttons and a cross. Each
 * method makes its dialog first, so that the buttons can call it, and leaves the rest to Ask.
 * Titles, messages and captions are given as keys to texts, not as the words themselves.
 */
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>What the older screens say about an account in a few words.</summary>
internal static class AccountQuestions
{
    public static SceneObject Upgrade()
    {
        var dialog = new UpgradeDialog();
        return Ask(dialog, "older.upgrade.title", "dialogmessages.login.errors.upgradeclient",
            Buttons.Danger("menu.quit", new Button().Calls(dialog, static dialog => dialog.Ok())), Buttons.Brass("quitapplication.confirm.stay", dialog.GoingBack()));
    }

    public static SceneObject LogOut()
    {
        var dialog = new LogOutConfirmation();
        return Ask(dialog, "older.logout.title", "older.logout.message",
            Buttons.Danger("account.logout", new Button().Calls(dialog, static dialog => dialog.LogOut())), Buttons.Brass("quitapplication.confirm.stay", dialog.GoingBack()));
    }

    public static SceneObject ThanksForRegistering()
    {
        var dialog = new ThanksForRegisteringDialogRenderer();
        var play = new Button().Calls(dialog, static dialog => dialog.Ok());
        return Ask(dialog, "success", "dialogmessages.registration.thanksnewaccount", Buttons.Plain("button.later", dialog.GoingBack()), Buttons.Brass("menu.solo", play));
    }

    /// <summary>
    /// The right button gets the focus first, so the order of the arguments matters: callers put
    /// quitting and logging out on the left, where a hasty key press does not reach them. The cross
    /// is also the frame's way back, and For comes last because it wraps the finished frame.
    /// </summary>
    private static SceneObject Ask(DialogRenderer dialog, string title, string message, SceneObject left, SceneObject right)
    {
        var first = right.Get<Button>();
        var panel = PromptWords.Box(title, message, left.Localized().Sized(206, 54), right.Localized().Sized(206, 54));
        var close = dialog.GoingBack();
        return Frames.Panel(panel.WithCross(close), first, back: close).For(dialog);
    }
}
