/*
 * Sends a number each frame through a cooldown gate into a splitter that reports even as true and
 * odd as false. The recorded frame numbers show which values got through.
 */
using core.input.util;
using Stage;
using zyv.core.input;

namespace Tests.ui.contexts;

public sealed class WireComponentTests : StageTest
{
    [Test]
    public void A_cooldown_counts_from_the_last_value_that_it_passed_on()
    {
        var (gate, split) = (new InputCooldownPassThrough { cooldown = 0.5f }, new BoolEvents());
        gate.inputAction.Call(split, static (split, value) => split.Input_BoolValue(value % 2 == 0));
        split.Output_OnInputTrue.Add(() => Happened.Add($"even at {Clock.FrameNumber}"));
        split.Output_OnInputFalse.Add(() => Happened.Add($"odd at {Clock.FrameNumber}"));
        new SceneObject("Wire") { gate, split }.EnterScene();
        // Two frames are exactly the cooldown of 0.5 seconds and are not yet enough, so values
        // pass three frames apart. The values held back in between do not restart the wait, or
        // none would ever pass.
        Host.FrameLength = 0.25f;

        for (var value = 1; value <= 8; value++)
        {
            Host.RunFrames();
            gate.PassThrough(value);
        }

        Assert.That(TakeHappened(), Is.EqualTo("odd at 3, even at 6"));
    }
}
