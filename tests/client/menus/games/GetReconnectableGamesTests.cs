/*
 * Checks the command that fetches a player's unfinished games and tidies the stored list of
 * results already seen. That list is a preference of game ids parted by commas; a good answer
 * prunes it, while a failed one, or one that arrives after a change of login, leaves it alone. The
 * base class prepares Ada's two games, and one test replaces the services with a server of its own
 * to count the messages sent back.
 */
using ravirorade.menus.commands;
using Services;
using Vesk;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class GetReconnectableGamesTests : WaitingGamesTest
{
    [Test]
    public void A_list_makes_the_player_forget_results_of_games_that_are_gone_and_a_failure_does_not()
    {
        LogIn();
        // Holds an unknown id, an empty entry and a duplicate. After a good list a single GameID
        // is left.
        Prefs.ProcessedGameResults.Set($"gone,,{GameID},{GameID}");
        Services.Break(Fault.Garbled, "getgames");
        // An unreadable answer says nothing about which games are gone, so the stored text must
        // stay exactly as it was.
        Assert.That((Get().Status().Failed, (string)Prefs.ProcessedGameResults), Is.EqualTo((true, $"gone,,{GameID},{GameID}")));

        Services.Mend();
        Assert.That((Get().Games.Count, (string)Prefs.ProcessedGameResults), Is.EqualTo((2, GameID)));
    }

    [Test]
    public void A_list_that_comes_after_another_login_takes_no_results_from_that_player()
    {
        LogIn();
        // The answer takes five seconds, which leaves time to change the login after one second,
        // while the request is still under way.
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, "getgames");
        var request = new GetReconnectableGames("tricks");
        CommandUtil.Execute(request);
        Host.RunSeconds(1);
        PlatformProvider.SetToken(new PlatformToken { AccountID = "bob" });
        Prefs.ProcessedGameResults.Set("bobs");
        Host.RunUntil(() => request.Completed);

        // The late list belongs to Ada. The request ends as disconnected, and Bob's entry, which
        // isn't in that list, survives.
        Assert.That((request.Status().Code, (string)Prefs.ProcessedGameResults), Is.EqualTo((CoreErrors.GENERIC_DISCONNECTED, "bobs")));
    }

    [TestCase(true, 3)]
    [TestCase(false, 0)]
    public void A_service_that_goes_on_listing_a_result_hears_once_a_minute_that_its_player_has_seen_it(bool isPlayersMemory, int times)
    {
        LogIn();
        // The account now has another ID than the token, so the stored results can't be taken for
        // this player's: nothing is reported and nothing pruned.
        if (!isPlayersMemory)
            AccountProvider.Find().Initialize(new SerializableAccount { AccountID = new AccountID() });
        Prefs.ProcessedGameResults.Set($"{GameID},gone");
        // Both games carry results, but only the first is in the player's memory, so only that one
        // may be reported.
        var list = JSON.ToJSON(new SaveMetaData[] { new() { gameID = new GameID(GameID), gameResults = "{}" }, new() { gameID = new GameID(), gameResults = "{}" } });
        // Resigning is answered with 503 and the list never changes, so the command has cause to
        // report again.
        var service = Serve(visit => visit.Target.StartsWith("/getgames") ? visit.Answer(200, list) : visit.Answer(503));
        Prefs.GameURL.SetWithoutSave($"{service.Url}/");
        // Thirty lists five seconds apart span 150 seconds. At most one report a minute makes
        // three: at about 0, 60 and 120 seconds.
        for (var lists = 0; lists < 30; lists++)
        {
            Get();
            Host.RunSeconds(5);
        }

        var told = service.Visits.Where(static visit => visit.Target.StartsWith("/resignfromgame")).ToList();
        Assert.That((told.Count, told.All(visit => visit.Target.Contains(GameID))), Is.EqualTo((times, true)));
        Assert.That((string)Prefs.ProcessedGameResults, Is.EqualTo(isPlayersMemory ? GameID : $"{GameID},gone"));
    }

    [TestCase("")]
    [TestCase("https://gateway.invalid/prod/game/v1/")]
    public void Without_a_service_there_are_none_and_nobody_is_asked(string service)
    {
        Prefs.GameURL.SetWithoutSave(service);
        var request = new GetReconnectableGames("tricks");
        // The first step already ends the command, with success and an empty list, so callers
        // needn't treat a missing service as a failure.
        Assert.That((request.MoveNext(), request.Status().Succeeded, request.Games.Count), Is.EqualTo((false, true, 0)));
    }

    private GetReconnectableGames Get() => Run(new GetReconnectableGames("tricks"));
}
