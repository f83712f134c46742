/*
 * Registers the factory for the panel of AccountActionsPrompt: who is signed in, three account
 * actions and two ways to close it. Every button calls an event on the one
 * AccountActionsPromptBehaviour, which is attached to the finished frame. WhoIsLoggedIn needs
 * nothing from that prompt and can be used elsewhere.
 */
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

[assembly: RunAtStart(typeof(AccountTemplate), nameof(AccountTemplate.Register))]

namespace Tricks.Menus;

/// <summary>Who is signed in, and what can be done about it.</summary>
internal static class AccountTemplate
{
    /// <summary>
    /// With Width this fills the panel evenly: 44 + 392 + 44 = 480.
    /// </summary>
    private const float Left = 44;
    private const float Width = 392;

    public static void Register() => Templates.For<AccountActionsPrompt>(static () =>
    {
        var menu = new AccountActionsPromptBehaviour();
        var password = new Button().Calls(menu, static menu => menu.Event_ChangePassword());
        var other = new Button().Calls(menu, static menu => menu.Event_ChangeAccount());
        var logOut = new Button().Calls(menu, static menu => menu.Event_Logout());
        // Two separate buttons that do the same, since one stands in the title and the other at
        // the bottom.
        var (close, done) = (Dismissing(), Dismissing());

        // The three actions are 64 apart (150, 214, 278) and 50 high, which leaves gaps of 14.
        // Done ends at 364 + 56 = 420, so 44 stays free below it, as at the sides.
        var panel = Panels.Titled("settings.account", close).Localized().Sized(480, 464).With(
            WhoIsLoggedIn(Letters.Text(17).In(Palette.QuietInk)).At(Place.TopLeft(Left, 96, Width, 30)),
            Buttons.Plain("changepassword.title", password, "lock").Localized().Sized(Width, 50).At(Left, 150),
            Buttons.Plain("account.change", other, "player").Localized().Sized(Width, 50).At(Left, 214),
            Buttons.Plain("account.logout", logOut, "leave").Localized().Sized(Width, 50).At(Left, 278),
            Buttons.Brass("settings.done", done).Localized().Sized(Width, 56).At(Left, 364));
        return Frames.Panel(panel, first: done, back: close).With(menu, WayBack.To(password, other), new PanelCrossFade());

        Button Dismissing() => new Button().Calls(menu, static menu => menu.Event_Dismiss());
    });

    /// <summary>One line with the player's own name and code. It is hidden while nobody is signed in.</summary>
    public static SceneObject WhoIsLoggedIn(TextStyle style)
    {
        // The line is a child of the object that carries LoggedInUserLabel. Hiding it therefore
        // leaves that component active, so it can show the line again.
        var line = Texts.Name("", style);
        line.IsActive = false;
        return new SceneObject("Signed in as") { new LoggedInUserLabel { usernameObject = line, usernameField = line.Get<Label>()! }, line.At(Place.Fill()) };
    }
}
