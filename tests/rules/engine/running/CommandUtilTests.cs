/*
 * Checks the rhythm in which CommandUtil steps an IEnumerator routine, on a clock that the test
 * moves by hand, and where an exception from a routine ends up. Paused is static, so the teardown
 * resets it even after a failed test.
 */
using System.Collections;
using Tests.Timers;
using Utils.commands;

namespace Tests.Running;

public class CommandUtilTests
{
    private int steps;

    [TearDown]
    public void GoOn() => CommandUtil.Paused = false;

    private IEnumerator Count(int yields)
    {
        for (steps = 1; steps <= yields; steps++)
            yield return null;
    }

    [Test]
    public void A_routine_steps_at_once_then_every_10_ms_and_not_while_paused()
    {
        using var loop = new MainLoop();
        var routine = CommandUtil.RunRoutine(Count(3), loop.Clock);

        Assert.That(new[] { After(0), After(9), After(1) }, Is.EqualTo([1, 1, 2]));
        CommandUtil.Paused = true;
        Assert.That(new[] { After(10), After(100) }, Is.All.EqualTo(2));
        CommandUtil.Paused = false;
        // Lifting the pause brings no step at once: after 99 ms it is still 2, the 100th ms gives
        // 3, then 10 ms give 4, where 4 <= 3 fails and the routine ends.
        Assert.That(new[] { After(99), After(1), After(10) }, Is.EqualTo([2, 3, 4]));
        Assert.That(routine.IsCompletedSuccessfully);

        int After(int milliseconds)
        {
            loop.Advance(TimeSpan.FromMilliseconds(milliseconds));
            return steps;
        }
    }

    [Test]
    public void An_error_reaches_whoever_awaits_the_routine_or_else_the_log()
    {
        LoggedErrors.Take();

        Assert.That(CommandUtil.RunRoutine(Broken()).Exception?.InnerException, Is.TypeOf<DivideByZeroException>());
        CommandUtil.Execute(Broken());

        Assert.That(LoggedErrors.Take().Single(), Does.Contain(nameof(DivideByZeroException)));

        // Select is lazy, so the division throws at the first step and not while the routine is
        // made.
        static IEnumerator Broken() => new[] { 0 }.Select(zero => 1 / zero).GetEnumerator();
    }
}
