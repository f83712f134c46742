/*
 * Checks that an interruption gets through every listed decorator to the routine inside, and that
 * the routine is told once and cleaned up once. Each case wraps a routine, InterruptAfter(0) cuts
 * it off, and the recorded words are compared. The routines never finish soon enough by
 * themselves, so any other word in the record means that a step ran on.
 */
using System.Collections;
using zyv.core;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Interrupts;

public sealed class InterruptTests : ClientTest
{
    /// <summary>
    /// Each case takes a routine and returns it wrapped. "The second link" and "a series" put it
    /// behind a command that ends first, so the notice must go to the current part.
    /// </summary>
    private static readonly TestCaseData[] Decorators =
    [
        Case("a chain", routine => routine.WithExceptionHandling().ThenMaybe(() => { }).OrElse(() => { })),
        Case("the second link of a chain", routine => new Ends(0).ThenMaybe(routine)),
        Case("validation", routine => routine.Validate(_ => ErrorInfo.NONE)),
        Case("a sequence", routine => routine.Then(() => { })),
        Case("a choice", routine => new Noop().ThenEither(_ => true, routine, new Noop())),
        Case("a series", routine => new ExecuteSerial(new Noop(), routine)),
        Case("repetition", routine => HigherOrder.Repeat(routine.AsCommand)),
        Case("a guard", routine => routine.WithNestedExceptionHandling(_ => { })),
        Case("another interruptable", routine => routine.WithInterrupt().Then(() => { })),
    ];

    [TestCaseSource(nameof(Decorators))]
    public void The_notice_reaches_through_every_decorator_once(Func<IEnumerator, IEnumerator> decorate)
    {
        // Three shapes are tried: a command, an iterator that wraps one, and a bare enumerator
        // that is not a command.
        IEnumerator[] routines = [new Listens(Happened), Steps(new Listens(Happened)), new PlainListener(Happened)];
        foreach (var routine in routines)
        {
            // The routine is decorated anew for each shape, and taking the record empties it for
            // the next.
            CommandUtil.Execute(decorate(routine).InterruptAfter(0));
            Assert.That(TakeHappened(), Is.EqualTo("interrupted, clean"), routine.GetType().Name);
        }
    }

    /// <summary>
    /// The display name replaces the delegate, which would not tell the cases apart in a test
    /// report.
    /// </summary>
    private static TestCaseData Case(string name, Func<IEnumerator, IEnumerator> decorate) => new TestCaseData(decorate).SetArgDisplayNames(name);

    private sealed class PlainListener(List<string> happened) : IEnumerator, IDisposable, IReceivesInterrupt
    {
        private bool isClean;

        public object? Current => null;

        /// <summary>
        /// It never ends, so only the interruption can stop it.
        /// </summary>
        public bool MoveNext() => true;

        public void Reset() => throw new NotSupportedException();

        public void Interrupted() => happened.Add("interrupted");

        public void Dispose()
        {
            // Only the first Dispose is recorded, so decorators may dispose of it more than once.
            if (!isClean)
                happened.Add("clean");
            isClean = true;
        }
    }

    private sealed class Listens(List<string> happened, Action? secondStep = null) : Command, IReceivesInterrupt
    {
        public void Interrupted() => happened.Add("interrupted");

        protected override IEnumerator execute()
        {
            try
            {
                // The interruption is expected here; the words after it must not appear in the
                // record.
                yield return null;
                secondStep?.Invoke();
                happened.Add("step runs out");
                yield return null;
                happened.Add("never");
            }
            finally
            {
                // Disposing an iterator that is paused inside the try runs this block. One that
                // was never started would skip it, and "clean" would be missing.
                happened.Add("clean");
            }
        }
    }
}
