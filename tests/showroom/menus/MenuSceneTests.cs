/*
 * Runs the flow that follows a match from the menu scene and checks whether it opens the landing
 * prompt, and in which variant.
 */
using marro;
using ravirorade.data;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.utils;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;
using static localization.TextLocalization;

namespace Tests;

/// <summary>The ways to the landing menu, also when they cross each other.</summary>
public sealed class MenuSceneTests : WholeGameTest
{
    [TestCase(ZOVMatchTypes.SoloType, false, true)]
    [TestCase(ZOVMatchTypes.TutorialType, false, true)]
    [TestCase(ZOVMatchTypes.CasualType, false, false)]
    [TestCase(ZOVMatchTypes.CasualType, true, true)]
    public void The_flow_that_goes_by_the_kind_of_match_leads_to_the_landing_menu_after_solo_games_or_the_only_tutorial_and_in_a_demo(string kind, bool isDemo, bool lands)
    {
        Start();
        Game.Run(new ChangeScene(SceneNames.Menus));
        // Set before the flow runs, and without saving. A casual match lands only with this flag.
        Prefs.DemoBuild.SetWithoutSave(isDemo);

        Game.Run(new ravirorade.menus.commands.RunPostMatchFlow(new GameOptionsData(kind, null)));

        // Compares one value per landing prompt: a single one, tagged "Demo" exactly in a demo, or
        // an empty list where none may open.
        Assert.That(Prompts.OfType<LandingPrompt>().Select(static landing => landing.PrefabLookupTags.Contains("Demo")), Is.EqualTo(lands ? [isDemo] : (bool[])[]));
    }
}
