/*
 * Checks when SetAttachedUnitAnimParam passes animator parameters on to the unit that the rig
 * carries: changes made while the unit is hidden are kept until it is shown, later ones take
 * effect within the call.
 */
using marro;
using obel.drisk;
using Stage;
using Stage.Animation;

namespace Tests;

public class SetAttachedUnitAnimParamTests : EffectTest
{
    [Test]
    public void Changes_wait_for_a_hidden_unit_and_reach_a_shown_one_at_once()
    {
        var flags = new AnimatorController().Trigger("Flip").Bool("Lit");
        // The animator sits on a child of the card, so the setter has to reach below the unit
        // itself. The controller has no transition that could use up the trigger, so GetBool can
        // still read it.
        var animator = Card("a").gameObject.Add(new SceneObject("Look")).Add(new Animator { Controller = flags });
        var rig = Rig(new AnimatorController(), new ShowUnitRootModule());
        rig.gameObject.Add<SetAttachedUnitAnimParam>();
        Play(rig, Carrying("a"));
        Host.RunFrames();
        var setter = Scenes.Find<SetAttachedUnitAnimParam>()!;

        setter.Event_SetTrigger("Flip");
        setter.Event_SetTrue("Lit");
        Host.RunFrames(2);
        Assert.That(Card("a").gameObject.IsActive, Is.False);

        Scenes.Find<ShowUnitRootModule>()!.visible = true;
        Host.RunFrames(2);
        Assert.That((animator.GetBool("Flip"), animator.GetBool("Lit")), Is.EqualTo((true, true)));

        setter.Event_ResetTrigger("Flip");
        setter.Event_SetFalse("Lit");
        // No frame has run since the two calls, so this proves that a shown unit gets changes at
        // once.
        Assert.That((animator.GetBool("Flip"), animator.GetBool("Lit")), Is.EqualTo((false, false)));
    }
}
