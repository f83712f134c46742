/*
 * Plays headless runs against test services and compares the events that reached them with what
 * was done. ReportToServices hooks the collector's address into the next start, so it has to be
 * called before Start; a test that leaves it out shows a run without reports. PlayMatch takes a
 * solo game from the deal to its confirmed results, and EventNames reads the names out of the
 * collected bodies.
 */
using System.Text.RegularExpressions;
using System.Web;
using marro;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using tricks.match;
using Tricks.Solo;
using tricks.vesk.networking;
using vorn.analytics;
using vorn.analytics.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.duzaRozuv;
using zyv.core.networking;

namespace Tests;

/// <summary>What a collector gets of a run, and what the player notices of it: nothing.</summary>
public sealed partial class ReportedRunTests : OnlineGameTest
{
    /// <summary>How many of them a match brings depends on its cards.</summary>
    private const string Achieved = nameof(AnalyticsChallengeComplete);

    private static AnalyticsManager Manager => Scenes.Find<AnalyticsManager>()!;

    /// <summary>
    /// Evaluated at each use, so it includes events that came later. A body with
    /// %22eventName%22:%22GameEnded%22 gives GameEnded, and one without a name gives an empty
    /// string.
    /// </summary>
    private IEnumerable<string> EventNames => Services.Events.Select(HttpUtility.UrlDecode).Select(body => EventName().Match(body!).Groups[1].Value);

    [Test]
    public void Each_event_of_a_run_arrives_once()
    {
        AddMira();
        // This assigns the hook while ReportToServices adds to it; in the other order the
        // collector's address would be lost.
        BeforeEachStart = host => host.UseNews(Services);
        ReportToServices();
        Start();
        ReadNews("Swans, explained");
        Game.Run(new ZOVLogin(Email, Password));
        PlayMatch();
        // The test never quits the game, yet expects ApplicationEnd: losing the focus is the last
        // thing that happens to it. The second after that leaves time for events to arrive.
        Host.Focus(false);
        Host.RunSeconds(1);

        // Whole bodies are compared, because names such as sceneChangeStart rightly come several
        // times.
        Assert.That(Services.Events, Is.Unique);
        Assert.That(EventNames.Where(name => name is not (Achieved or "motdTile")).Order(), Is.EqualTo(new[]
        {
            "AccountLogin", "ApplicationEnd", "ApplicationStart", "GameEnded", "GameStarted", "offlineGameStarted",
            "sceneChangePerformance", "sceneChangePerformance", "sceneChangePerformance",
            "sceneChangeStart", "sceneChangeStart", "sceneChangeStart", "sceneChangeStart",
        }));
        // The one click is the tile that ReadNews opened.
        Assert.That(Services.Events, Has.Exactly(8).Contains("MOTDTileShown").And.One.Contains("MOTDTileClicked"));
    }

    [Test]
    public void So_do_the_results_that_a_player_reads_away_from_the_table()
    {
        ReportToServices();
        Start();
        // The results are made by hand and no match is played, so the event can only come from
        // showing them.
        Game.Run(new GameResultsCommand(new() { results = [new() { Winner = true }] }));
        Host.RunSeconds(1);

        Assert.That(EventNames, Has.One.EqualTo("offlineGameResults"));
    }

    [Test]
    public void A_look_at_the_results_of_a_game_is_no_game()
    {
        TricksGameResults stored = null!;
        ReportToServices();
        Start();
        // The callback has to be in place before the first move, to catch the results when the
        // game is cleaned up.
        PlayMatch(() => Game.Rules.SetCleanupGame((_, results) => Task.FromResult(stored = results!)));

        Game.Run(new TricksViewGameResultsCommand(stored));
        Await<EndOfRoundPrompt>();
        Game.DismissPrompts();
        Game.ConfirmResults();
        Host.RunSeconds(1);

        // The filter would let offlineGameResults through as well, so neither that nor a second
        // GameEnded may come from the look.
        Assert.That(EventNames.Where(name => name.Contains("Game")).Order(), Is.EqualTo(["GameEnded", "GameStarted", "offlineGameStarted"]));
    }

    [Test]
    public void Without_an_address_nothing_is_queued_measured_sent_or_stored()
    {
        Start();
        PlayMatch();
        Host.Focus(false);

        Assert.That((Manager.Enabled(), Manager.Waiting, Scenes.Find<PerformanceMetrics>()), Is.EqualTo((false, 0, (PerformanceMetrics?)null)));
        Assert.That(Services.Events, Is.Empty);
        Assert.That(SharedHttpClient.IsMade, Is.False);
        Assert.That(ZYVPlayerPrefs.HasKey("DeviceID"), Is.False);
        // Neither news nor published texts got an address here, so their providers mustn't exist
        // either.
        Assert.That((Scenes.Find<DuzaRozuvProvider>(), Scenes.Find<BroadcastContentProvider>()), Is.EqualTo(((DuzaRozuvProvider?)null, (BroadcastContentProvider?)null)));
    }

    /// <summary>
    /// Runs once for each value of Fault.
    /// </summary>
    [Test]
    public void Whatever_ails_collector_news_and_published_texts_the_player_notices_nothing([Values] Fault fault)
    {
        BeforeEachStart = host =>
        {
            host.UseNews(Services);
            Prefs.BroadcastingVersionURL.SetWithoutSave(Services.Configuration["BroadcastingVersionURL"]);
        };
        ReportToServices();
        // Broken before the start, so that the first requests already meet the fault.
        Services.Break(fault, "collector", "get", "manifest.json");
        Start();
        PlayMatch();

        Host.Focus(false);
        Host.Quit();
        Host.RunUntil(() => Host.HasQuit, seconds: 0.5f);

        // Warnings count too: only plain log entries are let pass.
        Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.Text), Is.Empty);
    }

    private void ReportToServices() => BeforeEachStart += _ => Prefs.AnalyticsURL.SetWithoutSave(Services.Configuration["AnalyticsURL"]);

    /// <summary>
    /// Each Escape closes one prompt, first the details and then the list, so the awaited prompt
    /// has to be there before the next key.
    /// </summary>
    private void ReadNews(string title)
    {
        Await<DuzarozuvPrompt>();
        Press(title);
        Await<DuzarozuvDetailsPrompt>();
        Host.Press(Key.Escape);
        Await<DuzarozuvPrompt>();
        Host.Press(Key.Escape);
        Await<LandingPrompt>();
    }

    /// <summary>
    /// The action runs between the start of the game and the first move. The fixed seed gives the
    /// player the same random numbers in every run.
    /// </summary>
    private void PlayMatch(Action? atTable = null)
    {
        Game.Start(Setups.Solo());
        atTable?.Invoke();
        Game.Play(random: new Random(1));
        Game.ConfirmResults();
    }

    [GeneratedRegex("\"eventName\":\"([^\"]*)\"")]
    private static partial Regex EventName();
}
