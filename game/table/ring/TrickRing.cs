using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// The wheel round the play area, which keeps the score of the round: the player's tricks fill its sockets from below, the
/// opponent's from above, and its pointer turns to whoever is to play.
/// </summary>
internal sealed class TrickRing : Component
{
    public const int MostTricks = 13;

    private const float SocketRadius = 184;
    private const float DegreesApart = 10.6f;

    [Authored] private Socket[] sockets = [];
    [Authored] private Pip[] ownPips = [];
    [Authored] private Pip[] opponentsPips = [];
    [Authored] private BandNames bands = null!;
    [Authored] private Animator pointer = null!;
    [Authored] private int tricksInRound = MostTricks;
    private IReadOnlyList<int> chart = [];
    private int taken;

    /// <summary>Those that the round uses, the lowest first.</summary>
    public IReadOnlyList<Socket> Sockets => sockets[..tricksInRound];

    /// <summary>Plays <see cref="Motions.TurnPointer"/>.</summary>
    public Animator Pointer => pointer;

    /// <summary>A small window has no room for the names of the bands.</summary>
    public bool IsCompact { set => bands.gameObject.IsActive = !value; }

    public static SceneObject Build()
    {
        var ring = new TrickRing
        {
            sockets = OneForEachTrick<Socket>(Socket.Build),
            ownPips = OneForEachTrick<Pip>(static () => Pip.Build(TableSide.You)),
            opponentsPips = OneForEachTrick<Pip>(static () => Pip.Build(TableSide.Opponent)),
            pointer = new Animator { Controller = Motions.TurnPointer },
        };
        ring.PlaceSockets();
        return new SceneObject("Ring")
        {
            Place.Centre(424, 424), ring, Parts.Picture("table/ring"), BandNames.Build().Its(out ring.bands),
            new SceneObject("Sockets")
            {
                Place.Centre(0, 0),
                ring.sockets.Select(static socket => socket.gameObject),
                ring.ownPips.Concat(ring.opponentsPips).Select(static pip => pip.gameObject),
            },
            new SceneObject("Pointer") { Place.Centre(30, 440), Parts.Picture("table/pointer"), ring.pointer },
        };
    }

    /// <summary>In the order in which that side fills them, whatever the length of the round.</summary>
    public IReadOnlyList<Pip> PipsOf(TableSide side) => side == TableSide.You ? ownPips : opponentsPips;

    /// <summary>The way from the ring's middle to the socket of a trick, counted from 1; halves lie between two sockets.</summary>
    public static Vector2 DirectionOf(float trick, int tricksInRound)
    {
        var radians = Angle.ToRadians((trick - (tricksInRound + 1) / 2f) * DegreesApart);
        return new Vector2(MathF.Cos(radians), MathF.Sin(radians));
    }

    /// <param name="points">For each number of tricks, from none on. A shorter round gets fewer sockets.</param>
    /// <param name="names">The lowest first. Some charts have none.</param>
    public void ShowChart(IReadOnlyList<int> points, IReadOnlyList<ScoreBand> names)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(points.Count - 1, MostTricks, nameof(points));
        (chart, tricksInRound) = (points, points.Count - 1);
        PlaceSockets();
        for (var trick = 1; trick <= tricksInRound; trick++)
            sockets[trick - 1].Points = points[trick];
        bands.Show(names, tricksInRound);
        ShowStanding(taken);
    }

    /// <summary>Tells what the player's tricks are worth, on the last pip and by the band. The pips are shown by their own flags.</summary>
    public void ShowStanding(int own)
    {
        taken = own;
        if (own >= chart.Count)
            return;

        for (var trick = 1; trick <= MostTricks; trick++)
            ownPips[trick - 1].Points = trick == own ? chart[own] : null;
        bands.Light(own);
    }

    private static T[] OneForEachTrick<T>(Func<SceneObject> build) where T : Component =>
        [.. Enumerable.Range(0, MostTricks).Select(_ => build().Get<T>()!)];

    private void PlaceSockets()
    {
        for (var index = 0; index < MostTricks; index++)
        {
            sockets[index].gameObject.IsActive = index < tricksInRound;
            PutAt(sockets[index], index + 1);
            PutAt(ownPips[index], index + 1);
            PutAt(opponentsPips[index], tricksInRound - index);
        }
    }

    private void PutAt(Component piece, int trick) =>
        ((RectangleTransform)piece.transform).AnchoredPosition = DirectionOf(trick, tricksInRound) * SocketRadius;
}
