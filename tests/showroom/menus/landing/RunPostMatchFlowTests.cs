/*
 * Plays the command that runs after a match and checks where it leads for each kind of match.
 * RunAfter wraps the kind in a GameOptionsData and hands the command to the running game, and the
 * tests then look at the prompts.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using vorn.src.preferences;
using zyv.core;

namespace Tests;

/// <summary>The flow that goes by the kind of match. The game itself takes the one of the same name that doesn't.</summary>
public sealed class RunPostMatchFlowTests : TutorialsTest
{
    [TestCase(ZOVMatchTypes.SoloType, false, true)]
    [TestCase(ZOVMatchTypes.TutorialType, false, true)]
    [TestCase(ZOVMatchTypes.CasualType, false, false)]
    [TestCase(ZOVMatchTypes.CasualType, true, true)]
    public void It_leads_to_the_landing_menu_after_solo_games_or_the_only_tutorial_and_in_a_demo(string kind, bool isDemo, bool lands)
    {
        Start();
        Game.Run(new ChangeScene(SceneNames.Menus));
        Prefs.DemoBuild.SetWithoutSave(isDemo);

        RunAfter(kind);

        // Each landing prompt becomes one bool, so this checks count and variant together:
        // CasualType in a demo must give [true], SoloType outside one [false], and CasualType
        // outside one an empty list.
        Assert.That(Prompts.OfType<LandingPrompt>().Select(static landing => landing.PrefabLookupTags.Contains("Demo")), Is.EqualTo(lands ? [isDemo] : (bool[])[]));
    }

    [Test]
    public void It_leads_from_one_of_several_tutorials_to_their_list()
    {
        StartWith("Powers");

        RunAfter(ZOVMatchTypes.TutorialType);

        ExpectOnly<TutorialSelectPrompt>();
    }

    private void RunAfter(string kind) => Game.Run(new ravirorade.menus.commands.RunPostMatchFlow(new GameOptionsData(kind, null)));
}
