/*
 * Builds a scrolling list of buttons, one for each dialog it leads to. The page is made first,
 * since the back button and the rows are created from that instance. WayTo fixes the dialog by its
 * type, and Way makes the row whose button opens it.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.match;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The way to those older screens that no other screen opens.</summary>
internal sealed class MoreScreens : DialogRenderer
{
    public static SceneObject Build()
    {
        var page = new MoreScreens();
        var back = page.GoingBack();
        SceneObject[] ways =
        [
            page.WayTo<LoginForm>("signin.title"),
            page.WayTo<ChangePasswordDialog>("changepassword.title"),
            page.WayTo<LogOutConfirmation>("account.logout"),
            page.WayTo<EulaRenderer>("settings.terms"),
            page.WayTo<ThanksForRegisteringDialogRenderer>("older.thanks"),
            page.WayTo<UpgradeDialog>("older.upgrade.title"),
            page.WayTo<NewsBoard>("news.title"),
            page.WayTo<CasualGameSelect>("older.queue"),
            page.WayTo<OnlineMatchSetupDialog>("configuregame.title"),
        ];
        var panel = Panels.Titled("older.more", back).Localized().With(Lists.Scrolling(ways).At(Place.Fill(30, 100, 22, 36)));
        // The button of the first row is handed to the frame, so the list needs at least one
        // entry: ways[0] would throw on an empty array.
        return Frames.Panel(panel, first: ways[0].Get<Button>(), back).For(page);
    }

    /// <summary>
    /// T is settled when the row is made, but Goto runs only at the press, with the page passed in
    /// as the argument.
    /// </summary>
    private SceneObject WayTo<T>(string key) where T : DialogRenderer => Way(key, static page => page.Goto<T>());

    private SceneObject Way(string key, Action<MoreScreens> open) =>
        Lists.Row(new Button().Calls(this, open), Texts.Line(key, Letters.Display(20)).At(Place.Fill(18, 0, 18, 0))).Localized();
}
