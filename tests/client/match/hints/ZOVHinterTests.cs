/*
 * Checks how a ZOVHinter turns hints from the ZOVHintManager into an animator flag and an enabled
 * collider. Show binds the view to a mirrored card, Hint sends a hint for a card's entity, and the
 * tests then read the animator and the box. The order of the two calls matters, as a hint reaches
 * a view that already shows its entity.
 */
using marro;
using ravirorade.match.hints;
using Stage;
using Stage.Animation;

namespace Tests.Responding;

public class ZOVHinterTests : TableTest
{
    private const string Strong = "Strong";

    private ZOVHintManager hints = null!;
    private EntityView view = null!;
    private Animator animator = null!;
    private BoxCollider box = null!;

    [SetUp]
    public void MakeHinter()
    {
        // The manager and the mirror stand before the view enters the scene, and the box starts
        // disabled, so an enabled box can only come from a hint.
        hints = Updates.gameObject.Add(new ZOVHintManager());
        MakeMirror("Hand: a b");
        (view, box) = (new EntityView(), new BoxCollider { enabled = false });
        animator = new Animator { Controller = new AnimatorController().Bool(Strong).State("Rest") };
        new SceneObject("View") { view, animator, box, new ZOVHinter { hintAnimator = animator, hintLinkedCollider = box } }.EnterScene();
    }

    [Test]
    public void A_hint_outlasts_changes_of_its_entity_and_a_time_out_of_sight()
    {
        Show("a");
        Hint("a");
        Report(Mirror["a"]);
        view.gameObject.IsActive = false;
        view.gameObject.IsActive = true;
        Assert.That((animator.GetBool(Strong), box.enabled), Is.EqualTo((true, true)));
    }

    [Test]
    public void A_view_that_turns_to_another_entity_brings_no_hint_along_and_finds_none_that_was_set_before()
    {
        Show("a");
        Hint("a");
        // No view shows b yet, so this hint is lost: after the turn to b the flag is still off,
        // and b has to be hinted again.
        Hint("b");
        Show("b");
        Hint("a");
        Assert.That((animator.GetBool(Strong), box.enabled), Is.EqualTo((false, false)));

        Hint("b");
        Assert.That(animator.GetBool(Strong));
    }

    [Test]
    public void A_copy_in_a_preview_takes_no_hints()
    {
        // The layer is set before Show, so the view is already a preview copy when it gets its
        // entity.
        view.SetLayer(ViewLayers.Wyl);
        Show("a");
        Hint("a");
        Assert.That(animator.GetBool(Strong), Is.False);
    }

    [Test]
    public void An_animator_with_dependencies_runs_from_its_hint_until_its_clip_lets_it_stop()
    {
        var dependencies = view.gameObject.Add(new AnimParamDependencies { animatorDependencies = [Strong] });
        Show("a");
        Assert.That(animator.enabled, Is.False);

        Hint("a");
        // Taking the hint back does not stop the animator by itself. It still runs five frames
        // later, and stops only after Event_DisableReady.
        Hint("a", false);
        Host.RunFrames(5);
        Assert.That(animator.enabled);

        dependencies.Event_DisableReady();
        Host.RunFrames(3);
        Assert.That(animator.enabled, Is.False);
    }

    private void Show(string card)
    {
        view.Init(Mirror[card], null);
        Host.RunFrames();
    }

    private void Hint(string card, bool value = true) => hints.SetHint(Mirror[card].EntityID, Strong, value);
}
