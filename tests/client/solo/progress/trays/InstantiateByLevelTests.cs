/*
 * Takes a table with an InstantiateByLevel component through one match and looks at the table's
 * children. There is no tray before the match is initialized, a single one while it is, and none
 * afterwards. The match type is assigned before MatchInitialized, so it is known by the time the
 * match counts as initialized.
 */
using Stage;
using Tests.Progress;
using vorn.src.challenges;
using vorn.src.level;
using vorn.src.preferences;
using zyv.core;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

public sealed class InstantiateByLevelTests : ProgressTest
{
    /// <summary>
    /// In a solo match -1 leaves the choice to the level, 2 picks the target of that level, and 3
    /// matches no target and gets the default. Pass and play gets the default even with 2 chosen.
    /// </summary>
    [TestCase(MatchType.Solo, -1, "First")]
    [TestCase(MatchType.Solo, 2, "Second")]
    [TestCase(MatchType.Solo, 3, "Plain")]
    [TestCase(MatchType.PassAndPlay, 2, "Plain")]
    public void The_tray_is_there_for_as_long_as_the_match(MatchType type, int chosen, string tray)
    {
        var match = new MatchModel();
        Prefs.SetLastAccountInt(Challenges.TrayKey, chosen);
        var table = new SceneObject("Table", Finder.TAG)
        {
            match, new LevelUtil { Levels = [new(1, 0, "")] },
            new InstantiateByLevel { targetList = [new() { Target = new("First") }, new() { Level = 2, Target = new("Second") }], defaultTarget = new("Plain") },
        }.EnterScene();
        Host.RunFrames(3);
        Assert.That(table.transform.Children, Is.Empty);

        // The table is there before the kind of match is known.
        (match.MatchType, match.MatchInitialized) = (type, true);
        Host.RunFrames(3);
        Assert.That(table.transform.Children.Single().Name, Does.StartWith(tray));

        match.MatchInitialized = false;
        Host.RunFrames(3);
        Assert.That(table.transform.Children, Is.Empty);
    }
}
