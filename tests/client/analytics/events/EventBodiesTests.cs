using System.Runtime.InteropServices;
using System.Web;
using analytics;
using Microsoft.Extensions.Time.Testing;
using ravirorade.data;
using Stage;
using Tests.Progress;
using Vesk;
using vorn.analytics.messages;
using vorn.src.challenges;
using zyv.core;
using zyv.core.duzaRozuv.messages;

namespace Tests;

/// <summary>What the collector reads, to the letter: others evaluate it, and nobody would notice a key that was renamed.</summary>
public sealed class EventBodiesTests : ProgressTest
{
    private static readonly Guid transition = new("11111111-2222-3333-4444-555555555555");

    private static readonly Dictionary<string, Func<EventBodiesTests, IAnalyticsMessage>> events = new()
    {
        ["{'timestamp':7,<hardware>,'eventName':'ApplicationStart','game':'pilk'}"] =
            _ => new AnalyticsApplicationStart(new() { ["timestamp"] = 7L }),
        ["{<hardware>,'session_length':'3','timestamp':'1893506402600','eventName':'ApplicationEnd','game':'pilk'}"] = test =>
        {
            test.Host.RunSeconds(2.6f);
            return new AnalyticsApplicationEnd();
        },
        ["{'eventName':'FriendAdded','game':'pilk','clientOccured':1893506400000,'source_id':'me','environment':'Prod','target_id':'bea@example.org'}"] =
            _ => new AnalyticsFriendUpdate("FriendAdded", "me", "bea@example.org"),
        ["{<generation>,'clientPlatform':'Windows',<screen>,'gameName':'g','eventType':'MOTDTileClicked','language':'en_US','clientVersion':'1.2.3','tileID':'id','tileTitle':'title','linkUrl':'link','tileType':'type','tileState':'state','displayPosition':2,<device>,'eventName':'motdTile','game':'pilk'}"] =
            _ => new AnalyticsMOTDTile("MOTDTileClicked", "id", "title", "link", "type", "state", 2, "g"),
        ["{<generation>,'clientPlatform':'Windows',<screen>,'gameName':'g','eventType':'MOTDTileShown','language':'en_US','clientVersion':'1.2.3','tileTitle':'','displayPosition':0,<device>,'eventName':'motdTile','game':'pilk'}"] =
            _ => new AnalyticsMOTDTile("MOTDTileShown", null, "", null, null, null, 0, "g"),
        ["{<generation>,'platform':'Tablet','lowFrameRate':20,'highFrameRate':31,'averageFrameRate':26,<screen>,'LeavingScene':'Menus','EnteringScene':'Playmat','PreLoadMemory':1.5,'PreUnloadMemory':2,'PostUnloadMemory':3,'PostLoadMemory':4,'sceneChangeId':'11111111-2222-3333-4444-555555555555','sceneChangeTime':1000,<device>,'eventName':'sceneChangePerformance','game':'pilk'}"] = test =>
        {
            var start = new AnalyticsSceneChangeStart(transition, "Menus", "Playmat");
            test.Host.RunSeconds(1);
            return new AnalyticsSceneChangePerformance(Rates(20, 31), "Menus", "Playmat", new(1.5f, 2, 3, 4), start);
        },
        ["{<generation>,'platform':'Tablet','lowFrameRate':20,'highFrameRate':21,'averageFrameRate':20,<screen>,'currentScene':'Menus','lowMemory':1,'highMemory':2.5,'timeScale':1,<device>,'eventName':'periodicPerformance','game':'pilk'}"] =
            _ => new AnalyticsPeriodicPerformance(Rates(20, 21), "Menus", 1, 2.5f, 1),
        ["{'sceneTransitionInstanceId':'11111111-2222-3333-4444-555555555555','leavingSceneName':'Menus','enteringSceneName':'Playmat','platform':'Tablet',<device>,'eventName':'sceneChangeStart','game':'pilk'}"] =
            _ => new AnalyticsSceneChangeStart(transition, "Menus", "Playmat"),
        ["{'memoryBefore':2500,'memoryAfter':0.5,'scene':'Playmat','isDevelopmentBuild':<development>,'qualitySetting':2,'deviceGeneration':'<chip> & none (0)',<device>,'eventName':'memoryWarning','game':'pilk'}"] =
            _ => new MemoryWarningAnalyticsEvent(2_500_000_000, 500_000, "Playmat"),
        ["%{'game':'','clientOccurred':1893506400000,'eventName':'AnalyticsChallengeComplete','environment':'Prod','device_id':'device 1','challenge_id':2001,'challenge_name':'Challenge01'}"] =
            test => new AnalyticsChallengeComplete(test.Store.ChallengesByID[2001], ""),
        ["%{'game':'g','clientOccurred':1893506400000,'eventName':'AnalyticsChallengeOffered','environment':'Prod','device_id':'device 1','challenge_id':2001,'challenge_name':'Challenge01','player_rank':1,'rank_progress':0}"] = test =>
        {
            new SceneObject("Levels", Finder.TAG) { new LevelUtil { Levels = [new(1, 0, ""), new(2, 4, "")] } }.EnterScene();
            return new AnalyticsChallengeOffered(test.Store.ChallengesByID[2001], "g");
        },
        ["{'game_type':'Solo','game_id':'00000000-0000-0000-0000-000000000001','player_data':[<ann>,<computer>],'device_id':'device 1','timestamp':1893506400000,'eventName':'offlineGameStarted','game':'pilk'}"] =
            _ => new AnalyticsOfflineGameStarted(Duel()),
        ["{'game_type':'Solo','game_id':'00000000-0000-0000-0000-000000000001','player_data':[{'ResultsEntry':{'accountid':'00000000-0000-0000-0000-00000000000a','winner':true},'PlayerMatchInitData':<ann>},{'ResultsEntry':{'winner':false},'PlayerMatchInitData':null}],'device_id':'device 1','timestamp':'1893506400000','eventName':'offlineGameResults','game':'pilk'}"] =
            _ => new AnalyticsOfflineGameResults(
                new ZOVGameResults { GameID = SomeGame, results = [new() { AccountID = Ann, Winner = true }, new()] }, new GameOptionsData(Duel())),
        ["{'eventType':'ZoreDeroTileClicked','displayType':'Alert','tileID':'id','tileName':'name','tilePriority':5,'tilePosition':1,<device>,'eventName':'zoreDeroTile','game':'pilk'}"] =
            _ => new AnalyticsZoreDeroTile("ZoreDeroTileClicked", "Alert", "id", "name", 5, 1),
    };

    private static IEnumerable<TestCaseData> Bodies =>
        events.Select(pair => new TestCaseData(pair.Key, pair.Value).SetArgDisplayNames(pair.Key.Split("eventName':'")[1].Split('\'')[0]));

    [TestCaseSource(nameof(Bodies))]
    public void Each_event_has_just_this_body(string expected, Func<EventBodiesTests, IAnalyticsMessage> make)
    {
        ((FakeTimeProvider)Host.Time).SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(2), null, null));
        ZYVApplication.PretendedPlatform = RuntimePlatform.Windows;
        ZYVPlayerPrefs.SetString("DeviceID", "device 1");
        ClientVersion.Version = "1.2.3";

        var body = make(this).body(new Collector());

        if (expected[0] == '%')
            (expected, body) = (expected[1..], Unescaped(body));
        Assert.That(body, Is.EqualTo(Whole(expected)));
    }

    [TestCase(320, "'screenDpi':320,'screenDiagonalInches':4.7169905,")]
    [TestCase(0, "'screenDpi':-1,'screenDiagonalInches':20.964403,")]
    public void On_a_phone_events_name_its_model_and_its_size(float dpi, string expected)
    {
        ZYVApplication.PretendedPlatform = RuntimePlatform.Android;
        Host.Screen.Dpi = dpi;

        var body = new AnalyticsMOTDTile("MOTDTileShown", null, null, null, null, null, 0, "").body(new Collector());

        Assert.That(body, Does.StartWith(Whole("{'deviceGeneration':'Computer',")).And.Contain(Whole(expected)));
    }

    private static string Unescaped(string body)
    {
        Assert.That(body, Does.StartWith("%7b%22game%22%3a%22").And.Contain("device+1"));
        return HttpUtility.UrlDecode(body);
    }

    private static string Whole(string expected) => expected
        .Replace("<hardware>", "'device_id':'device 1','os':'<system>','memory_size':8192,'device_type':'Desktop','device_model':'Computer','language':'en_US','client_version':'1.2.3'")
        .Replace("<generation>", "'deviceGeneration':'<chip> & none (0)','qualitySetting':2")
        .Replace("<screen>", "'screenWidth':1280,'screenHeight':800,'screenDpi':-1,'screenDiagonalInches':-1")
        .Replace("<device>", "'deviceId':'device 1'")
        .Replace("<ann>", "{'name':'Ann','isHuman':true,'aiLevel':0,'metadata':{},'accountID':'00000000-0000-0000-0000-00000000000a'}")
        .Replace("<computer>", "{'name':'Computer','isHuman':false,'aiLevel':2,'metadata':{},'accountID':'00000000-0000-0000-0000-00000000000b'}")
        .Replace("<development>", ZYVApplication.isDevelopmentBuild ? "true" : "false")
        .Replace("<system>", RuntimeInformation.OSDescription)
        .Replace("<chip>", RuntimeInformation.ProcessArchitecture.ToString())
        .Replace('\'', '"');

    private static AveragedPerformanceMetric Rates(params int[] samples)
    {
        var rates = new AveragedPerformanceMetric();
        foreach (var sample in samples)
            rates.Sample(sample);
        return rates;
    }

    private static MatchInitData Duel() => new(SomeGame) { gameType = "Solo", players = [new("Ann", Ann), new(2, Bob, "Computer")] };

    private sealed class Collector : DefaultAnalyticsManager
    {
        public override string game() => "pilk";
    }
}
