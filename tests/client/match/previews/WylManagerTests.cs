/*
 * Checks when previews open and close under the pointer, as WylManager directs them. Probe is a
 * preview that only notes whether it is open, and the tests move a pretended mouse and let the
 * host's clock run. IsShownAfter advances that clock, so the times in a row of calls add up and
 * their order matters.
 */
using ravirorade.wyl;
using Stage;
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
    public void The_wheel_puts_it_away_for_a_second()
    {
        Rest();
        Host.Scroll(probe, 1);
        // These are moments 0.1, 0.8 and 1.1 seconds after the scroll, so the preview comes back
        // by itself between the last two.
        Assert.That(new[] { IsShownAfter(0.1f), IsShownAfter(0.7f), IsShownAfter(0.3f) }, Is.EqualTo(new[] { false, false, true }));
    }

    [Test]
    public void One_that_is_switched_off_closes_and_forgets_the_pointer()
    {
        Rest();
        probe.enabled = false;
        Assert.That(probe.IsShown, Is.False);
        probe.enabled = true;
        // The mouse still lies on the probe, but switching it on again doesn't count as entering,
        // so nothing opens.
        Assert.That(IsShownAfter(1), Is.False);
    }

    [Test]
    public void An_exclusive_one_closes_the_last_and_leaves_the_others_open()
    {
        // Three delays on one object: none for the hint, 0.6 seconds for the later one, and the
        // default of the probe in between.
        var (hint, later) = (new Probe { isWylExclusive = false, wylDelay = 0 }, new Probe { wylDelay = 0.6f });
        probe.gameObject.Add(hint);
        probe.gameObject.Add(later);
        Host.RunFrames();

        Host.MoveMouse(probe);
        Assert.That((hint.IsShown, probe.IsShown), Is.EqualTo((true, false)));
        // At 0.4 seconds the probe is open. By 1.4 the later one has opened and, being exclusive,
        // closed it; the hint isn't exclusive and stays.
        Assert.That(new[] { IsShownAfter(0.4f), IsShownAfter(1), later.IsShown, hint.IsShown }, Is.EqualTo(new[] { true, false, true, true }));

        Host.MoveMouse(Vector2.One);
        Assert.That((hint.IsShown, later.IsShown), Is.EqualTo((false, false)));
    }

    [Test]
    public void They_stay_closed_until_the_last_who_wanted_that_has_gone()
    {
        Rest();
        var (drag, dialog) = (new Closer(), new Closer());
        manager.DisableWyl(drag);
        manager.DisableWyl(dialog);
        Assert.That(IsShownAfter(0.1f), Is.False);

        Host.MoveMouse(Vector2.One);
        Host.MoveMouse(probe);
        // Each closer holds its own claim, so giving up one of the two must not open anything.
        manager.EnableWyl(drag);
        Assert.That((IsShownAfter(1), manager.IsWylEnabled), Is.EqualTo((false, false)));
        manager.EnableWyl(dialog);
        // The pointer has rested there for a second already, so the preview opens sooner than the
        // usual delay would allow.
        Assert.That(IsShownAfter(0.1f));
    }

    private void Rest()
    {
        Host.MoveMouse(probe);
        // Pins the default delay between 0.25 and 0.3 seconds, and leaves the preview open for the
        // test that called it.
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

    private sealed class Closer : IWylDisabler;
}
