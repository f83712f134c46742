/*
 * Covers commands that repeat others. Counters in the factories or conditions show how often a
 * round began, and frames or seconds are advanced by hand so that each count can be tied to a
 * moment.
 */
using Tests.Runtime.Commands.Interrupts;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Decorators;

public sealed class HigherOrderTests : ClientTest
{
    [Test]
    public void Repeating_follows_on_in_the_same_frame_but_never_hangs_it()
    {
        var count = 0;
        // The first two commands last one frame, later ones none. Starting makes count 1, two
        // frames bring it to 3, and from then on each frame adds just one.
        CommandUtil.Execute(HigherOrder.Repeat(() => new Ends(0, frames: count++ < 2 ? 1 : 0)));
        Assert.That(count, Is.EqualTo(1));
        Host.RunFrames(2);
        Assert.That(count, Is.EqualTo(3));
        Host.RunFrames(2);
        Assert.That(count, Is.EqualTo(5));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_yielded_command_that_ends_at_once_is_no_wait(bool isInBetween)
    {
        // Without a pause of its own the loop would run to 100 at once. It gets one round at the
        // start and one per frame, so 3 after two frames.
        var count = 0;
        CommandUtil.Execute(isInBetween
            ? HigherOrder.RepeatWhile(() => new Noop(), _ => ++count < 100, _ => new Noop())
            : HigherOrder.RepeatWhile<Command, object>(() => Steps(new Noop()).AsCommand(), _ => ++count < 100, null));
        Host.RunFrames(2);
        Assert.That(count, Is.EqualTo(3));
    }

    [Test]
    public void Repeating_while_puts_its_pause_only_between_two_commands()
    {
        var count = 0;
        // Codes 1 and 2 continue and 3 stops, which gives two pauses of one second. At 1.9 seconds
        // two commands have begun; at 2 the third ends everything, with no pause after it.
        var repeats = HigherOrder.RepeatWhile(() => new Ends(++count), done => done.Status().Code < 3, done => Wait.Seconds(1));
        CommandUtil.Execute(repeats.Then(() => Happened.Add("over")));
        Host.RunSeconds(1.9f);
        Assert.That((count, TakeHappened()), Is.EqualTo((2, "")));
        Host.RunSeconds(0.1f);
        Assert.That((count, TakeHappened()), Is.EqualTo((3, "over")));
    }

    [Test]
    public void An_interruption_reaches_what_is_being_repeated()
    {
        CommandUtil.Execute(HigherOrder.Repeat(() => new Listens(Happened)).InterruptAfter(0));
        Assert.That(TakeHappened(), Is.EqualTo("interrupted, clean"));
    }
}
