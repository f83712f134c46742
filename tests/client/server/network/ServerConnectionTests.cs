/*
 * Tests ServerConnection.Race, which takes two ways of connecting and begins the second only when
 * the head start has passed without a connection. The fake clock moves only when a test advances
 * it, so the head start costs no real time. Each Try plays one way of connecting and delivers its
 * stream, or fails, when the test says so.
 */
using Microsoft.Extensions.Time.Testing;
using zyv.core.networking;

namespace Tests;

public sealed class ServerConnectionTests
{
    private FakeTimeProvider time = null!;
    private Try first = null!;
    private Try second = null!;

    [SetUp]
    public void Begin() => (time, first, second) = (new(), new(), new());

    [Test]
    public async Task Whoever_connects_in_time_is_tried_once()
    {
        var connection = Race();
        // One millisecond short of the head start, so the second try must not have begun.
        time.Advance(ServerConnection.HeadStart - TimeSpan.FromMilliseconds(1));
        first.ComeAbout();
        Assert.That((await connection, second.HasBegun), Is.EqualTo((first.Connection, false)));
    }

    [Test]
    public async Task If_it_takes_long_the_quicker_of_two_counts_and_the_other_is_closed([Values] bool isSecondQuicker)
    {
        var (quicker, slower) = isSecondQuicker ? (second, first) : (first, second);
        var connection = Race();
        time.Advance(ServerConnection.HeadStart);
        quicker.ComeAbout();
        Assert.That((await connection, quicker.Connection.CanRead), Is.EqualTo((quicker.Connection, true)));
        // Nothing in this test completes the slower try, so its stream can reach the race only
        // through the callback on its token, and must be disposed even then. A MemoryStream shows
        // that by CanRead turning false.
        Arrivals.WaitUntil(() => !slower.Connection.CanRead);
    }

    [Test]
    public async Task A_second_try_that_fails_leaves_the_first_its_time()
    {
        var connection = Race();
        time.Advance(ServerConnection.HeadStart);
        second.Fail();
        first.ComeAbout();
        Assert.That(await connection, Is.SameAs(first.Connection));
    }

    [Test]
    public void Whoever_gives_up_waits_for_neither([Values] bool isSecondTried)
    {
        using var cancelled = new CancellationTokenSource();
        var connection = ServerConnection.Race(Wait, Wait, time, cancelled.Token);
        if (isSecondTried)
            time.Advance(ServerConnection.HeadStart);
        cancelled.Cancel();
        Assert.That(async () => await connection, Throws.InstanceOf<OperationCanceledException>());

        // Ends by cancellation only, so the race has no other way to finish.
        static async Task<Stream> Wait(CancellationToken over)
        {
            await Task.Delay(Timeout.Infinite, over);
            return Stream.Null;
        }
    }

    private Task<Stream> Race() => ServerConnection.Race(first.Begin, second.Begin, time, CancellationToken.None);

    private sealed class Try
    {
        private readonly TaskCompletionSource<Stream> outcome = new();

        public MemoryStream Connection { get; } = new();

        public bool HasBegun { get; private set; }

        public Task<Stream> Begin(CancellationToken over)
        {
            HasBegun = true;
            // Whoever is called off may come about in that very moment.
            over.Register(ComeAbout);
            return outcome.Task;
        }

        /// <summary>
        /// The test and the token's callback may both get here, also after a failure. TrySetResult
        /// ignores the later call where SetResult would throw.
        /// </summary>
        public void ComeAbout() => outcome.TrySetResult(Connection);

        public void Fail() => outcome.SetException(new IOException("No such address"));
    }
}
