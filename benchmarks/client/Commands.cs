/*
 * Measures the client's command executor and queue on a host without a window, always by the cost
 * of one whole frame. The empty frame comes first as the base line, then the queue, then the
 * waiting commands. That order matters, because the waiting commands never end and would burden
 * whatever is measured after them.
 */
using Stage;
using Stage.Drawing;
using zyv.core;
using zyv.core.commands;

namespace Benchmarks;

/// <summary>
/// A busy client: 1,000 commands that wait, each behind two others that watch over it, and a queue of 10,000 that never do.
/// </summary>
public sealed class Commands : IBenchmark
{
    private const int Waiting = 1000;
    private const int Queued = 10_000;

    public string Name => "commands";
    public string Summary => "one frame with 1,000 waiting commands, and one that runs a queue of 10,000";

    public void Run()
    {
        using var host = new HeadlessHost();
        new SceneObject("Managers", Finder.TAG) { new CommandExecutor(), new CommandQueue() }.EnterScene();

        var frame = Measurement.Of(operations: 1, () => host.RunFrames(1));
        var queue = Measurement.Of(operations: 1, () =>
        {
            // Its condition is false for the rest of this frame, so it holds up the commands
            // behind it until RunFrames moves the clock on.
            CommandUtil.Enqueue(new Until(NextFrame()));
            for (var i = 0; i < Queued; i++)
                CommandUtil.Enqueue(new Noop());
            host.RunFrames(1);
        });

        for (var i = 0; i < Waiting; i++)
            CommandUtil.Execute(new While(static () => true).WithExceptionHandling().WithInterrupt());
        var waiting = Measurement.Of(operations: 1, () => host.RunFrames(1));

        Console.WriteLine($"empty frame {frame}; making and running the queue {queue}; waiting commands {waiting}");
    }

    /// <summary>
    /// The number is read when the condition is made, not when it is asked: made in frame 7, it is
    /// false in frame 7 and true from frame 8.
    /// </summary>
    private static Func<bool> NextFrame()
    {
        var now = Clock.FrameNumber;
        return () => Clock.FrameNumber > now;
    }
}
