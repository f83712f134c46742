/*
 * Rests, moves and scrolls the mouse and checks when the driver takes the rest for a hover.
 * Hovered condenses the driver's state to one name, that of the entity or else of the control, and
 * is null while no hover is on. The waits are chosen around the limit of half a second. The wheel
 * tests also read the camera, since a scroll can zoom and takes the gesture away from a hover.
 */
using marro;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core;
using zyv.core.match;
using static zyv.core.match.VornClickAndDrag.Gesture;

namespace Tests.table.input;

/// <summary>What only a mouse does: it rests on things, and has a wheel.</summary>
public sealed class HoverTests() : DriverTest(byFinger: false)
{
    private string? Hovered => Gesture == TapAndHold ? Driver.tapAndHolding?.EntityName ?? Driver.currentUIObject?.Name : null;

    [Test]
    public void A_mouse_hovers_after_half_a_second_of_rest_and_until_it_leaves()
    {
        Host.MoveMouse(On("Keys4"));
        // 0.45 seconds fall short of the limit, and the next 0.15 bring the rest to 0.6.
        Host.RunSeconds(0.45f);
        Assert.That(Hovered, Is.Null);
        Host.RunSeconds(0.15f);
        Assert.That((Hovered, Driver.tapAndHoldView), Is.EqualTo(("Keys4", Table.Card("Keys4"))));

        // Ten pixels on, the pointer is still over the same card, so the hover lasts.
        Host.MoveMouse(On("Keys4") + new Vector2(10, 10));
        Host.RunSeconds(2);
        Assert.That(Hovered, Is.EqualTo("Keys4"));

        Host.MoveMouse(On("Moons9"));
        Host.RunFrames(2);
        Assert.That(Hovered, Is.Null);
        Host.RunSeconds(0.6f);
        Assert.That(Hovered, Is.EqualTo("Moons9"));

        Host.HoldMouse();
        Host.RunSeconds(2);
        Assert.That(Gesture, Is.EqualTo(None), "a button that is held is no hover, and no hold either");
    }

    [Test]
    public void Over_nothing_it_asks_again_only_once_the_mouse_has_moved()
    {
        var middle = Table.OnScreen(Vector3.Zero);
        Host.MoveMouse(middle);
        Host.RunSeconds(1);
        // This puts the card under a mouse that has not moved, which must not start a hover; a
        // single pixel of movement later does.
        Table.Card("Keys4").AddPosition(new UnitPosition().Init(this, LocalTransform.IdentityTransform, null, MoveLayers.Moving));
        Host.RunSeconds(1);
        Assert.That(Hovered, Is.Null);

        Host.MoveMouse(middle + Vector2.One);
        Host.RunSeconds(1);
        Assert.That(Hovered, Is.EqualTo("Keys4"));
    }

    [Test]
    public void It_hovers_over_a_control_for_as_long_as_it_rests_there()
    {
        // The control is large enough to cover the card, so its own name is reported and no entity
        // is held.
        new SceneObject("Screen") { new Canvas(), new CanvasRayCaster(), new SceneObject("Button") { Place.Centre(900, 300), new HitArea() } }.EnterScene();
        Host.MoveMouse(On("Keys4"));
        Host.RunSeconds(3);
        Assert.That((Hovered, Driver.tapAndHolding), Is.EqualTo(("Button", (EntityComponent?)null)));
    }

    [Test]
    public void The_wheel_zooms_and_ends_a_hover()
    {
        Host.MoveMouse(On("Keys4"));
        Host.RunSeconds(1);
        var distance = Table.CameraManager.GetDistanceFromEnvironmentPlane();

        Host.Scroll(Mouse.Position, 0.2f);

        Assert.That((Hovered, Table.CameraManager.GetDistanceFromEnvironmentPlane() < distance), Is.EqualTo(((string?)null, true)));
    }

    [Test]
    public void A_wheel_that_nobody_has_a_use_for_costs_neither_the_next_click_nor_the_next_hover()
    {
        // With dragging off the camera has no use for the wheel, yet the gesture stays at Scroll.
        // Neither the click nor the rest that follows may be blocked by that.
        Table.CameraManager.SetDragEnabled(false);
        Driver.EnableClick(Id("Keys4"));
        Host.MoveMouse(On("Keys4"));
        Host.RunSeconds(1);
        Host.Scroll(Mouse.Position, 1);
        Assert.That(Gesture, Is.EqualTo(Scroll));

        Host.HoldMouse();
        Host.ReleaseMouse();
        Assert.That(Driver.lastClicked?.EntityName, Is.EqualTo("Keys4"));

        Host.RunSeconds(1);
        Host.Scroll(Mouse.Position, 1);
        Host.RunSeconds(1);
        Assert.That(Hovered, Is.EqualTo("Keys4"));
    }

    [Test]
    public void A_click_in_the_very_frame_in_which_a_hover_is_due_counts_once()
    {
        Table.Card("Keys4").gameObject.Add<jy.ClickAndDragInputHandler>().OnClick.Add(_ => Happened.Add("click"));
        // Four frames of 0.125 reach 0.5 seconds just before the button goes down. Were the click
        // reported twice, the record would hold two entries.
        Host.FrameLength = 0.125f;
        Host.MoveMouse(On("Keys4"));
        Host.RunFrames(4);
        Host.HoldMouse();
        Host.ReleaseMouse();
        Assert.That(TakeHappened(), Is.EqualTo("click"));
    }

    [Test]
    public void Switched_off_it_neither_hovers_nor_zooms()
    {
        Host.MoveMouse(On("Keys4"));
        Host.RunSeconds(1);
        // Switching off ends the running hover at once, with no frame in between.
        Driver.SetHoverEnabled(false);
        Assert.That(Hovered, Is.Null);

        var eye = Table.Camera.transform.Position;
        Host.Scroll(Mouse.Position, 1);
        Host.RunSeconds(1);
        Assert.That((Hovered, Table.Camera.transform.Position), Is.EqualTo(((string?)null, eye)));
    }
}
