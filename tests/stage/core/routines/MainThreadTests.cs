/*
 * Checks that work queued on the main thread's synchronization context runs when Host.RunFrames is
 * called, and that a frame takes only what was queued before it.
 */
namespace Tests.Hosts;

public sealed class MainThreadTests : StageTest
{
    [Test]
    public void Awaits_come_back_once_a_frame_also_when_they_queue_themselves_again()
    {
        var rounds = 0;
        _ = YieldAgainAndAgain();
        Host.RunFrames(3);
        Assert.That(rounds, Is.EqualTo(3));

        async Task YieldAgainAndAgain()
        {
            while (rounds < 100)
            {
                // The next Yield is queued during a frame and has to wait for the following one;
                // otherwise the first frame would run all 100 rounds.
                await Task.Yield();
                rounds++;
            }
        }
    }

    [Test]
    public void Work_from_other_threads_runs_on_the_main_thread()
    {
        var main = SynchronizationContext.Current!;
        var thread = 0;
        Task.Run(() => main.Post(_ => thread = Environment.CurrentManagedThreadId, null)).Wait();
        // Managed thread ids are never zero, so zero means the posted work hasn't run yet.
        Assert.That(thread, Is.Zero);
        Host.RunFrames(1);
        Assert.That(thread, Is.EqualTo(Environment.CurrentManagedThreadId));
    }
}
