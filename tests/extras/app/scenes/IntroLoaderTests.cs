/*
 * Plays an intro whose animation clips call the loader, while a start-up finishes at a time of its
 * own. The loader may go on to Out when both are through, and it then removes itself, leaving the
 * main scene active.
 */
using marro;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

public sealed class IntroLoaderTests : ClientTest
{
    [TestCase(1, 2)]
    [TestCase(2, 1)]
    public void The_intro_outlives_its_scene_and_leaves_when_both_it_and_the_start_up_are_through(float introSeconds, float startSeconds)
    {
        var init = new GameInit();
        Scenes.Register(SceneNames.Main, () => [new SceneObject("Start") { init }]);
        // In reports the start of the intro and, after introSeconds, its end. Out reports the end
        // of the transition after 0.2 seconds.
        var controller = new AnimatorController().State("Rest")
            .State("In", new Clip().At(0).Call<IntroLoader>(static loader => loader.waitForSplash()).At(introSeconds).Call<IntroLoader>(static loader => loader.splashComplete()))
            .State("Out", new Clip().At(0.2f).Call<IntroLoader>(static loader => loader.transitionComplete()))
            .Go("Rest", "In", When.Triggered("In")).Go("In", "Out", When.Triggered("Out"));
        var loader = new IntroLoader { anim = new Animator { Controller = controller } };
        loader.root = new SceneObject("Intro") { loader.anim, loader };
        loader.root.EnterScene();

        Host.RunUntil(() =>
        {
            init.initialized = Clock.Time >= startSeconds;
            return loader.anim.State == "Out";
        });
        // The later of the two decides: with 1 and 2 seconds, either way round, that is 2.
        Assert.That(Clock.Time, Is.InRange(2, 2.2));
        // Long enough for the 0.2 seconds of Out, after which the loader must be gone.
        Host.RunSeconds(0.3f);
        Assert.That((Scenes.ActiveName, loader.IsLive()), Is.EqualTo((SceneNames.Main, false)));
    }
}
