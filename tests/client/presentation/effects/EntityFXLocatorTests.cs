/*
 * Checks that a copied EntityFXLocator refers to the copy's own children and not to those of its
 * template. It also settles what happens with equal names, half-filled animator entries and
 * unknown names.
 */
using marro;
using Stage;
using Stage.Animation;

namespace Tests;

public class EntityFXLocatorTests : StageTest
{
    [Test]
    public void A_copy_answers_with_its_own_anchors_and_animators_and_the_last_of_equal_names()
    {
        var (rim, face) = (new SceneObject("Rim"), new SceneObject("Face"));
        var animator = face.Add(new Animator { Controller = new AnimatorController().Trigger("Flash").Trigger("Shake") });
        var template = new SceneObject("Card") { rim, face }.Add(new EntityFXLocator
        {
            driskAnchors = [new() { fxName = "Glow", driskAnchor = rim.transform }, new() { fxName = "Glow", driskAnchor = face.transform }],
            fxAnimators =
            [
                new() { fxName = "Glow", fxAnimators = [new() { triggerName = "Shake" }, new() { fxAnimator = animator }, new() { triggerName = "Flash", fxAnimator = animator }] },
            ],
        });
        var locator = template.Copy();

        locator.TryPlayFX("Glow");
        locator.TryPlayFX("Unknown");

        var copied = locator.GetBelow<Animator>()!;
        Assert.That((copied.GetBool("Flash"), copied.GetBool("Shake")), Is.EqualTo((true, false)));
        // Rim and Face both answer to "Glow". Face comes last and wins, and the copied animator
        // sits on it.
        Assert.That(locator.GetFXTransform("Glow"), Is.SameAs(copied.transform));
        Assert.That(locator.GetFXTransform("Unknown"), Is.Null);
    }
}
