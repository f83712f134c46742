/*
 * Compares the bodies of analytics events with the exact text expected. A table maps each expected
 * body, in the notation of the base class, to a function that makes the event; Bodies turns its
 * entries into test cases, and AssertBody sets the environment before calling the function. The
 * phone test stands apart, because AssertBody would set the platform back to Windows.
 */
using analytics;
using ravirorade.data;
using Vesk;
using vorn.analytics.messages;
using zyv.core;

namespace Tests;

public sealed class EventBodiesTests : EventBodiesTest
{
    private static readonly Guid transition = new("11111111-2222-3333-4444-555555555555");

    /// <summary>
    /// The functions take the running test because a static table has no host or store of its own.
    /// Key order and quoting count: some timestamps are numbers, others strings. Null tile fields
    /// are left out while an empty title stays, and memory is given in millions of bytes, so
    /// 500,000 becomes 0.5. A second entry with the same expected body would silently replace the
    /// first.
    /// </summary>
    private static readonly Dictionary<string, Func<EventBodiesTests, IAnalyticsMessage>> events = new()
    {
        ["{'timestamp':7,<hardware>,'eventName':'ApplicationStart','game':'pilk'}"] =
            _ => new AnalyticsApplicationStart(new() { ["timestamp"] = 7L }),
        ["{<hardware>,'session_length':'3','timestamp':'1893506402600','eventName':'ApplicationEnd','game':'pilk'}"] = test =>
        {
            // The host's clock starts at 1893506400000, so 2.6 seconds later the timestamp ends in
            // 2600, and the session length is rounded to 3.
            test.Host.RunSeconds(2.6f);
            return new AnalyticsApplicationEnd();
        },
        ["{<generation>,'clientPlatform':'Windows',<screen>,'gameName':'g','eventType':'MOTDTileClicked','language':'en_US','clientVersion':'1.2.3','tileID':'id','tileTitle':'title','linkUrl':'link','tileType':'type','tileState':'state','displayPosition':2,<device>,'eventName':'motdTile','game':'pilk'}"] =
            _ => new AnalyticsMOTDTile("MOTDTileClicked", "id", "title", "link", "type", "state", 2, "g"),
        ["{<generation>,'clientPlatform':'Windows',<screen>,'gameName':'g','eventType':'MOTDTileShown','language':'en_US','clientVersion':'1.2.3','tileTitle':'','displayPosition':0,<device>,'eventName':'motdTile','game':'pilk'}"] =
            _ => new AnalyticsMOTDTile("MOTDTileShown", null, "", null, null, null, 0, "g"),
        ["{<generation>,'platform':'Tablet','lowFrameRate':20,'highFrameRate':31,'averageFrameRate':26,<screen>,'LeavingScene':'Menus','EnteringScene':'Playmat','PreLoadMemory':1.5,'PreUnloadMemory':2,'PostUnloadMemory':3,'PostLoadMemory':4,'sceneChangeId':'11111111-2222-3333-4444-555555555555','sceneChangeTime':1000,<device>,'eventName':'sceneChangePerformance','game':'pilk'}"] = test =>
        {
            // The start event has to be made before the second passes: the later event takes its
            // id from it and reports the 1000 ms in between. The samples 20 and 31 average 25.5,
            // which is reported as 26.
            var start = new AnalyticsSceneChangeStart(transition, "Menus", "Playmat");
            test.Host.RunSeconds(1);
            return new AnalyticsSceneChangePerformance(Rates(20, 31), "Menus", "Playmat", new(1.5f, 2, 3, 4), start);
        },
        ["{'sceneTransitionInstanceId':'11111111-2222-3333-4444-555555555555','leavingSceneName':'Menus','enteringSceneName':'Playmat','platform':'Tablet',<device>,'eventName':'sceneChangeStart','game':'pilk'}"] =
            _ => new AnalyticsSceneChangeStart(transition, "Menus", "Playmat"),
        ["{'memoryBefore':2500,'memoryAfter':0.5,'scene':'Playmat','isDevelopmentBuild':<development>,'qualitySetting':2,'deviceGeneration':'<chip> & none (0)',<device>,'eventName':'memoryWarning','game':'pilk'}"] =
            _ => new MemoryWarningAnalyticsEvent(2_500_000_000, 500_000, "Playmat"),
        ["%{'game':'','clientOccurred':1893506400000,'eventName':'AnalyticsChallengeComplete','environment':'Prod','device_id':'device 1','challenge_id':2001,'challenge_name':'Challenge01'}"] =
            test => new AnalyticsChallengeComplete(test.Store.ChallengesByID[2001], ""),
        ["{'game_type':'Solo','game_id':'00000000-0000-0000-0000-000000000001','player_data':[<ann>,<computer>],'device_id':'device 1','timestamp':1893506400000,'eventName':'offlineGameStarted','game':'pilk'}"] =
            _ => new AnalyticsOfflineGameStarted(Duel()),
        ["{'game_type':'Solo','game_id':'00000000-0000-0000-0000-000000000001','player_data':[{'ResultsEntry':{'accountid':'00000000-0000-0000-0000-00000000000a','winner':true},'PlayerMatchInitData':<ann>},{'ResultsEntry':{'winner':false},'PlayerMatchInitData':null}],'device_id':'device 1','timestamp':'1893506400000','eventName':'offlineGameResults','game':'pilk'}"] =
            _ => new AnalyticsOfflineGameResults(
                new ZOVGameResults { GameID = SomeGame, results = [new() { AccountID = Ann, Winner = true }, new()] }, new GameOptionsData(Duel())),
    };

    /// <summary>
    /// Names a case after the event instead of its whole body, by cutting out what follows
    /// eventName up to the next apostrophe. An expected body without that key would fail here,
    /// before any test runs.
    /// </summary>
    private static IEnumerable<TestCaseData> Bodies =>
        events.Select(pair => new TestCaseData(pair.Key, pair.Value).SetArgDisplayNames(pair.Key.Split("eventName':'")[1].Split('\'')[0]));

    [TestCaseSource(nameof(Bodies))]
    public void Each_event_has_just_this_body(string expected, Func<EventBodiesTests, IAnalyticsMessage> make) =>
        AssertBody(expected, () => make(this));

    /// <summary>
    /// The screen of 1280 x 800 pixels has a diagonal of about 1509.4, which at 320 dots per inch
    /// makes 4.717 inches. With a density of 0 the event reports -1, yet still gives a diagonal,
    /// the one that 72 dots per inch would yield.
    /// </summary>
    [TestCase(320, "'screenDpi':320,'screenDiagonalInches':4.7169905,")]
    [TestCase(0, "'screenDpi':-1,'screenDiagonalInches':20.964403,")]
    public void On_a_phone_events_name_its_model_and_its_size(float dpi, string expected)
    {
        ZYVApplication.PretendedPlatform = RuntimePlatform.Android;
        Host.Screen.Dpi = dpi;

        var body = new AnalyticsMOTDTile("MOTDTileShown", null, null, null, null, null, 0, "").body(new Collector());

        // Whole is used on mere fragments here, to turn their apostrophes into quotation marks.
        Assert.That(body, Does.StartWith(Whole("{'deviceGeneration':'Computer',")).And.Contain(Whole(expected)));
    }

    /// <summary>
    /// Ann is the human and Bob's id belongs to a computer player of level 2. In the results event,
    /// the entry with Ann's id is paired with her data, while the one without an id gets null.
    /// </summary>
    private static MatchInitData Duel() => new(SomeGame) { gameType = "Solo", players = [new("Ann", Ann), new(2, Bob, "Computer")] };
}
