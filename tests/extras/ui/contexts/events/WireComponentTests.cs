/*
 * Checks small event components by wiring them together on objects in a scripted scene. Listeners
 * put words into the inherited Happened list, and TakeHappened hands them back joined in the order
 * they came, so one string proves both what was raised and in what order. Where time matters, the
 * test runs the frames itself.
 */
using core.input.util;
using Stage;
using lib.src.util;
using zyv.core.input;
using zyv.core.ui;
using zyv.core.util;

namespace Tests.ui.contexts;

public sealed class WireComponentTests : StageTest
{
    [Test]
    public void A_cooldown_counts_from_the_last_value_that_it_passed_on()
    {
        // A value comes every 0.25 seconds against a cooldown of 0.5, and the two that pass are
        // three frames apart, so a gap of exactly 0.5 is still too short. Values held back do not
        // restart the wait, or nothing would pass at this pace.
        var (gate, split) = (new InputCooldownPassThrough { cooldown = 0.5f }, new BoolEvents());
        gate.inputAction.Call(split, static (split, value) => split.Input_BoolValue(value % 2 == 0));
        split.Output_OnInputTrue.Add(() => Happened.Add($"even at {Clock.FrameNumber}"));
        split.Output_OnInputFalse.Add(() => Happened.Add($"odd at {Clock.FrameNumber}"));
        new SceneObject("Wire") { gate, split }.EnterScene();
        Host.FrameLength = 0.25f;

        for (var value = 1; value <= 8; value++)
        {
            Host.RunFrames();
            gate.PassThrough(value);
        }

        Assert.That(TakeHappened(), Is.EqualTo("odd at 3, even at 6"));
    }

    [Test]
    public void The_moments_of_an_objects_life_are_events()
    {
        var (made, started, on, off, gone) = (new EventsOnAwake(), new EventsOnStart(), new EventsOnEnable(), new EventsOnDisable(), new EventsOnDestroy());
        // The listeners are attached before the object enters the scene, or the earliest moments
        // would go unheard.
        foreach (var (moment, name) in new[]
        {
            (made.OnAwakeEvent, "made"), (started.OnStartEvent, "started"), (on.OnEnableEvent, "on"), (off.OnDisableEvent, "off"), (gone.OnDestroyEvent, "gone"),
        })
            moment.Add(() => Happened.Add(name));
        var life = new SceneObject("Life") { made, started, on, off, gone }.EnterScene();
        Host.RunFrames();
        life.IsActive = false;
        life.IsActive = true;
        // Destroying an active object switches it off first, hence the last "off" before "gone".
        // "started" does not come again with the second "on".
        life.Destroy();
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("made, on, started, off, on, off, gone"));
    }

    [Test]
    public void A_wire_can_turn_a_value_round_and_pass_one_of_the_two_on()
    {
        // With whenTrue off the gate lets only false through: an input of true is inverted to
        // false and passes, an input of false becomes true and is stopped.
        var (inverted, gate) = (new InvertBool(), new TriggerIfTrueOrFalse { whenTrue = false });
        inverted.Output_InverseValue.Call(gate, static (gate, value) => gate.Event_AttemptTrigger(value));
        gate.onTrigger.Add(() => Happened.Add("passed"));
        new SceneObject("Wire") { inverted, gate }.EnterScene();
        inverted.Input_BoolValue(false);
        Assert.That(TakeHappened(), Is.Empty);
        inverted.Input_BoolValue(true);
        Assert.That(TakeHappened(), Is.EqualTo("passed"));
    }

    [Test]
    public void Children_that_come_or_go_make_one_event_a_frame()
    {
        var (children, events) = (new VersionedParentTransform(), new EventsForVersionedParentTransformChange());
        (events.versionedTransform, var list) = (children, new SceneObject("List") { children, events }.EnterScene());
        events.onVersionChanged.Add(() => Happened.Add("changed"));
        // Both children arrive before the next frame, so their two changes fall together into one
        // event, and the frames after it add none.
        list.Add(new SceneObject("One"));
        list.Add(new SceneObject("Two"));
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("changed"));
    }
}
