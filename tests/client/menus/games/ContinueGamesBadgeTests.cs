/*
 * Runs the badge that counts waiting games against test services that are broken and mended along
 * the way. The base class gives Ada two games, one of them waiting for her, and leaves her logged
 * out until LogIn. Results are read from the badge's static members after the clock has run long
 * enough for it to ask again.
 */
using ravirorade.menus;
using Services;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using zyv.core.match;
using zyv.core.platform.providers;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

public sealed class ContinueGamesBadgeTests : WaitingGamesTest
{
    [Test]
    public void It_counts_those_that_wait_after_the_login_and_keeps_asking_a_service_that_fails()
    {
        Managers.Add<MatchModel>();
        var count = new Label();
        new SceneObject("Menu")
        {
            new ContinueGamesBadge { ContinueCount = count, ContinueCountBacker = new SceneObject("Count") { count }.EnterScene(), client = "tricks" },
        }.EnterScene();
        // Nobody is logged in yet, so time alone must not count as an update.
        Host.RunSeconds(1);
        Assert.That(ContinueGamesBadge.BadgeUpdated, Is.False);

        // Broken before the login, so that the very first question fails. The failure is logged
        // once and leaves the badge without an answer.
        Services.Break(Fault.Refusing, "getgames");
        LogIn();
        Host.RunSeconds(11);
        Assert.That(ContinueGamesBadge.BadgeUpdated, Is.False);
        Assert.That(Logged, Has.One.Contains("getgames"));

        Services.Mend();
        // Six seconds after the repair the badge has asked again. It shows 1, not 2, because only
        // one game waits for Ada.
        Host.RunSeconds(6);
        Assert.That((ContinueGamesBadge.HasGames, count.Text), Is.EqualTo((true, "1")));
    }

    [Test]
    public void While_the_service_is_away_it_goes_by_the_last_answer_but_not_for_another_player_nor_about_a_game_played_since()
    {
        var match = Managers.Add<MatchModel>();
        new SceneObject("Menu") { new ContinueGamesBadge { client = "tricks" } }.EnterScene();
        LogIn();
        Host.RunSeconds(1);
        // Kept so that the last answer can be recognized and Ada's login restored while the
        // service is away.
        var (game, ada) = (ContinueGamesBadge.OnlyGame, PlatformProvider.Token);
        Services.Break(Fault.Refusing, "getgames");
        Assert.That(WaitingGame(), Is.EqualTo(game));

        // The remembered answer is Ada's, so Cleo sees none of it. It comes back with Ada's token,
        // so switching players doesn't erase it.
        PlatformProvider.SetToken(Services.TokenOf(Services.AddAccount("cleo@example.org", "abc123", "Cleo")));
        Assert.That(WaitingGame(), Is.Null);
        PlatformProvider.SetToken(ada);
        Assert.That(WaitingGame(), Is.EqualTo(game));

        // Once the game has been opened, the old answer may be out of date. Leaving the match
        // doesn't revive it; only a fresh answer after Mend does.
        match.ConfigureMatch(game!, MatchType.PBM);
        Assert.That(WaitingGame(), Is.Null);
        match.Uninitialize();
        Assert.That(WaitingGame(), Is.Null);
        Services.Mend();
        Assert.That(WaitingGame(), Is.EqualTo(game));

        // Eleven seconds give the badge time to ask again. The assertion also holds that HasGames
        // agrees with OnlyGame, and that an update once made stays made during failures.
        GameID? WaitingGame()
        {
            Host.RunSeconds(11);
            Assert.That((ContinueGamesBadge.BadgeUpdated, ContinueGamesBadge.HasGames), Is.EqualTo((true, ContinueGamesBadge.OnlyGame is not null)));
            return ContinueGamesBadge.OnlyGame;
        }
    }
}
