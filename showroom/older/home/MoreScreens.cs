/*
 * Fills one page with rows, each of which opens a dialog, runs a command or raises a toast. Build
 * makes a single MoreScreens and hands it to the rows, except the rules row, whose button calls a
 * component of its own. WayTo and WayWithAccountTo narrow down to Way, and Way and ToRules to Row,
 * so a change to the look of a row belongs in Row. The order of the list is the order on the page.
 */
using System.Collections;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using Vesk.utils.localization;
using vorn.src.leaderboards;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace Tricks.Older;

/// <summary>The way to those older screens that no other screen opens.</summary>
internal sealed class MoreScreens : DialogRenderer
{
    private const int RowsInColumn = 8;
    private const float RowWidth = 348;
    private const float RowStep = 56;

    public static SceneObject Build()
    {
        var page = new MoreScreens();
        var back = page.GoingBack();
        SceneObject[] ways =
        [
            page.WayTo<SoloGameTypeSelectMenu>("localplay.title"),
            page.WayTo<LogOutConfirmation>("account.logout"),
            page.WayTo<ThanksForRegisteringDialogRenderer>("older.thanks"),
            page.WayTo<OfflineOptionsMenu>("older.options.offline"),
            page.WayTo<ConfirmScreenChangeDialogRenderer>("older.picture.confirm"),
            page.WayTo<UpgradeDialog>("older.upgrade.title"),
            page.Way("older.friends.invite", static page => FriendScreens.InviteNewcomer(page)),
            page.WayTo<RankingsMenu>("older.rankings"),
            page.WayWithAccountTo<LeaderboardDialogRenderer>("older.rankings.lobby"),
            page.Way("older.queuenews", static page => page.Goto<QueuePopup>().QueueSuccessful("")),
            page.Way("older.startup", static _ => CommandUtil.Execute(new ShowMOTD())),
            page.WayWithAccountTo<CasualGameSelect>("older.queue"),
            page.WayWithAccountTo<OnlineMatchSetupDialog>("configuregame.title"),
            page.Way("older.toomany", static page => page.Goto<GamesListErrorDialog>().WithMessage(
                L.LT("playonline.error.maximum"), [L.LT("playonline.availablegames.game", L.LT("players.first")), L.LT("playonline.availablegames.game", L.LT("players.second"))])),
            page.WayTo<NewsBoard>("news.title"),
            ToRules(),
            page.WayTo<RulesChoiceDialog>("older.rules"),
            page.Way("older.catalog", static page => CommandUtil.Execute(page.ShowCatalog())),
            page.Way("older.published", static page => page.ShowPublished("MoreGamesPanel")),
            page.Way("older.published.motd", static page => page.ShowPublished("MOTDPanel")),
            page.Way("older.points", static _ => Finder.FindOrThrow<VantlePointsToastRenderer>().Toast(25, L.LT("older.points.message"))),
        ];
        // Chunk fills one column before it begins the next: 21 rows give columns of 8, 8 and 5, at
        // x 36, 400 and 764. The third ends at 1112, within the panel's 1152. A 25th row would
        // start a fourth column at 1128 and run out of the panel, whose width is not derived from
        // the columns.
        var columns = ways.Chunk(RowsInColumn).Select(static (rows, place) => new SceneObject("Column")
        {
            Place.TopLeft(36 + place * (RowWidth + 16), 104, RowWidth, RowsInColumn * RowStep),
            rows.Select(static (row, line) => row.Sized(RowWidth).At(0, line * RowStep)),
        });
        var version = Texts.Line("", Letters.Note, Alignment.Right).With(new ServerVersionNumberText()).At(Place.TopRight(92, 42, 300, 22));
        var panel = Panels.Titled("older.more", back).Localized().Sized(1152, 104 + RowsInColumn * RowStep + 32).With(version).With([.. columns]);
        return Frames.Panel(panel, first: ways[0].Get<Button>(), back).For(page);
    }

    private IEnumerator ShowCatalog()
    {
        // The dialog waits for the catalog to load. The player may have left this page meanwhile,
        // so it opens only if the page is still visible.
        yield return new LoadCatalog().WithSpinner();
        if (Visible)
            Goto<CatalogDialog>();
    }

    private void ShowPublished(string panel)
    {
        // Both published rows open the same renderer and differ only in this name, so it is set
        // before the screen is shown.
        Finder.FindOrThrow<BundledPrefabRenderer>().Configure(panel);
        Goto<BundledPrefabRenderer>();
    }

    private SceneObject WayTo<T>(string key) where T : DialogRenderer => Way(key, static page => page.Goto<T>());

    /// <summary>
    /// Opens the login form and names T as the screen to go on to, instead of opening T directly.
    /// </summary>
    private SceneObject WayWithAccountTo<T>(string key) where T : DialogRenderer => Way(key, static page => page.Goto<LoginForm>().ThenContinueTo<T>());

    /// <summary>
    /// The page travels as an argument, which lets the callers pass static lambdas that capture
    /// nothing.
    /// </summary>
    private SceneObject Way(string key, Action<MoreScreens> open) => Row(key, new Button().Calls(this, open));

    private static SceneObject ToRules()
    {
        // The component is both the target of the button and a part of the row, so it lives in the
        // scene as long as its button.
        var rules = new ShowRulesButton();
        return Row("settings.rules", new Button().Calls(rules, static rules => rules.ShowRules())).With(rules);
    }

    private static SceneObject Row(string key, Button button) =>
        Lists.Row(button, Texts.Line(key, Letters.Display(20)).At(Place.Fill(18, 0, 18, 0))).Localized();
}
