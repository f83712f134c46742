/*
 * Measures frames in which sixty cards fly from one pile to another. LayTable builds the scene,
 * then each round moves the cards in the data, starts one group command and times take-off, flight
 * and landing apart, before the piles change roles. Checks between the timed parts make sure that
 * the cards really flew and landed. Last come the frames at rest, and the printed medians leave
 * out the first half of the rounds.
 */
using System.Diagnostics;
using System.Globalization;
using marro;
using ravirorade.match.layouts;
using Stage;
using Stage.Drawing;
using Tests;
using Tricks.Motion;
using Tricks.Table;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.data;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>Sixty cards of the game fly to and fro between two piles that are turned against each other. Nothing is painted.</summary>
public sealed class Flights : IBenchmark
{
    private const int Cards = 60;
    /// <summary>
    /// The second half, rounds 150 to 299, gives the medians; the first serves as warm-up.
    /// </summary>
    private const int Rounds = 300;
    /// <summary>
    /// A flight takes 1 second, or 60 frames of 1/60 s. After 57 the cards must still be in the
    /// air, and the three frames of the landing bring them down. A change to the path's length or
    /// to FrameLength has to be matched here.
    /// </summary>
    private const int FramesAloft = 57;
    private const int FramesAtRest = 100;

    public string Name => "flights";
    public string Summary => "one frame with sixty cards in flight, without painting";

    public void Run()
    {
        using var host = new HeadlessHost { FrameLength = 1 / 60f };
        var (from, to) = LayTable();
        host.RunFrames(2);

        List<(Cost TakeOff, Cost Aloft, Cost Landing)> rounds = [];
        // The piles swap after each round, so the cards fly back in the next and no new ones are
        // needed.
        for (var round = 0; round < Rounds; round++, (from, to) = (to, from))
        {
            // Moving the cards in the data happens outside the measurement; the take-off covers
            // only starting the command and the frame that follows.
            var group = MoveAll(from, to);
            var takeOff = Measure(1, () =>
            {
                CommandUtil.Execute(group);
                host.RunFrames();
            });
            var aloft = Measure(FramesAloft, () => host.RunFrames(FramesAloft));
            Check(Scenes.FindAll<PathAnimator>().Count == Cards, "not all cards were in the air");
            // Three frames, but divided by 1: this is the cost of the whole landing, not of one
            // frame.
            var landing = Measure(1, () => host.RunFrames(3));
            Check(group.Completed && to.views.Count == Cards && Scenes.FindAll<PathAnimator>().Count == 0, "not all cards have landed");
            rounds.Add((takeOff, aloft, landing));
        }

        // Both calls clear away what the flights have left, so that the check below answers for
        // the frames at rest alone.
        host.TakePicture();
        host.TakeWishToDraw();
        var rest = Measure(FramesAtRest, () => host.RunFrames(FramesAtRest));
        Check(rest.Bytes == 0 && !host.TakeWishToDraw(), "the table at rest allocates or asks for a picture");
        Check(host.Logged.Count == 0, $"something was logged: {host.Logged.FirstOrDefault()}");

        // The runtime compiles busy code anew during the first rounds.
        var warm = rounds[(Rounds / 2)..];
        // One allocating flight among the warm ones is enough to fail; a median would hide it.
        Check(warm.TrueForAll(round => round.Aloft.Bytes == 0), "a frame in flight allocates");
        Console.WriteLine($"at rest: {rest}");
        Console.WriteLine($"all take off: {Median(warm.Select(round => round.TakeOff))}; the first time {rounds[0].TakeOff}");
        Console.WriteLine($"all land: {Median(warm.Select(round => round.Landing))}");
        Console.WriteLine($"{Median(warm.Select(round => round.Aloft))} for a frame with {Cards} cards in flight; in the first flight {rounds[0].Aloft}");
    }

    /// <summary>
    /// The order counts: the managers enter the scene first, then the data is filled, then the
    /// piles are made, and only then does the view manager go through what is there.
    /// </summary>
    private static (ContainerView Full, ContainerView Empty) LayTable()
    {
        var paths = new OnePath(new SceneObject("Path").Add(new CardPath(seconds: 1, bow: 0.08f, easing: Timing.CardFlies.Easing)));
        var views = new PlainViewManager { defaultUnit = CardLook.Build().Add<UnitView>(), pathGroup = paths };
        var mirror = new EntitiesProvider();
        new SceneObject("Match", Finder.TAG) { new CommandExecutor(), new UpdateManager(), new PoolManager(), mirror, paths, views }.EnterScene();
        TableCamera.Build().EnterScene();

        // The text reads "Near: 0 1 2 … 59" and "Far:", so all cards begin in the near pile, which
        // is returned as the full one.
        mirror.Initialize(new PlainEntities($"Near: {string.Join(' ', Enumerable.Range(0, Cards))}", "Far:"));
        var piles = (Pile("Near", y: -250, roll: 5, scale: 1), Pile("Far", y: 250, roll: -10, scale: 0.7f));
        views.OnDeserialize();
        return piles;
    }

    /// <summary>
    /// The piles differ in roll by 15 degrees and in scale by 1 to 0.7, so a flight has to change a
    /// card's rotation and size as well as its place.
    /// </summary>
    private static FanView Pile(string name, float y, float roll, float scale) => new SceneObject(name)
    {
        new Transform { LocalPosition = new Vector3(0, y, 0), LocalEuler = new Vector3(0, 0, roll), LocalScale = Vector3.One * scale },
        new PlaymatPileDataProvider { pileName = name },
    }.EnterScene().Add(new FanView { register = true, unitSpacing = 18, maxArea = 1100, positionRadius = 3900, rotationSpacing = 0 });

    /// <summary>
    /// Moves each card to the other pile in the data and notes it in one group command, which the
    /// caller has yet to execute.
    /// </summary>
    private static ObelGroupCommand MoveAll(ContainerView from, ContainerView to)
    {
        var group = new ObelGroupCommand("Deal", from, to, from.EntityId(), to.EntityId());
        // ToList takes a copy, since the cards leave this collection while the loop runs.
        foreach (var card in from.data!.Children.ToList())
        {
            to.data!.AddChild(card, 0);
            group.AddToCommand(card.EntityID, 0);
        }
        return group;
    }

    /// <summary>
    /// Times a single run, unlike Measurement.Of, because a flight can't be repeated without moving
    /// the cards first. Time and memory are divided by the frames: 5.7 ms for 57 frames is 0.1 ms.
    /// </summary>
    private static Cost Measure(int frames, Action work)
    {
        var (started, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        work();
        return new Cost(Stopwatch.GetElapsedTime(started).TotalMilliseconds / frames, (GC.GetAllocatedBytesForCurrentThread() - allocated) / (double)frames);
    }

    /// <summary>
    /// The median goes by time, and its bytes are those of the same round. Of 150 costs it takes
    /// the one at index 75, the upper of the two in the middle. An empty sequence would throw.
    /// </summary>
    private static Cost Median(IEnumerable<Cost> costs)
    {
        var sorted = costs.OrderBy(cost => cost.Milliseconds).ToList();
        return sorted[sorted.Count / 2];
    }

    private readonly record struct Cost(double Milliseconds, double Bytes)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Milliseconds:0.000} ms, {Bytes:0.#} bytes");
    }

    private sealed class OnePath(CardPath path) : PathProvider
    {
        public override void Init() { }

        /// <summary>
        /// Without stagger all cards leave at once, which the count of cards in the air relies on.
        /// </summary>
        public override void AddPathToContext(MoveContext context) => context.SetPath(path, stagger: 0);
    }

    private sealed class PlainViewManager : ViewManager
    {
        protected override void init() { }
    }
}
