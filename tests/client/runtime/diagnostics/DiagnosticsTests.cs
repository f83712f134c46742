/*
 * Drives the diagnostics display through simulated input and frames, and checks the frame counter
 * and the number texts beside it. Most of the tests put a Board, a display that records what it is
 * given, among the managers, send it device events through Do, and read whether it is visible or
 * which figures arrived. Time passes only when the host runs frames, so the counts follow from the
 * frame length and not from the speed of the machine.
 */
using Stage;
using Stage.Input;
using zyv.core;
using zyv.core.session;

namespace Tests.runtime.diagnostics;

public sealed class DiagnosticsTests : ClientTest
{
    private static readonly DeviceEvent AltDown = new(DeviceAction.KeyPressed) { Key = Key.Alt };
    private static readonly DeviceEvent AltUp = new(DeviceAction.KeyReleased) { Key = Key.Alt };
    private static readonly DeviceEvent M = new(DeviceAction.KeyPressed) { Key = Key.M };

    [Test]
    public void Alt_and_M_show_the_figures_and_hide_them_again()
    {
        var board = MakeBoard();
        Do(M);
        Assert.That(board.Visible, Is.False);
        Do(AltDown);
        Do(M);
        Assert.That(board.Visible);
        // A held key repeats its press. Without this check the figures would flicker on and off
        // while M stays down.
        Do(M with { IsRepeated = true });
        Assert.That(board.Visible);
        Do(M);
        Assert.That(board.Visible, Is.False);
        Do(AltUp);
        // Alt was let go in the frame before, so M alone must do nothing again.
        Do(M);
        Assert.That(board.Visible, Is.False);
    }

    [Test]
    public void On_a_phone_each_touch_beyond_the_third_finger_toggles()
    {
        var board = MakeBoard();
        ZYVApplication.PretendedPlatform = RuntimePlatform.Android;
        Do(Touch(1), Touch(2), Touch(3));
        Assert.That(board.Visible, Is.False);
        Do(Touch(4));
        Assert.That(board.Visible);
        Host.RunFrames(3);
        Assert.That(board.Visible);
        // Fingers 2, 3 and 4 stay down, so finger 5 is a fourth one again and hides the board.
        Do(Lift(1));
        Do(Touch(5));
        Assert.That(board.Visible, Is.False);
        // Fingers 2 to 5 are down before this frame. With two lifted, finger 6 is only the third;
        // had the lifted ones still counted, it would have been the fifth and shown the board.
        Do(Lift(2), Lift(3), Touch(6));
        Assert.That(board.Visible, Is.False, "Fingers that leave in the same frame don't count.");
    }

    [Test]
    public void A_format_of_its_own_can_show_all_five_facts_of_the_graphics()
    {
        var label = new Stage.UI.Label();
        var display = new TextDiagnosticDisplay { SystemInfoFormat = "{1} MB, shaders {3}, tier {4}", systemInfoText = label };
        Managers.Add(new SessionProvider());
        new SceneObject("Overlay") { display, new SceneObject("System") { label } }.EnterScene();
        Host.RunFrames(1);
        Assert.That(label.Text, Is.EqualTo($"? MB, shaders ?, tier {Host.Screen.Quality}"));
    }

    /// <summary>
    /// Forty frames of 1/30 s last 1.33 s, and the ten after the full second don't change the 30.
    /// One frame of 1.4 s still gives 1, and three of 0.4 s give 2.
    /// </summary>
    [TestCase(1 / 30f, 40, 30)]
    [TestCase(1.4f, 1, 1)]
    [TestCase(0.4f, 3, 2)]
    public void Frames_are_counted_a_second_at_a_time(float frameLength, int frames, int expected)
    {
        var tracker = Managers.Add(new FPSTracker());
        Host.FrameLength = frameLength;
        Host.RunFrames(frames);
        Assert.That(tracker.CurrentFps, Is.EqualTo(expected));
    }

    [Test]
    public void The_figures_come_twice_a_second()
    {
        var board = MakeBoard();
        Do(AltDown, M);
        Host.RunSeconds(2);
        // Two seconds hold four half-second steps, so five figures mean one at either end and
        // three between.
        Assert.That(board.Frames, Has.Count.EqualTo(5));
        Assert.That(board.Frames[^1], Is.EqualTo("30"));
        Assert.That(board.Memory, Is.Positive);
    }

    [TestCase(0, "0")]
    [TestCase(1023, "1023")]
    [TestCase(1024, ">= 1024")]
    public void Large_numbers_are_only_said_to_be_large(int number, string text)
    {
        Assert.That(TextDiagnosticDisplay.FastToString(number), Is.EqualTo(text));
        Assert.That(TextDiagnosticDisplay.FastToString((ulong)number), Is.EqualTo(text));
    }

    private static DeviceEvent Touch(int finger) => new(DeviceAction.FingerPressed) { Device = finger };

    private static DeviceEvent Lift(int finger) => new(DeviceAction.FingerLifted) { Device = finger };

    private Board MakeBoard()
    {
        Managers.Add(new SessionProvider());
        var made = Managers.Add(new Board());
        Host.RunFrames(1);
        return made;
    }

    /// <summary>
    /// Reports the actions together before a single frame runs, so one call means "in the same
    /// frame" and separate calls mean successive frames.
    /// </summary>
    private void Do(params DeviceEvent[] actions)
    {
        foreach (var action in actions)
            Host.Report(action);
        Host.RunFrames(1);
    }

    private sealed class Board : DiagnosticsDisplay
    {
        public List<string> Frames { get; } = [];

        public ulong Memory { get; private set; }

        public override void SetFps(int current, int min, int max) => Frames.Add(TextDiagnosticDisplay.FastToString(current));

        public override void SetMemory(ulong current, ulong min, ulong max, ulong free, ulong profiler) => Memory = current;

        public override void SetPing(double latencyAverage)
        {
        }
    }
}
