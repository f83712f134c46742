/*
 * Checks both directions between commands and tasks: asynchronous functions that await pauses,
 * routines, commands and loads, and TaskCommand, which waits for a task. The functions run up to
 * their first await when called and go on only as the host runs frames, so the tests alternate
 * between running frames and looking at Happened or the task.
 */
using System.Diagnostics;
using Stage;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Tasks;

public sealed class AwaitTests : ClientTest
{
    [Test]
    public void An_asynchronous_function_awaits_pauses_and_commands_and_gets_their_last_value()
    {
        var function = Run();
        Assert.That(TakeHappened(), Is.EqualTo("begins"));
        // Half a second is 15 frames, so the pause ends exactly with the last of them.
        Host.RunFrames(15);
        Assert.That(TakeHappened(), Is.EqualTo("after the pause"));
        Host.RunFrames(4);
        Assert.That(TakeHappened(), Is.EqualTo("got 2, got nothing"));
        Assert.That(function.IsCompletedSuccessfully);

        async Task Run()
        {
            Happened.Add("begins");
            await Wait.Seconds(0.5f);
            Happened.Add("after the pause");
            // Of several yielded values the last one counts, hence 2. A routine that yields
            // nothing gives null, which becomes "nothing" in the next line.
            Happened.Add($"got {await Steps(1, 2).AsCommand()}");
            Happened.Add($"got {await Steps() ?? "nothing"}");
        }
    }

    [Test]
    public void A_typed_routine_gives_a_typed_value()
    {
        var sum = Sum();
        Host.RunFrames(5);
        Assert.That(sum.Result, Is.EqualTo(5));

        // The 3 is dropped and the last value, 4, is awaited, which makes 5.
        static async Task<int> Sum() => await Numbers() + 1;

        static IEnumerator<int> Numbers()
        {
            yield return 3;
            yield return 4;
        }
    }

    [Test]
    public void An_exception_at_any_depth_is_raised_at_the_await()
    {
        var function = Run();
        Host.RunFrames(2);
        // The task wraps what was raised at the await in an AggregateException, so the message is
        // one level down. Nothing is logged, because the awaiting function receives the exception.
        Assert.That(function.Exception?.InnerException?.Message, Is.EqualTo("Lost."));
        Assert.That(Logged, Is.Empty);

        async Task Run() => await Steps(null, Steps(new AtomicAction(() => throw new InvalidOperationException("Lost."))));
    }

    [Test]
    public void A_load_gives_its_asset()
    {
        Assets.Register("Rules", () => new TextAsset("Rules", "Follow suit."));
        var text = Load();
        Host.RunFrames(2);
        Assert.That(text.Result, Is.EqualTo("Follow suit."));

        static async Task<string?> Load() => (await Assets.LoadInBackground<TextAsset>("Rules"))?.Text;
    }

    [Test]
    public void What_awaits_on_another_thread_goes_on_on_the_main_one()
    {
        var mainThread = Environment.CurrentManagedThreadId;
        // The routine advances only while this thread runs frames, so blocking on the task here
        // would wait in vain. The loop runs frames instead, and its limit of 20 seconds keeps a
        // lost continuation from hanging the test.
        var function = Task.Run(async () =>
        {
            await Steps(null, null);
            return Environment.CurrentManagedThreadId;
        });
        // The other thread may take a while to begin.
        for (var waiting = Stopwatch.StartNew(); !function.IsCompleted && waiting.Elapsed < TimeSpan.FromSeconds(20);)
        {
            Host.RunFrames(1);
            Thread.Sleep(1);
        }
        Assert.That(function.IsCompletedSuccessfully);
        Assert.That(function.Result, Is.EqualTo(mainThread));
    }

    [Test]
    public void Who_registers_after_the_end_is_called_at_once()
    {
        var awaiter = new SimpleTamsaSafeAwaiter<int>();
        awaiter.Complete(5, null);
        // The result is already there, so the callback has to run inside this call, with no frame
        // in between.
        awaiter.OnCompleted(() => Happened.Add($"got {awaiter.GetResult()}"));
        Assert.That(TakeHappened(), Is.EqualTo("got 5"));
    }

    [Test]
    public void A_command_waits_for_a_task()
    {
        var source = new TaskCompletionSource<int>();
        var command = new TaskCommand<int>(source.Task);
        CommandUtil.Execute(command);
        Host.RunFrames(2);
        Assert.That(command.Completed, Is.False);
        // Setting the result does not complete the command by itself. It takes another step, in
        // the next frame, to notice that the task has ended.
        source.SetResult(5);
        Host.RunFrames(1);
        Assert.That((command.Completed, command.Result), Is.EqualTo((true, 5)));
    }

    [Test]
    public void A_task_that_fails_or_is_cancelled_fails_the_command()
    {
        // Both tasks have ended before the first step, so MoveNext raises their end directly. A
        // failure comes wrapped in an AggregateException, a cancellation as its own kind of
        // exception.
        var failed = new TaskCommand<int>(Task.FromException<int>(new InvalidOperationException("Lost.")));
        var cancelled = new TaskCommand<int>(Task.FromCanceled<int>(new CancellationToken(canceled: true)));
        Assert.That(failed.MoveNext, Throws.TypeOf<AggregateException>().With.InnerException.Message.EqualTo("Lost."));
        Assert.That(cancelled.MoveNext, Throws.InstanceOf<OperationCanceledException>());
    }
}
