/*
 * Checks that a QueuedRunner takes new routines from a second thread while it is stepping one, but
 * makes that thread's own RunAll wait until the first is through.
 */
using System.Collections;
using Vesk;

namespace Tests.Running;

public class QueuedRunnerTests
{
    [Test]
    public void A_second_thread_may_add_routines_at_any_time_but_waits_its_turn_to_step_them()
    {
        var runner = new QueuedRunner();
        var steps = new List<string>();
        Thread second = null!;
        runner.Execute(Routine(() =>
        {
            second = Beside.UntilItWaits(() =>
            {
                runner.Execute(Routine(() => steps.Add("second")));
                steps.Add("added");
                runner.RunAll();
            });
            steps.Add("first");
        }));

        runner.RunAll();
        second.Join();

        // Were the second RunAll not held back, "second" would come before "first".
        Assert.That(steps, Is.EqualTo(["added", "first", "second"]));
    }

    private static IEnumerator Routine(System.Action step)
    {
        step();
        yield break;
    }
}
