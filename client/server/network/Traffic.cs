using Stage;

namespace zyv.core.networking;

/// <summary>
/// Something that the client has given to the network and not heard of again. The game never asks. A test does, and lets no time
/// pass meanwhile: so no time limit runs out before an answer that is on its way.
/// </summary>
internal sealed class Traffic
{
    private static readonly Lock gate = new();
    private static int host;
    private static int underWay;
    private static int openSockets;

    private readonly int ours = host;
    private int weight;
    private bool isOpenSocket;
    private bool hasEnded;

    static Traffic() => Host.Made += static () =>
    {
        lock (gate)
            (host, underWay, openSockets) = (host + 1, 0, 0);
    };

    private Traffic() => Become(1, isSocket: false);

    /// <summary>
    /// How many requests have no outcome, sockets are opening, and texts haven't left. Whatever was given up counts twice until it
    /// has ended: a server may keep a request waiting, but not the end of one.
    /// </summary>
    public static int UnderWay => Volatile.Read(ref underWay);

    /// <summary>As far as the main thread has heard. They may be silent for as long as they like.</summary>
    public static int OpenSockets => Volatile.Read(ref openSockets);

    /// <summary>Put between the client and each new connection, so that a test sees bytes come and go.</summary>
    public static Func<Stream, Stream>? Tap { get; set; }

    public static Traffic Begin() => new();

    public void BecomeOpenSocket() => Become(0, isSocket: true);

    public void GiveUp() => Become(2, isOpenSocket);

    public void End() => Become(0, isSocket: false, isLast: true);

    /// <summary>
    /// Waits for the clock alone, or until cancelled. It is under way again from that very moment, and not only when somebody gets
    /// to go on.
    /// </summary>
    public async Task Rest(TimeSpan length, TimeProvider time, CancellationToken cancelled)
    {
        var isOver = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        await using var timer = time.CreateTimer(_ => GoOn(), null, length, Timeout.InfiniteTimeSpan);
        await using var cancellation = cancelled.Register(GoOn);
        Become(0, isSocket: false);
        await isOver.Task;

        void GoOn()
        {
            GiveUp();
            isOver.TrySetResult();
        }
    }

    private void Become(int newWeight, bool isSocket, bool isLast = false)
    {
        lock (gate)
        {
            if (hasEnded)
                return;
            // The traffic of a host that has gone concerns nobody.
            if (ours == host)
            {
                underWay += newWeight - weight;
                openSockets += (isSocket ? 1 : 0) - (isOpenSocket ? 1 : 0);
            }
            (weight, isOpenSocket, hasEnded) = (newWeight, isSocket, isLast);
        }
    }
}
