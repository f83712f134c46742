/*
 * Checks the URL-encoded body of a completed challenge, with and without levels in the scene.
 */
using System.Web;
using Stage;
using Tests.Progress;
using vorn.analytics.messages;
using vorn.src.challenges;
using zyv.core;

namespace Tests;

public sealed class AnalyticsChallengeCompleteTests : ProgressTest
{
    /// <summary>
    /// With levels at 0 and 4, a count of 1 is a quarter of the way to rank 2. A count of 4 reaches
    /// it, and as no level follows, the progress is 1.
    /// </summary>
    [TestCase(null, "}")]
    [TestCase(1, ""","player_rank":1,"rank_progress":0.25}""")]
    [TestCase(4, ""","player_rank":2,"rank_progress":1""")]
    public void The_body_is_escaped_and_has_a_rank_only_where_there_are_levels(int? completed, string rest)
    {
        if (completed is { } count)
        {
            new SceneObject("Levels", Finder.TAG) { new LevelUtil { Levels = [new(1, 0, ""), new(2, 4, "")] } }.EnterScene();
            Store.CheatChallengeProgress(1, 1, count);
            Store.MarkAllProgressAsChecked();
        }
        // The game comes from the constructor, so the body gets by without a manager.
        var body = new AnalyticsChallengeComplete(Store.ChallengesByID[2001], game: "").body(null!);

        Assert.That(body, Does.StartWith("%7b%22game%22%3a%22%22%2c%22clientOccurred%22"));
        Assert.That(HttpUtility.UrlDecode(body), Does.Contain("\"challenge_id\":2001,\"challenge_name\":\"Challenge01\"" + rest));
    }
}
