/*
 * Checks a component that makes a single copy of a template below itself and hands it to hooks for
 * setting up and cleaning. MakeTray prepares a fresh Tray for each test, and its overrides note
 * each hook call in Calls, so the tests can compare the order of calls as well as the resulting
 * children.
 */
using Stage;
using zyv.core;
using zyv.core.util.instantiation;

namespace Tests;

public sealed class TriggeredInstantiatorTests : StageTest
{
    private Tray tray = null!;

    [SetUp]
    public void MakeTray()
    {
        var card = new SceneObject("Card") { new Transform { LocalPosition = Vector3.One }, new CardBounds() };
        // The tests work on a copy of the tray, so Prefab has to survive the copying.
        tray = new SceneObject("Tray") { new Tray { Prefab = card }, new SceneObject("Cloth") }.Copy().Get<Tray>()!;
    }

    [Test]
    public void It_keeps_one_copy_until_that_is_destroyed_by_whomever()
    {
        var first = tray.Instantiate()!;
        Assert.That(tray.Instantiate<MonoBounds>()!.gameObject, Is.SameAs(first));

        tray.DestroyInstance();
        tray.DestroyInstance();
        Assert.That(tray.Instantiated, Is.False);
        tray.Instantiate()!.DestroyNow();
        tray.AnimationInstantiate();
        Host.RunFrames(1);

        Assert.That(tray.transform.Children.Select(child => child.Name), Is.EqualTo(["Cloth", "Card"]));
        Assert.That(first.IsDestroyed);
        // The first two calls both configure the same copy. DestroyInstance cleans once, and its
        // repeat does nothing. The next copy is configured but destroyed from outside, which
        // brings no cleaning, and AnimationInstantiate configures its successor.
        Assert.That(tray.Calls, Is.EqualTo(["configure Card", "configure Card", "clean Card", "configure Card", "configure Card"]));
    }

    /// <summary>
    /// An index of -1 puts the card last, at 1 behind Cloth, and 0 puts it in front. Zeroing turns
    /// the template's x of 1 into 0; otherwise it is kept.
    /// </summary>
    [TestCase(-1, true, 1, 0)]
    [TestCase(0, false, 0, 1)]
    public void The_copy_takes_the_place_and_the_pose_that_were_asked_for(int siblingIndex, bool zeroes, int index, float x)
    {
        (tray.siblingIndex, tray.ZeroOutTransform) = (siblingIndex, zeroes);
        var card = tray.Instantiate()!.transform;
        Assert.That((card.Index, card.LocalPosition.X), Is.EqualTo((index, x)));
    }

    [Test]
    public void Without_a_template_there_is_no_copy()
    {
        tray.Prefab = null;
        Assert.That(tray.Instantiate<MonoBounds>(), Is.Null);
        // The hook runs even without a copy and is passed null, so overrides have to accept that.
        Assert.That(tray.Calls, Is.EqualTo(["configure "]));
    }

    [Test]
    public void While_it_is_empty_it_outlines_what_is_to_come()
    {
        IDrawsGizmos drawer = tray;
        Assert.That(Gizmos.Collect(() => drawer.DrawGizmos(isSelected: true)), Has.Count.EqualTo(12));
        tray.Instantiate();
        Assert.That(Gizmos.Collect(() => drawer.DrawGizmos(isSelected: true)), Is.Empty);
    }

    private sealed class CardBounds : MonoBounds
    {
        public override Bounds Bounds => new(Vector3.Zero, Vector3.One);
    }

    private sealed class Tray : TriggeredInstantiator
    {
        public List<string> Calls { get; } = [];

        protected override void configureInstance(SceneObject? created) => Calls.Add($"configure {created?.Name}");

        protected override void cleanupInstance(SceneObject destroyed) => Calls.Add($"clean {destroyed.Name}");
    }
}
