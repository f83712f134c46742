/*
 * Throws scene changes, landing flows and language changes at the game at random moments, then
 * checks that it settles in one usable menu or quits in time. Cross and Close do the work for
 * single seeds, and the long explicit test runs both over many more. Stir issues the commands,
 * drawing all its choices from the given Random, so a seed repeats the same sequence.
 */
using marro;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;
using static localization.TextLocalization;

namespace Tests;

/// <summary>The ways to the landing menu, also when they cross each other.</summary>
public sealed class MenuSceneTests : WholeGameTest
{
    [Test]
    public void Changes_of_scene_and_language_at_random_moments_end_in_one_menu_without_a_curtain([Range(1, 8)] int seed) => Cross(seed);

    [Test]
    public void The_window_closes_at_any_moment([Range(1, 8)] int seed) => Close(seed);

    [Test]
    [Explicit("Takes half a minute.")]
    public void So_it_is_hundreds_of_times([Values] bool closes)
    {
        // Plays 300 games within one test, so each must be ended here before the next starts. The
        // seed is printed first, so the last one in the output is the one that failed.
        for (var seed = 100; seed < 400; seed++)
        {
            TestContext.Out.WriteLine($"Seed {seed}");
            (closes ? Close : (Action<int>)Cross)(seed);
            EndGame();
        }
    }

    [Test]
    public void A_landing_flow_ends_when_its_menu_has_opened_or_its_scene_has_ended([Values] bool sceneEnds)
    {
        Start(skipsAnimations: false);
        var flow = new RunLandingFlow();
        CommandUtil.Execute(flow);
        var landing = Prompts.OfType<LandingPrompt>().Single();
        if (sceneEnds)
            Scenes.Load(SceneNames.EmptyScene);

        // The flow has to complete in both cases, or whatever awaits it would hang. TheySeenMe
        // then tells an opened menu from one whose scene ended first.
        Game.RunUntil(() => flow.Completed);

        Assert.That(landing.TheySeenMe, Is.Not.EqualTo(sceneEnds));
    }

    private void Cross(int seed)
    {
        Start(skipsAnimations: false);
        Stir(new Random(seed));

        Game.RunUntil(static () => !HeadlessGame.PendingWork.Any());
        Host.RunSeconds(1);
        Assert.That((Game.IsAtLandingMenu, Prompts.Count, Scenes.FindAll<MenuCrossFade>().Count), Is.EqualTo((true, 1, 1)));
        // Which language wins depends on the seed, so the dropdown is checked against the words on
        // screen: 1 with French, 0 with English.
        Assert.That(((DropDown)Control("Language")).Value, Is.EqualTo(Words.Contains("Quitter") ? 1 : 0));
        Assert.That(Game.TakeErrors(), Is.Empty);
        Press("menu.quit", With.Keys);
        Await<ConfirmOrDenyPrompt>();
    }

    private void Close(int seed)
    {
        var random = new Random(seed);
        Launch(skipsAnimations: false);
        // Even seeds quit 0 to 54 frames into the start, odd ones in the midst of the commands
        // after the menu has come.
        if (seed % 2 == 0)
        {
            Host.RunFrames(random.Next(55));
        }
        else
        {
            Await<LandingPrompt>();
            Stir(random);
        }

        Host.Quit();

        Host.RunUntil(() => Host.HasQuit, seconds: 0.5f);
        Assert.That(Game.TakeErrors(), Is.Empty);
    }

    private void Stir(Random random)
    {
        ZOVConstants.SupportedLocales = [Locale.en_US, Locale.fr_FR];
        for (var left = random.Next(2, 10); left > 0; left--)
        {
            // Built in each round, even when a language change is drawn, so it always uses up one
            // random number. Moving it would change what every seed plays.
            var home = new ChangeScene(SceneNames.Menus, forced: random.Next(2) == 0).Then(new RunLandingFlow());
            CommandUtil.Execute(random.Next(4) switch
            {
                0 => home,
                1 => home.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true),
                2 => new RunChangeLocale(Locale.fr_FR),
                _ => (Command)new RunChangeLocale(Locale.en_US),
            });
            // Waits 0 to 24 frames; with 0 the next command follows before the last has had a
            // frame.
            Host.RunFrames(random.Next(25));
        }
    }
}
