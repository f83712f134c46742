using marro;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.commands;

namespace Tests;

/// <summary>A table on which every flight is straight, even, and takes a second. Piles make room without holding a move up.</summary>
public abstract class FlightTest : TableTest
{
    protected const int FramesOfAFlight = 30;

    /// <summary>More than a flight across the table covers in two steps, less than a row shifts for one card.</summary>
    private const float LongestStep = 40;

    protected Route Flights { get; private set; } = null!;

    /// <summary>For the cards that make room.</summary>
    protected Route SecondaryMoves { get; private set; } = null!;

    protected static List<PathAnimator> PathCopies => [.. Scenes.FindAll<PathAnimator>()];

    protected IEnumerable<string> Errors => Host.Logged.Where(entry => entry.Type is LogType.Error or LogType.Exception).Select(entry => entry.ToString());

    [SetUp]
    public void MakePaths()
    {
        Flights = new Route { Path = Straight(unblockAt: 0.5f) };
        SecondaryMoves = new Route { Path = Straight(unblockAt: 0) };
        UsePaths(new Routes(this));
    }

    protected static CardPath Straight(float unblockAt, float seconds = 1) =>
        new SceneObject("Straight").Add(new CardPath(seconds, unblockAt: unblockAt, easing: Easing.Linear));

    /// <summary>Moves cards such as "a0 b2", each to that slot, in the mirror, and gives the command that is to show it.</summary>
    protected ObelGroupCommand Group(string from, string to, string cardsAndSlots)
    {
        var (start, dest) = (Mirror[from].EntityID, Mirror[to].EntityID);
        var group = new ObelGroupCommand("Play", Views.TryContainerViewFor(start), Views.TryContainerViewFor(dest), start, dest);
        foreach (var (card, slot) in MoveInMirror(to, cardsAndSlots))
            group.AddToCommand(Mirror[card].EntityID, slot);
        return group;
    }

    protected List<(string Card, int Slot)> MoveInMirror(string to, string cardsAndSlots)
    {
        List<(string Card, int Slot)> moves = [.. cardsAndSlots.Split(' ').Select(move => (move[..1], int.Parse(move[1..])))];
        foreach (var (card, slot) in moves)
        {
            // By way of the playmat, so that the slot doesn't count the card itself.
            Mirror.Playmat!.AddChild(Mirror[card]);
            Mirror[to].AddChild(Mirror[card], slot);
        }
        return moves;
    }

    /// <summary>Puts a new card at the end of a pile of the mirror.</summary>
    protected zyv.core.match.EntityComponent AddToMirror(string card, string pile)
    {
        var entity = Mirror.Add(new(), null, Mirror[pile].EntityID);
        return Mirror.Introduce(entity.EntityID, card, new());
    }

    protected static T Start<T>(T command) where T : Command
    {
        CommandUtil.Execute(command);
        return command;
    }

    /// <summary>Does something and runs frames, and fails if a card that is seen makes a jump meanwhile.</summary>
    protected void RunSmoothly(int frames, Action? first = null)
    {
        var before = PlacesOfCards();
        first?.Invoke();
        for (var frame = 0; frame < frames; frame++)
        {
            Host.RunFrames();
            var after = PlacesOfCards();
            foreach (var (card, place) in after.Where(pair => before.ContainsKey(pair.Key)))
                Assert.That(Vector3.Distance(before[card], place), Is.LessThan(LongestStep), $"{card.data?.EntityName} jumps in frame {frame}");
            before = after;
        }
    }

    /// <summary>The piles hold what the mirror says, every card lies in its place, and nothing of a flight is left.</summary>
    protected void AssertAtRest(int expectedErrors = 0)
    {
        Assert.That(Errors.ToList(), Has.Count.EqualTo(expectedErrors));
        Assert.That(Shown, Is.EqualTo(Mirror.ToString()));
        Assert.That(PathCopies, Is.Empty);

        var piles = Mirror.Playmat!.Children.Select(pile => Pile(pile.EntityName!)).ToList();
        var cards = piles.SelectMany(pile => pile.views).ToList();
        Assert.That(RequestsOut, Is.EqualTo(2 * cards.Count));
        Assert.That(Scenes.FindAll<UnitView>(), Is.SubsetOf(cards));

        var poses = cards.ConvertAll(card => new GlobalTransform(card.t));
        piles.ForEach(pile => pile.LayoutViews());
        Host.RunFrames();
        foreach (var (card, pose) in cards.Zip(poses))
            Assert.That(pose, Close.To(new GlobalTransform(card.t)), card.data!.EntityName);
    }

    private static Dictionary<UnitView, Vector3> PlacesOfCards() => Scenes.FindAll<UnitView>().ToDictionary(card => card, card => card.t.Position);

    /// <summary>What cards fly along, if anything, and how many seconds lie between the starts of two.</summary>
    protected sealed class Route
    {
        public PathAnimator? Path { get; set; }

        public float Stagger { get; set; }
    }

    private sealed class Routes(FlightTest test) : PathProvider
    {
        public override void Init() { }

        public override void AddPathToContext(MoveContext context)
        {
            var route = context.sequenceName == marro.SecondaryMoves.SequenceName ? test.SecondaryMoves : test.Flights;
            context.SetPath(route.Path, route.Stagger);
        }
    }
}
