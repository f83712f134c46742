/*
 * Checks which analytics events a match reports and what they carry. Listen puts a fresh Collector
 * into the global AnalyticsSingleton before a test, the match reports to it while it runs, and the
 * test then reads Events in order of arrival. StopListening puts a default manager back, so that
 * later tests don't write into an old list.
 */
using analytics;
using Vesk.data;

namespace Tests.Matches;

/// <summary>
/// The singleton is shared by the whole process, so a match in a parallel test would add its events
/// to this collector.
/// </summary>
[NonParallelizable]
public class AnalyticsTests
{
    private sealed class Collector : DefaultAnalyticsManager
    {
        public List<BaseAnalyticsMessage> Events { get; } = [];
        public override void logAnalyticsMessage(IAnalyticsMessage msg) => Events.Add((BaseAnalyticsMessage)msg);
    }

    private Collector collector = null!;

    [SetUp]
    public void Listen() => AnalyticsSingleton.setAnalytics(collector = new Collector());

    [TearDown]
    public void StopListening() => AnalyticsSingleton.setAnalytics(new DefaultAnalyticsManager());

    [Test]
    public void A_game_reports_its_start_who_gave_up_and_its_end()
    {
        var setup = TricksTable.Deal("K2 K4", "K6 K8", matchType: "PassAndPlay");
        setup.deviceUniqueIdentifier = "device";
        var table = new TricksTable(setup).Start().Play("K2 K6");

        // Bob has taken the only trick, yet both stand at 6 points. Bob is the winner only because
        // Ann resigns.
        table.Match.Resign(table.First.AccountID);

        Assert.That(collector.Events.Select(told => $"{told.eventName}: {string.Join(" ", told.data!.Keys)}"), Is.EqualTo(
        [
            "GameStarted: occurred game_id game_type players device_id",
            "GameResigned: occurred game_id account_id game_type was_timeout",
            "GameEnded: occurred game_id game_type game_winner game_rounds players device_id",
        ]));
        var (resigned, ended) = (collector.Events[1].data!, collector.Events[2].data!);
        Assert.That((resigned["account_id"], resigned["was_timeout"]), Is.EqualTo(((object)table.First.AccountID, (object)false)));
        Assert.That(new[] { ended["game_id"], ended["game_winner"], ended["game_rounds"] }, Is.EqualTo(new object[] { setup.gameID!, "Bob", 1 }));
        Assert.That(((List<PlayerType>)ended["players"]!).Select(player => (player.score, player.clientPlatform)), Is.All.EqualTo((6, "unknown")));
    }

    [Test]
    public void An_idle_player_is_reported_once_as_timed_out()
    {
        var table = new TricksTable(TricksTable.Setup(people: 1)).Start();

        table.Match.HandleIdleResignFromGame(table.First.AccountID);

        // Single throws if the timeout is reported twice or not at all. The name is filtered
        // because the start of the game is in the list as well.
        Assert.That(collector.Events.Single(told => told.eventName == "GameResigned").data!["was_timeout"], Is.True);
    }

    /// <summary>
    /// Only the pair of Friend and overDays gives PBM. Without a match type the name is Solo, even
    /// with two people at the table.
    /// </summary>
    [TestCase(null, false, "Solo")]
    [TestCase("Challenge", false, "Campaign")]
    [TestCase("Friend", false, "Friend")]
    [TestCase("Friend", true, "PBM")]
    [TestCase("Live", false, "Live")]
    [TestCase("AdvancedTutorial", false, "AdvancedTutorial")]
    public void The_kind_of_game_is_named(string? matchType, bool overDays, string name)
    {
        var setup = TricksTable.Setup(people: 2, matchType: matchType);
        setup.AddOption(JYGameOptions.IsPBM, overDays.ToString());

        new TricksTable(setup).Start();

        Assert.That(collector.Events.Single().data!["game_type"], Is.EqualTo(name));
    }
}
