/*
 * Checks that a menu's opening routine waits for the scene named in requiredScene, and that an
 * empty name makes it wait for none. One routine is watched twice, before and after the scene is
 * loaded.
 */
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.Animation;
using zyv.core.animation;

namespace Tests;

public sealed class LandingPromptAnimsTests : ClientTest
{
    [TestCase("", true)]
    [TestCase("Scenery", false)]
    public void The_menu_opens_only_once_the_scene_that_it_requires_is_there(string required, bool opensAtOnce)
    {
        Scenes.Register("Scenery", static () => []);
        var opening = new TriggeredBlockingAnimation { triggerName = "Visible" };
        var anims = new LandingPromptAnims { requiredScene = required, OpenAnimation = opening };
        new SceneObject("Menu") { new Animator { Controller = AnimatorController.ShownAndHidden(new Clip().At(0.2f), new Clip()) }, opening, anims }.EnterScene();

        // The clips reach no further than 0.2 s, so a routine still running after a second is
        // waiting for the scene and not for the animation.
        var open = anims.StartRoutine(anims.AnimateOpen());
        Host.RunSeconds(1);
        Assert.That(open.IsDone, Is.EqualTo(opensAtOnce));

        Scenes.LoadBeside("Scenery");
        Host.RunSeconds(1);
        Assert.That(open.IsDone);
    }
}
