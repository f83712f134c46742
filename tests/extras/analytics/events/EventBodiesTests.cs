/*
 * Compares the bodies of analytics events with the exact text expected of them. The table pairs an
 * expected body with a function that makes its message, Bodies turns the pairs into test cases,
 * and the test passes both to AssertBody.
 */
using analytics;
using Stage;
using vorn.analytics.messages;
using vorn.src.challenges;
using zyv.core;
using zyv.core.duzaRozuv.messages;

namespace Tests;

public sealed class EventBodiesTests : EventBodiesTest
{
    /// <summary>
    /// The table is static, while messages may need the test's store or scene. Its values are
    /// therefore functions that get the running test and are called within it. The keys, with their
    /// markers in angle brackets, go to AssertBody as they stand.
    /// </summary>
    private static readonly Dictionary<string, Func<EventBodiesTests, IAnalyticsMessage>> events = new()
    {
        ["{'eventName':'FriendAdded','game':'pilk','clientOccured':1893506400000,'source_id':'me','environment':'Prod','target_id':'bea@example.org'}"] =
            _ => new AnalyticsFriendUpdate("FriendAdded", "me", "bea@example.org"),
        ["{<generation>,'platform':'Tablet','lowFrameRate':20,'highFrameRate':21,'averageFrameRate':20,<screen>,'currentScene':'Menus','lowMemory':1,'highMemory':2.5,'timeScale':1,<device>,'eventName':'periodicPerformance','game':'pilk'}"] =
            _ => new AnalyticsPeriodicPerformance(Rates(20, 21), "Menus", 1, 2.5f, 1),
        ["%{'game':'g','clientOccurred':1893506400000,'eventName':'AnalyticsChallengeOffered','environment':'Prod','device_id':'device 1','challenge_id':2001,'challenge_name':'Challenge01','player_rank':1,'rank_progress':0}"] = test =>
        {
            // The level table has to be in the scene before the offer is made from the store's
            // challenge.
            new SceneObject("Levels", Finder.TAG) { new LevelUtil { Levels = [new(1, 0, ""), new(2, 4, "")] } }.EnterScene();
            return new AnalyticsChallengeOffered(test.Store.ChallengesByID[2001], "g");
        },
        ["{'eventType':'ZoreDeroTileClicked','displayType':'Alert','tileID':'id','tileName':'name','tilePriority':5,'tilePosition':1,<device>,'eventName':'zoreDeroTile','game':'pilk'}"] =
            _ => new AnalyticsZoreDeroTile("ZoreDeroTileClicked", "Alert", "id", "name", 5, 1),
    };

    /// <summary>
    /// Names a case after its event: the text behind eventName':' up to the next quote, such as
    /// FriendAdded. A body without that field would break the whole source with an index out of
    /// range.
    /// </summary>
    private static IEnumerable<TestCaseData> Bodies =>
        events.Select(pair => new TestCaseData(pair.Key, pair.Value).SetArgDisplayNames(pair.Key.Split("eventName':'")[1].Split('\'')[0]));

    [TestCaseSource(nameof(Bodies))]
    public void Each_event_has_just_this_body(string expected, Func<EventBodiesTests, IAnalyticsMessage> make) =>
        AssertBody(expected, () => make(this));
}
