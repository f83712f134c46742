/*
 * Checks what Interrupt, a time limit and an interrupting condition do to a running command and to
 * what is nested in it. A running routine that implements IReceivesInterrupt is to be told once
 * and then cleaned up, and the command around it completes with the code for an interruption.
 * Listens and PlainListener write both events into Happened, so their order can be read from the
 * text. The tests that count frames share AssertEnds.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Interrupts;

public sealed class InterruptTests : ClientTest
{
    /// <summary>
    /// Each function has to reach the routine in the first step, because the interruption after 0
    /// seconds would otherwise come before the routine had begun. What is put in front of it, such
    /// as Noop or Ends(0), therefore takes no frame.
    /// </summary>
    private static readonly TestCaseData[] Decorators =
    [
        Case("a chain", routine => routine.WithExceptionHandling().ThenMaybe(() => { }).OrElse(() => { })),
        Case("the second link of a chain", routine => new Ends(0).ThenMaybe(routine)),
        Case("validation", routine => routine.Validate(_ => ErrorInfo.NONE)),
        Case("a sequence", routine => routine.Then(() => { })),
        Case("a choice", routine => new Noop().ThenEither(_ => true, routine, new Noop())),
        Case("a series", routine => new ExecuteSerial(new Noop(), routine)),
        Case("a guard", routine => routine.WithNestedExceptionHandling(_ => { })),
        Case("another interruptable", routine => routine.WithInterrupt().Then(() => { })),
    ];

    [TestCase(false)]
    [TestCase(true)]
    public void An_interrupted_routine_is_told_once_and_cleans_up(bool nested)
    {
        IEnumerator routine = new Listens(Happened);
        var command = (nested ? Steps(routine) : routine).WithInterrupt();
        CommandUtil.Execute(command.Then(Steps("caller goes on")));
        command.Interrupt();
        // The second call must add nothing: one notice and one cleanup are expected in all.
        command.Interrupt();
        Assert.That(TakeHappened(), Is.EqualTo("interrupted, clean"));
        Assert.That((command.Completed, command.Status()), Is.EqualTo((true, (ErrorInfo)CoreErrors.GENERIC_INTERRUPTION)));

        // The caller is not resumed inside Interrupt, but only by a later frame.
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("caller goes on"));
    }

    [TestCaseSource(nameof(Decorators))]
    public void The_notice_reaches_through_every_decorator_once(Func<IEnumerator, IEnumerator> decorate)
    {
        // A command, the same command one level down in a routine, and a bare enumerator.
        // TakeHappened empties the list between them, so each is judged by its own text.
        IEnumerator[] routines = [new Listens(Happened), Steps(new Listens(Happened)), new PlainListener(Happened)];
        foreach (var routine in routines)
        {
            CommandUtil.Execute(decorate(routine).InterruptAfter(0));
            Assert.That(TakeHappened(), Is.EqualTo("interrupted, clean"), routine.GetType().Name);
        }
    }

    [Test]
    public void One_that_has_ended_or_is_merely_stopped_is_told_nothing()
    {
        // A stop is no interruption: the finally block runs, but no notice is given.
        CommandUtil.Execute(new Listens(Happened).WithExceptionHandling().WithInterrupt()).Stop();
        Assert.That(TakeHappened(), Is.EqualTo("clean"));

        // After three frames the listener, which lasts two, is over and the sequence hangs in
        // Until, so the notice finds no listener that is still running.
        var later = new Listens(Happened).Then(new Until(() => false)).WithInterrupt();
        CommandUtil.Execute(later);
        Host.RunFrames(3);
        Happened.Clear();
        later.Interrupt();
        Assert.That(Happened, Is.Empty);
    }

    /// <summary>
    /// When the routine is wrapped directly, the notice arrives inside its own call to Interrupt.
    /// With WithExceptionHandling in between, it arrives only after the step. The cleanup comes
    /// last in both cases, since it has to wait until the running step has reached its yield.
    /// </summary>
    [TestCase(false, "interrupted, step runs out, clean")]
    [TestCase(true, "step runs out, interrupted, clean")]
    public void A_routine_that_interrupts_itself_cleans_up_after_its_step(bool isDecorated, string happened)
    {
        // Declared ahead because the lambda refers to the command that wraps its own routine. The
        // lambda runs in the second step, by which time the variable is set.
        InterruptableCommand? command = null;
        IEnumerator routine = new Listens(Happened, () => command!.Interrupt());
        command = (isDecorated ? routine.WithExceptionHandling() : routine).WithInterrupt();
        CommandUtil.Execute(command);
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo(happened));
    }

    [Test]
    public void What_was_timed_out_is_no_success_although_it_never_said_so()
    {
        // None of these names an interruption as its outcome: the validator even says NONE, and
        // GivesUp marks itself completed when told. The code has to be set for them.
        IFailable[] commands =
        [
            new Ends(0, frames: 5), new zyv.core.commands.Wait(5), new Until(() => false).Validate(_ => ErrorInfo.NONE), new GivesUp(),
        ];
        foreach (var command in commands)
        {
            CommandUtil.Execute(command.InterruptAfter(0));
            Assert.That((command.Completed, command.Status().Code), Is.EqualTo((true, CoreErrors.GENERIC_INTERRUPTION)), $"{command}");
        }
    }

    [Test]
    public void After_an_interruption_from_deep_within_nothing_goes_on()
    {
        InterruptableCommand? command = null;
        // The interrupt comes while Execute is still in the first step, from a routine that the
        // outer one yielded. The outer one must then not go on to its next text.
        command = Steps(new AtomicAction(() => command!.Interrupt()), "never").WithInterrupt();
        CommandUtil.Execute(command);
        Assert.That((TakeHappened(), command.Status().Code), Is.EqualTo(("", CoreErrors.GENERIC_INTERRUPTION)));
    }

    [Test]
    public void A_chain_that_was_stopped_halfway_is_no_success()
    {
        var chain = new Ends(0, frames: 5).ThenMaybe(() => Happened.Add("never"));
        var command = chain.WithInterrupt();
        CommandUtil.Execute(command);
        command.Interrupt();
        // The chain itself is asked, not the wrapper around it, so the interruption must have
        // reached its own status too.
        Assert.That((chain.Completed, chain.Status().Code), Is.EqualTo((true, CoreErrors.GENERIC_INTERRUPTION)));
    }

    [Test]
    public void After_the_end_there_is_nothing_to_interrupt()
    {
        // Needs no frame, so it is over before Interrupt is called and keeps its own code.
        var command = new Ends(900951).WithInterrupt();
        CommandUtil.Execute(command);
        command.Interrupt();
        Assert.That((command.Interrupted, command.Status().Code), Is.EqualTo((false, 900951)));
    }

    [Test]
    public void An_exception_in_what_it_yields_is_no_success()
    {
        // Ten seconds lie far beyond the three frames run, so the code can only come from the
        // exception.
        var command = Steps(null, new AtomicAction(() => throw new InvalidOperationException("Lost."))).InterruptAfter(10);
        CommandUtil.Execute(command);
        Host.RunFrames(3);
        Assert.That((command.Completed, command.Status().Code), Is.EqualTo((true, CoreErrors.UNEXPECTED_EXCEPTION)));
    }

    /// <summary>
    /// With 0 seconds a command that needs 3 frames ends at once with -2, but one that needs none
    /// still gets to end with its own 900951. One second is 30 frames.
    /// </summary>
    [TestCase(0f, 3, 0, -2)]
    [TestCase(0f, 0, 0, 900951)]
    [TestCase(1f, 99, 30, -2)]
    [TestCase(1f, 3, 3, 900951)]
    public void Time_runs_out_on_the_wall_clock(float seconds, int framesNeeded, int framesUntilEnd, int code)
    {
        // Game time stands still, so a limit measured in it would not run out.
        Clock.Scale = 0;
        Host.RunFrames(7);
        AssertEnds(new Ends(900951, framesNeeded).InterruptAfter(seconds), framesUntilEnd, code);
    }

    /// <summary>
    /// In the first case the condition holds from the start, yet the command lasts one frame,
    /// because the condition takes no effect in the step that starts it. A command that needs no
    /// frame is over before that.
    /// </summary>
    [TestCase(0, 99, 1, -2)]
    [TestCase(0, 0, 0, 900951)]
    [TestCase(5, 99, 5, -2)]
    [TestCase(5, 3, 3, 900951)]
    public void A_condition_interrupts_from_the_next_frame_on(int frameOfCondition, int framesNeeded, int framesUntilEnd, int code) =>
        AssertEnds(
            new Ends(900951, framesNeeded).WithInterruptOnAction(() => Clock.FrameNumber >= frameOfCondition), framesUntilEnd, code);

    private void AssertEnds(IFailable command, int frames, int code)
    {
        CommandUtil.Execute(command);
        // Looking before each frame catches an end that comes too early as well as one that comes
        // too late.
        for (var frame = 0; frame < frames; frame++)
        {
            Assert.That(command.Completed, Is.False, $"in frame {frame}");
            Host.RunFrames(1);
        }
        Assert.That((command.Completed, command.Status().Code), Is.EqualTo((true, code)));
    }

    private static TestCaseData Case(string name, Func<IEnumerator, IEnumerator> decorate) => new TestCaseData(decorate).SetArgDisplayNames(name);

    private sealed class GivesUp : FailableCommand, IReceivesInterrupt
    {
        public void Interrupted() => MarkCompleted();

        protected override IEnumerator execute() => new Until(() => false);
    }

    /// <summary>
    /// Goes on until it is disposed, and shows that notice and cleanup do not depend on the Command
    /// class.
    /// </summary>
    private sealed class PlainListener(List<string> happened) : IEnumerator, IDisposable, IReceivesInterrupt
    {
        private bool isClean;

        public object? Current => null;

        public bool MoveNext() => true;

        public void Reset() => throw new NotSupportedException();

        public void Interrupted() => happened.Add("interrupted");

        public void Dispose()
        {
            // Only the first Dispose is written down, so repeated calls do no harm. The notice has
            // no such guard, and a second one would show in the text.
            if (!isClean)
                happened.Add("clean");
            isClean = true;
        }
    }
}
