/*
 * Checks in which frame waits, delays, progress, warnings and temporary flags begin and end. A
 * second is 30 frames unless a test sets another frame length, and the tests run the host up to an
 * edge and then just past it. The last tests make sure that a flag or a spinner switched on for a
 * command goes off again, however the command ends.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Timing;

public sealed class TimingTests : ClientTest
{
    /// <summary>
    /// The functions get the frame of the start, because the conditions count from there and the
    /// clock may only be read once the test runs. At half speed, 0.5 seconds of game time take 30
    /// frames, and the frame of the command itself makes 31. A wait on the wall clock ignores the
    /// speed, and a negative delay counts as none.
    /// </summary>
    private static readonly TestCaseData[] Waits =
    [
        Case("no time", _ => new zyv.core.commands.Wait(0), 0),
        Case("a second on the wall clock", _ => new zyv.core.commands.Wait(1), 30),
        Case("until, true at once", _ => new Until(() => true), 0),
        Case("until", start => new Until(() => Clock.FrameNumber >= start + 3), 3),
        Case("while, false at once", _ => new While(() => false), 0),
        Case("while", start => new While(() => Clock.FrameNumber < start + 3), 3),
        Case("for a command", _ => new WaitFor(Started(new Ends(0, frames: 3))), 3),
        Case("for one that has ended", _ => new WaitFor(Started(new Ends(0))), 0),
        Case("delay in game time", _ => new Ends(0, frames: 1).DelayFor(0.5f), 31),
        Case("no delay", _ => new Ends(0, frames: 1).DelayFor(-1), 1),
    ];

    [TestCaseSource(nameof(Waits))]
    public void A_wait_takes_exactly_its_frames(Func<int, Command> make, int frames)
    {
        Clock.Scale = 0.5f;
        // Moves the start away from frame 0, so that a wait that counted from 0 would be found
        // out.
        Host.RunFrames(7);
        var command = make(Clock.FrameNumber);
        var began = Clock.FrameNumber;
        CommandUtil.Execute(command);
        // The limit of 100 frames makes a wait that does not end fail the comparison below instead
        // of hanging.
        while (!command.Completed && Clock.FrameNumber < began + 100)
            Host.RunFrames(1);
        Assert.That(Clock.FrameNumber - began, Is.EqualTo(frames));
    }

    /// <summary>
    /// Execute gives the first tick and each of the ten frames one more, which makes eleven. The
    /// first frame still reports 0, so the last tick is 0.9, and 1 is not reported. With no time at
    /// all there is a single 0.
    /// </summary>
    [TestCase(0f, "0")]
    [TestCase(1f, "0 0 0.1 0.2 0.3 0.4 0.5 0.6 0.7 0.8 0.9")]
    public void Progress_begins_at_0_and_lags_a_frame(float seconds, string expected)
    {
        Host.FrameLength = 0.1f;
        var ticks = new List<string>();
        var command = new InverseLerpOverTime(seconds, part => ticks.Add($"{part:0.##}"));
        CommandUtil.Execute(command);
        Host.RunFrames(10);
        Assert.That(command.Completed);
        Assert.That(string.Join(' ', ticks), Is.EqualTo(expected));
    }

    /// <summary>
    /// The limit of one second is 30 frames: 3 frames stay below it, while 99 go far beyond and
    /// still give a single line.
    /// </summary>
    [TestCase(3, "")]
    [TestCase(99, "Warning: slow")]
    public void Who_takes_too_long_is_named_once(int frames, string expected)
    {
        var command = new Ends(0, frames).WarningAfter(1, "slow", asError: false);
        CommandUtil.Execute(command);
        Host.RunFrames(100);
        Assert.That(command.Completed);
        Assert.That(string.Join(", ", Logged), Is.EqualTo(expected));
    }

    [Test]
    public void A_spinner_shows_only_when_it_takes_long()
    {
        var spinner = new SceneObject("Spinner", active: false).EnterScene();
        CommandUtil.Execute(new Ends(0, frames: 40).WithActivatedObject(spinner, after: 1));
        // After 30 frames the second is just over and the spinner still off; it shows one frame
        // later. The last 9 frames bring the sum to the 40 that the command takes, and the spinner
        // goes off with it.
        Host.RunFrames(30);
        Assert.That(spinner.IsActive, Is.False);
        Host.RunFrames(1);
        Assert.That(spinner.IsActive);
        Host.RunFrames(9);
        Assert.That(spinner.IsActive, Is.False);
    }

    [Test]
    public void A_flag_is_held_for_its_least_time_and_the_status_is_kept()
    {
        var animator = Managers.Add(new Animator { Controller = new AnimatorController().Bool("Visible") });
        // The command is done after 30 frames, but the flag is held for 3 seconds, which is 90.
        // The whole therefore completes only between the checks at 89 and 91, and then with the -3
        // of the command.
        var command = new Ends(-3, frames: 30).WithAnimationParameter(animator, "Visible", true, minDuration: 3);
        CommandUtil.Execute(command);
        Host.RunFrames(89);
        Assert.That((animator.GetBool("Visible"), command.Completed), Is.EqualTo((true, false)));
        Host.RunFrames(2);
        Assert.That((animator.GetBool("Visible"), command.Completed, command.Status().Code), Is.EqualTo((false, true, -3)));
    }

    [TestCase("throws")]
    [TestCase("interrupted")]
    [TestCase("stopped")]
    public void Flag_and_spinner_go_off_at_every_kind_of_end(string how)
    {
        var animator = Managers.Add(new Animator { Controller = new AnimatorController().Bool("Visible") });
        var spinner = new SceneObject("Spinner").EnterScene();
        // With a least time of 0 the flag may go off as soon as the command ends, so the check
        // below needs no further frames.
        var command = Failing().WithActivatedObject(spinner).WithAnimationParameter(animator, "Visible", true, 0).WithInterrupt();
        var routine = CommandUtil.Execute(command);
        Host.RunFrames(1);
        Assert.That((animator.GetBool("Visible"), spinner.IsActive), Is.EqualTo((true, true)));

        // Interrupt and Stop have to switch both off within the call. The exception needs one more
        // frame, as the routine has by now reached its second pause.
        if (how == "interrupted")
            command.Interrupt();
        else if (how == "stopped")
            routine.Stop();
        else
            Host.RunFrames(1);
        Assert.That((animator.GetBool("Visible"), spinner.IsActive), Is.EqualTo((false, false)));

        static IEnumerator Failing()
        {
            yield return null;
            yield return null;
            throw new InvalidOperationException("Lost.");
        }
    }

    /// <summary>
    /// Executes the command before the wait for it is made, so that WaitFor is given one that is
    /// running or has already ended.
    /// </summary>
    private static Command Started(Command command)
    {
        CommandUtil.Execute(command);
        return command;
    }

    private static TestCaseData Case(string name, Func<int, Command> make, int frames) =>
        new TestCaseData(make, frames).SetArgDisplayNames(name);
}
