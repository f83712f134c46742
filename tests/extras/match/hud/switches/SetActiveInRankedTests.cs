/*
 * Checks that SetActiveInRanked leaves one of two objects active, by the match type in the
 * MatchModel of their table: PBM keeps the one with activeInRanked set, Solo the one without.
 */
using marro.match.hud;
using Stage;
using zyv.core;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace Tests.match.hud;

public sealed class SetActiveInRankedTests : ClientTest
{
    [TestCase(MatchType.Solo, "Other")]
    [TestCase(MatchType.PBM, "Ranked")]
    public void Each_object_stays_for_its_kind_of_match(MatchType kind, string left)
    {
        var table = new SceneObject("Table", Finder.TAG)
        {
            new MatchModel { MatchType = kind },
            new SceneObject("Ranked") { new SetActiveInRanked { activeInRanked = true } }, new SceneObject("Other") { new SetActiveInRanked() },
        }.EnterScene();
        Host.RunFrames(1);
        // Single throws if both objects stay active or neither does.
        Assert.That(table.transform.Children.Single(child => child.gameObject.IsActive).Name, Is.EqualTo(left));
    }
}
