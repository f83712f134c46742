/*
 * Two hand-driven pointers, a mouse and a finger, feed a TooltipActivator, and Shown reads back
 * which tooltip it has open. No real time passes: Pointer.Rest states which source lies under the
 * pointer and for how long, then marks itself dirty. Sources, pointers and activator are built
 * anew before each test.
 */
using Stage;
using Vesk.utils;
using zyv.core.ui.zelu.tooltips;

namespace Tests;

public sealed class TooltipActivatorTests : StageTest
{
    private Pointer mouse = null!;
    private Pointer finger = null!;
    private TooltipActivator activator = null!;
    private StringTooltipSource bell = null!;
    private StringTooltipSource swan = null!;

    private object? Shown => activator.ActiveTooltip?.Data;

    [SetUp]
    public void MakeSources()
    {
        (mouse, finger) = (new Pointer(isTouch: false), new Pointer(isTouch: true));
        // The mouse is handed over before the finger, and the order counts: the mouse decides as
        // long as its source is alive.
        activator = new TooltipActivator(cursorDelay: 0.5f, touchDelay: 1, mouse, finger);
        bell = new SceneObject().Add(new StringTooltipSource { TooltipString = "Bell" }).Copy();
        swan = new SceneObject().EnterScene().Add(new StringTooltipSource { TooltipString = "Swan" });
    }

    /// <summary>
    /// A negative override falls back to the activator's own delay, so -1 gives the mouse 0.5. Zero
    /// is a real delay: in the last case the tooltip is closed at age -0.01 and open at 0.
    /// </summary>
    [TestCase(false, -1, -1, 0.5f)]
    [TestCase(true, 2, -1, 1)]
    [TestCase(false, 2, 3, 2)]
    [TestCase(true, -1, 0, 0)]
    public void It_opens_when_its_delay_is_over(bool byTouch, float ownCursorDelay, float ownTouchDelay, float delay)
    {
        bell.gameObject.Add(new TooltipDelayOverride { CursorDelay = ownCursorDelay, TouchDelay = ownTouchDelay });
        var pointer = byTouch ? finger : mouse;

        pointer.Rest(bell, delay - 0.01f);
        Assert.That(Shown, Is.Null);
        pointer.Rest(bell, delay);
        Assert.That(Shown, Is.EqualTo("Bell"));
    }

    [Test]
    public void One_closes_before_the_next_opens_and_the_first_pointer_with_a_live_source_decides()
    {
        finger.Rest(swan, 9);
        Assert.That(Shown, Is.EqualTo("Swan"));

        mouse.Rest(bell, 9);
        // Read twice, so that a read which itself opened the next tooltip would show. Bell opens
        // only after the mouse reports again.
        Assert.That((Shown, Shown), Is.EqualTo(((object?)null, (object?)null)));
        mouse.Rest(bell, 10);
        Assert.That(Shown, Is.EqualTo("Bell"));

        // The mouse still points at bell, but a destroyed source no longer counts, and the finger
        // gets its turn.
        bell.gameObject.DestroyNow();
        finger.Rest(swan, 10);
        Assert.That(Shown, Is.Null);
        finger.Rest(swan, 11);
        Assert.That(Shown, Is.EqualTo("Swan"));
    }

    [Test]
    public void The_version_moves_with_opening_content_and_closing_but_not_with_age()
    {
        Action[] steps =
        [
            () => mouse.Rest(bell, 0), () => mouse.Rest(bell, 1), () => mouse.Rest(bell, 2), () => bell.TooltipString = "Bell",
            () => swan.TooltipString = "Other", () => mouse.Rest(null, 0),
        ];

        var moved = steps.Select(step =>
        {
            var before = activator.Version;
            step();
            return activator.Version != before;
        });

        // Age 0 is below the delay of 0.5, age 1 opens, age 2 changes nothing. Setting the same
        // text "Bell" again still counts as new content, while swan is not shown and leaves the
        // version alone.
        Assert.That(moved.ToList(), Is.EqualTo(new[] { false, true, false, true, false, true }));
    }

    private sealed class Pointer(bool isTouch) : VersionedModel, ITooltipPressProcessor
    {
        public float TooltipAge { get; private set; }
        public bool TooltipIsTouch => isTouch;
        public ITooltipSource? CurrentTooltip { get; private set; }

        public void Rest(ITooltipSource? on, float seconds)
        {
            (CurrentTooltip, TooltipAge) = (on, seconds);
            markDirty();
        }
    }
}
