/*
 * Checks how WylManager opens and closes previews by pointer, delay and blockers. MakePreviews
 * sets up the manager and one Probe before each test; the Probe turns the calls to initWyl and
 * endWyl into IsShown, which the tests read after letting time pass.
 */
using ravirorade.wyl;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using Tests.ui.widgets;

namespace Tests;

public sealed class WylManagerTests : WidgetTest
{
    private WylManager manager = null!;
    private Probe probe = null!;

    [SetUp]
    public void MakePreviews()
    {
        manager = Managers.Add<WylManager>();
        probe = Screen.Add(new SceneObject("Probe") { Place.Centre(100, 100), new Image() }).Add<Probe>();
        Host.RunFrames();
    }

    [Test]
    public void An_exclusive_one_closes_the_last_and_leaves_a_hint_open()
    {
        var animator = probe.gameObject.Add(new Animator { Controller = new AnimatorController().Bool("Mouseover").State("Idle") });
        probe.gameObject.Add(new HinterWyl { animator = animator });
        // With 0.6 s this one is due after the 0.4 s checkpoint, so the first probe has time to
        // open before it is replaced.
        var later = probe.gameObject.Add(new Probe { wylDelay = 0.6f });
        Host.RunFrames();

        Host.MoveMouse(probe);
        Assert.That((animator.GetBool("Mouseover"), probe.IsShown), Is.EqualTo((true, false)));
        // The elements are evaluated from left to right and the waits add up: at 0.4 s the first
        // probe is open, at 1.4 s the later one has closed it, and the hint's flag is still set.
        Assert.That(new[] { IsShownAfter(0.4f), IsShownAfter(1), later.IsShown, animator.GetBool("Mouseover") }, Is.EqualTo(new[] { true, false, true, true }));

        Host.MoveMouse(Vector2.One);
        Assert.That((animator.GetBool("Mouseover"), later.IsShown), Is.EqualTo((false, false)));
    }

    [Test]
    public void It_stays_closed_until_the_last_who_wanted_that_has_gone()
    {
        Rest();
        var (first, second) = (Managers.Add<DisableWyl>(), Managers.Add<DisableWyl>());
        Assert.That(IsShownAfter(0.1f), Is.False);

        Host.MoveMouse(Vector2.One);
        Host.MoveMouse(probe);
        first.enabled = false;
        // One blocker is left, so even a full second on the probe opens nothing.
        Assert.That((IsShownAfter(1), manager.IsWylEnabled), Is.EqualTo((false, false)));
        second.Destroy();
        // The pointer has already rested for a second, so 0.1 s is enough here, though a fresh
        // rest takes more than 0.25 s.
        Assert.That(IsShownAfter(0.1f));
    }

    private void Rest()
    {
        // Pins the default delay between two bounds: still closed after 0.25 s, open after 0.3 s
        // in total.
        Host.MoveMouse(probe);
        Assert.That(new[] { IsShownAfter(0.25f), IsShownAfter(0.05f) }, Is.EqualTo(new[] { false, true }));
    }

    private bool IsShownAfter(float seconds)
    {
        Host.RunSeconds(seconds);
        return probe.IsShown;
    }

    private sealed class Probe : BaseWyl
    {
        public bool IsShown { get; private set; }

        protected override void initWyl(PointerEventData? eventData) => IsShown = true;

        protected override void endWyl() => IsShown = false;
    }
}
