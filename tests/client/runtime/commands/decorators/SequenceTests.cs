/*
 * Checks commands that follow one another whatever the status of the first. A static table pairs
 * each way to hang on a follow-up with the text it must leave in Happened, and one test runs them
 * all after a failing command that takes a frame. The other tests cover logging at the end and
 * stopping a sequence halfway.
 */
using System.Collections;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Decorators;

public sealed class SequenceTests : ClientTest
{
    /// <summary>
    /// The texts hold only what happens in the frame in which the first command ends. Side by side
    /// therefore gives "a, b", as the c comes after a null, one frame later. The plain lambdas and
    /// the pairs of routine and function are there to pick different overloads: a routine that was
    /// made but not run would leave an empty text.
    /// </summary>
    private static readonly TestCaseData[] Sequences =
    [
        Case("routine", (first, test) => first.Then(test.Steps("then")), "then"),
        Case("no routine", (first, test) => first.Then((IEnumerator?)null), ""),
        Case("function", (first, test) => first.Then(() => test.Note("then")), "then"),
        Case("function of the command", (first, test) => first.Then(done => test.Note($"then {done.Completed}")), "then True"),
        Case("made routine", (first, test) => first.Then(done => test.Steps($"then {done.Completed}")), "then True"),
        Case("if so, made routine", (first, test) => first.Then(done => done.Completed, done => test.Steps("then")), "then"),
        Case("if so, routine", (first, test) => first.Then(done => done.Completed, test.Steps("then")), "then"),
        Case("if so, function", (first, test) => first.Then(done => done.Completed, () => test.Note("then")), "then"),
        Case("if not", (first, test) => first.Then(done => !done.Completed, done => test.Note("never")), ""),
        Case("either routine", (first, test) => first.ThenEither(done => done.Completed, test.Steps("yes"), test.Steps("no")), "yes"),
        Case("either made routine", (first, test) => first.ThenEither(done => !done.Completed, _ => test.Steps("yes"), _ => test.Steps("no")), "no"),
        Case("either function", (first, test) => first.ThenEither(done => done.Completed, () => test.Note("yes"), () => test.Note("no")), "yes"),
        Case("plain lambda", (first, test) => first.Then(() => test.Steps("then")), "then"),
        Case("if so, plain lambda", (first, test) => first.Then(done => done.Completed, () => test.Steps("then")), "then"),
        Case("either plain lambda", (first, test) => first.ThenEither(_ => true, () => test.Steps("yes"), () => test.Steps("no")), "yes"),
        Case("routine or function", (first, test) => first.ThenEither(_ => true, () => test.Steps("yes"), () => test.Note("no")), "yes"),
        Case("function or routine", (first, test) => first.ThenEither(_ => false, () => test.Note("yes"), () => test.Steps("no")), "no"),
        Case("made routine or function", (first, test) => first.ThenEither(_ => true, _ => test.Steps("yes"), _ => test.Note("no")), "yes"),
        Case("function or made routine", (first, test) => first.ThenEither(_ => false, _ => test.Note("yes"), _ => test.Steps("no")), "no"),
        Case("side by side", (first, test) => first.ThenParallel(test.Steps("a", null, "c").AsCommand(), test.Steps("b").AsCommand()), "a, b"),
        Case("side by side with nothing", (first, test) => first.ThenParallel().Then(test.Steps("then")), "then"),
    ];

    [TestCaseSource(nameof(Sequences))]
    public void What_follows_begins_in_the_frame_in_which_the_first_ends_however_it_ends(
        Func<Ends, SequenceTests, IEnumerator> sequence, string happened)
    {
        // Status -3 is a failure, and what follows has to run all the same.
        CommandUtil.Execute(sequence(new Ends(-3, frames: 1), this));
        Assert.That(Happened, Is.Empty);
        // This one frame both ends the first command and has to start what follows. A follow-up
        // that began a frame later would leave the text empty.
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo(happened));
    }

    [Test]
    public void Logging_afterwards_keeps_the_status_and_costs_nothing_when_it_is_off()
    {
        var command = new Ends(-3);
        // With logging off the same command comes back, so no wrapper is added.
        Assert.That(command.ThenLog("over", false), Is.SameAs(command));

        // The line is written although the command ends with -3, and that status is handed on.
        var logged = command.ThenMaybeLog("over", true);
        CommandUtil.Execute(logged);
        Assert.That(logged.Status().Code, Is.EqualTo(-3));
        Assert.That(Logged, Is.EqualTo(new[] { "Log: over" }));
    }

    [Test]
    public void A_sequence_that_is_stopped_cleans_up_the_part_it_is_in()
    {
        // The condition holds forever, so the sequence is still in its first part when it is
        // stopped, and only the stop can have completed that part.
        var first = new While(() => true);
        CommandUtil.Execute(first.Then(Steps("never"))).Stop();
        Assert.That(first.Completed);
        Assert.That(Happened, Is.Empty);
    }

    private void Note(string text) => Happened.Add(text);

    private static TestCaseData Case(string name, Func<Ends, SequenceTests, IEnumerator> sequence, string happened) =>
        new TestCaseData(sequence, happened).SetArgDisplayNames(name);
}
