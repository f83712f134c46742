using marro;
using Stage;
using Stage.Drawing;
using Tricks.Table;
using tricks.vesk;
using zyv.core.commands;

namespace Tests;

/// <summary>Films the table in slow motion, and leaves rows of pictures in artifacts/pictures.</summary>
[Category("Long")]
public class SmoothFlightsTests : PlainTableTest
{
    /// <summary>At this pace the quickest card covers less than <see cref="LongestStep"/> in a frame.</summary>
    private const float FrameLength = 1 / 2000f;

    /// <summary>In pixels of the design. A hand shifts by three times as much for one card.</summary>
    private const float LongestStep = 10;

    private const int FramesPerWindow = 170;
    private const int CardsOfADeal = 27;

    private static readonly (int Width, int Height)[] Windows = [(1700, 700), (1024, 900), (1280, 800)];

    public enum Scene { Deal, Trick, SortedHand }

    [Test]
    public void No_card_jumps([Values] Scene scene, [Values] bool windowChanges)
    {
        Lay(scene == Scene.SortedHand ? MatchKind.ChangingHand : MatchKind.AgainstTheComputer, seed: 3);
        var (first, last, seconds) = Find(scene);
        SkipTo(first);
        Host.FrameLength = FrameLength;
        Host.RunFrames();
        using var film = new Film();

        // As in the game, the first card sets out within a frame, not between two.
        var (before, now) = (Look(), Clock.FrameNumber);
        Queue.Enqueue(new Until(() => Clock.FrameNumber > now));
        EnqueueUpTo(last + 1);
        for (var frame = 0; Queue.Active || IsFlying; frame++)
        {
            Assert.That(frame * FrameLength, Is.LessThan(2 * seconds), "It takes too long.");
            if (windowChanges && frame % FramesPerWindow == FramesPerWindow - 1)
                (Host.Screen.Width, Host.Screen.Height) = Windows[frame / FramesPerWindow % Windows.Length];
            Host.RunFrames();

            var after = Look();
            AssertNoJump(scene, before, after, frame);
            before = after;
            if (film.Count < Film.Length - 1 && frame * FrameLength >= film.Count * seconds / (Film.Length - 1))
                film.Add(Host.TakePicture());
        }

        film.Add(Host.TakePicture());
        film.Keep($"flights-{scene}{(windowChanges ? "-resized" : "")}".ToLowerInvariant());
        Assert.That(film.Count, Is.GreaterThan(Film.Length / 2), "Hardly anything flew.");
        AssertAtRest();
    }

    /// <summary>The sequences that it is made of, and about how long they take.</summary>
    private (int First, int Last, float Seconds) Find(Scene scene)
    {
        var moves = Match.Moves();
        var trick = moves.IndexOf(Match.IndexOf(TricksSequenceNames.AssignTricksWinner));
        var sorting = Match.IndexOf(TricksSequenceNames.SortHand);
        return scene switch
        {
            Scene.Deal => (moves[0], moves[CardsOfADeal - 1], 1.6f),
            Scene.Trick => (moves[CardsOfADeal], moves[trick + 1], 1.36f),
            _ => (sorting, sorting, 0.32f),
        };
    }

    /// <summary>Also of the cards that are hidden: when they appear, it must be where they were.</summary>
    private Dictionary<EntityView, Sight> Look() => CardViews.Concat<EntityView>(Piles).ToDictionary(view => view, view => new Sight(
        view.t.PointToWorld(new Vector3(CardLook.Size / 2)), view.t.PointToWorld(new Vector3(CardLook.Size / -2)),
        view.t.LocalPosition, view.gameObject.IsActive, view.parent));

    private void AssertNoJump(Scene scene, Dictionary<EntityView, Sight> before, Dictionary<EntityView, Sight> after, int frame)
    {
        // Another window throws all piles to other places. In that one frame a card may go along, and one that stays in its pile must.
        var isTableMoved = Piles.Exists(pile => before[pile].DistanceTo(after[pile]) > 0);
        foreach (var card in CardViews)
        {
            var (was, now) = (before[card], after[card]);
            if (now.IsSeen && !isTableMoved && was.DistanceTo(now) > LongestStep)
                Assert.Fail($"In frame {frame} a card of {now.Pile!.Name} jumps by {was.DistanceTo(now)}.");
            var staysInPile = was.Pile == now.Pile && (scene == Scene.SortedHand || card.currentPosition!.MoveLayer < MoveLayers.Moving);
            if (now.IsSeen && staysInPile && Vector3.Distance(was.InPile, now.InPile) > LongestStep)
                Assert.Fail($"In frame {frame} a card is left behind by {now.Pile!.Name}.");

            // Only the losing card of a trick vanishes elsewhere than on its pile: on the winner's card.
            if (was.IsSeen && !now.IsSeen && !isTableMoved && !Piles.Exists(pile => IsEndOfFlight(pile, now) && was.DistanceTo(before[pile]) < LongestStep))
                Assert.Fail($"In frame {frame} a card of {now.Pile!.Name} vanishes in mid-air.");
        }

        static bool IsEndOfFlight(ContainerView pile, Sight card) =>
            pile == card.Pile || pile.Name == card.Pile!.Name.Replace("TakenTricks", "PlayArea", StringComparison.Ordinal);
    }

    /// <summary>Two corners tell a jump in size or angle as well as one in place.</summary>
    private readonly record struct Sight(Vector3 Corner, Vector3 OtherCorner, Vector3 InPile, bool IsSeen, EntityView? Pile)
    {
        public float DistanceTo(Sight other) => Math.Max(Vector3.Distance(Corner, other.Corner), Vector3.Distance(OtherCorner, other.OtherCorner));
    }
}
