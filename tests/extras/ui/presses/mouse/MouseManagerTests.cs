/*
 * Checks what MouseManager tells the objects under the mouse and its own listeners: clicks, double
 * clicks and hovering, besides the button of a press, the layers that are hit and the stack of
 * cursors. The set-up starts a new manager for each test. The tests move and press the mouse
 * through Host and compare the events that were gathered, in order. The hover test also calls the
 * manager's pass itself after each move.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using zyv.core;
using zyv.core.input;
using zyv.core.util;

namespace Tests.ui.presses;

public sealed class MouseManagerTests : PressTest
{
    private MouseManager manager = null!;

    [SetUp]
    public void MakeManager() => manager = Start(new MouseManager());

    [Test]
    public void Clicks_climb_and_every_second_one_is_a_double_click()
    {
        ListenTo(Hand);

        for (var i = 0; i < 3; i++)
            Host.Click(Middle);
        Host.RunSeconds(0.3f);
        Host.Click(Middle);

        // A click gives two events, MouseDown and then its outcome, so the odd places hold the
        // outcomes. The fourth click would be a double click by count, but the pause of 0.3
        // seconds makes it a first one again.
        Assert.That(Happened.Where((_, i) => i % 2 == 1), Is.EqualTo(new[] { "hand MouseClick", "hand DoubleClick", "hand MouseClick", "hand MouseClick" }));
    }

    /// <summary>
    /// At 40 pixels the mouse is still over the card, at 100 it is off it. A release off the card
    /// or after ten frames ends in MouseUp instead of MouseClick, and a press that began off the
    /// card tells it nothing.
    /// </summary>
    [TestCase(0, 40, 0, "MouseDown, MouseClick")]
    [TestCase(0, 0, 10, "MouseDown, MouseUp")]
    [TestCase(0, 100, 0, "MouseDown, MouseUp")]
    [TestCase(100, 0, 0, "")]
    public void A_click_is_short_and_ends_on_its_object_but_the_manager_tells_of_all(float from, float to, int frames, string expected)
    {
        foreach (var (sender, heard) in new (object, string)[] { (Card, expected), (manager, "MouseDown, MouseUp") })
        {
            ListenTo(sender);
            Host.Drag(Right(from), Right(to), release: false);
            Host.RunFrames(frames);
            Host.ReleaseMouse();

            Assert.That(TakeHappened(), Is.EqualTo(heard));
            // Without this the card would still be heard in the second round, and its events would
            // mix with those of the manager.
            zyv.core.events.EventDispatcher.Instance!.RemoveAllListeners(sender);
        }
    }

    [TestCase(RuntimePlatform.MacOS, MouseButton.RIGHT)]
    [TestCase(RuntimePlatform.Windows, MouseButton.LEFT)]
    public void Control_makes_a_right_click_on_a_Mac_only(RuntimePlatform platform, MouseButton expected)
    {
        ZYVApplication.PretendedPlatform = platform;
        Host.Hold(Key.Control);
        Host.HoldMouse();

        Assert.That(((MousePress)Input.Presses.Single()).Button, Is.EqualTo(expected));
    }

    [Test]
    public void The_hover_pass_tells_who_was_entered_and_left_and_nobody_is_hovered_without_the_focus()
    {
        var neighbour = NewBox("Neighbour", x: 1).transform;
        neighbour.SetParent(Hand);
        ListenTo(Card, Hand, manager);

        Assert.That(Hover(Middle), Is.EqualTo("MouseEntered, hand MouseEntered, MouseWithinChanged"));
        Assert.That(Hover(Right(10)), Is.Empty);
        Assert.That(Hover(Right(100)), Is.EqualTo("MouseExited, hand MouseChildChanged, MouseWithinChanged"));
        Assert.That((MouseManager.IsMouseOver(Hand), MouseManager.IsMouseOver(Card)), Is.EqualTo((true, false)));
        // The mark lies in front of the neighbour and is its child. The hand is told of the new
        // object under the mouse, although that is not its direct child.
        NewBox("Mark", x: 1, z: -1).transform.SetParent(neighbour);
        Assert.That(Hover(Right(101)), Is.EqualTo("hand MouseChildChanged, MouseWithinChanged"), "a part of a part");
        Host.Focus(false);
        // The mouse is over the card again, but without the focus that counts as over nothing: the
        // hand is left and the card is not entered.
        Assert.That(Hover(Middle), Is.EqualTo("hand MouseExited, MouseWithinChanged"));

        string Hover(Vector2 place)
        {
            Host.MoveMouse(place);
            manager.dispatchExitEnter();
            return TakeHappened();
        }
    }

    [Test]
    public void A_camera_can_be_told_to_hit_some_layers_only()
    {
        var behind = NewBox("Behind", z: 3, layer: 5).transform;
        // The value is a mask with one bit for a layer, so this lets through layer 5 alone. The
        // card, which lies in front, would otherwise be hit first.
        Camera.gameObject.Add(new CustomLayerMouseManagerOverride { layersToInclude = 1 << 5 });

        Host.MoveMouse(Middle);

        Assert.That((MouseManager.CurrentCollisions.Data.Single().Hit.Transform, Input.IsMouseOver(behind)), Is.EqualTo((behind, true)));
    }

    [Test]
    public void A_cursor_that_was_never_pushed_leaves_the_stack_as_it_is()
    {
        MouseManager.PushCursor("hand");
        MouseManager.PopCursor("arrow");
        Assert.That(Logged.Single(), Does.Contain("not in the stack"));

        // The hand cursor is still on the stack after the failed pop, so this removes the last
        // one.
        MouseManager.PopCursor("hand");
        Assert.That(Logged.Last(), Does.Contain("All Cursors removed"));
    }
}
