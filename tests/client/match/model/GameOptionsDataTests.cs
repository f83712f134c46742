/*
 * Checks which kinds of match GameOptionsData saves and lets the player leave. Kinds are compared
 * with regard to case: "solo" isn't saved as "Solo" is, and like null it may still be left.
 */
using ravirorade.data;
using vorn.src.preferences;

namespace Tests.match.model;

public sealed class GameOptionsDataTests : ClientTest
{
    [TestCase("Solo", false, true, true)]
    [TestCase("AdvancedTutorial", false, true, true)]
    [TestCase("Challenge", true, false, false)]
    [TestCase("Live", false, false, false)]
    [TestCase("Casual", true, false, true)]
    [TestCase("solo", false, false, true)]
    [TestCase(null, false, false, true)]
    public void The_kind_of_match_says_whether_it_is_saved_and_may_be_left(string? kind, bool isDemo, bool isSaved, bool mayLeave)
    {
        // Set before the options are made, and without writing the preference to storage.
        Prefs.DemoBuild.SetWithoutSave(isDemo);
        var options = new GameOptionsData(kind, null);

        Assert.That((options.ShouldCreateSave, options.MaySaveAndExit), Is.EqualTo((isSaved, mayLeave)));
    }
}
