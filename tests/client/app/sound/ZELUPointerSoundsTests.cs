/*
 * Sends a pointer into a control and out again, and checks which sounds of ZELUPointerSounds are
 * left playing.
 */
using marro;
using Stage;
using Stage.Events;
using Stage.UI;

namespace Tests.Audio;

public sealed class ZELUPointerSoundsTests : SoundTest
{
    /// <summary>
    /// No frame runs between the events, so "a" is still playing when "b" joins it, whereas "loop"
    /// must be stopped.
    /// </summary>
    [TestCase("loop", "b")]
    [TestCase("a", "a b")]
    public void Leaving_a_control_ends_its_loop_and_lets_a_short_sound_play_out(string within, string playing)
    {
        var control = new SceneObject("Control") { new Button(), new ZELUPointerSounds { withinSound = within, exitSound = "b" } }.EnterScene();

        Send.PointerEnter.To(control, new PointerEventData());
        Send.PointerExit.To(control, new PointerEventData());

        Assert.That(Playing, Is.EqualTo(playing));
    }
}
