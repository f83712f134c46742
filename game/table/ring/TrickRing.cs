using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// The wheel round the play area, which keeps the score of the round: the player's tricks fill its sockets from below, the
/// opponent's from above, and its pointer turns to whoever is to play.
/// </summary>
internal sealed class TrickRing : Component
{
    private const int MostTricks = 13;
    private const float SocketRadius = 184;
    private const float DegreesApart = 10.6f;

    [Authored] private Socket[] sockets = [];
    [Authored] private BandNames bands = null!;
    [Authored] private Animator pointer = null!;
    [Authored] private int tricksInRound = MostTricks;
    private (int Own, int Opponents) taken;

    /// <summary>Those that the round uses, the lowest first.</summary>
    public IReadOnlyList<Socket> Sockets => sockets[..tricksInRound];

    public TableSide Turn { set => pointer.SetBool(Motions.OpponentsTurn, value == TableSide.Opponent); }

    /// <summary>A small window has no room for the names of the bands.</summary>
    public bool IsCompact { set => bands.gameObject.IsActive = !value; }

    public static SceneObject Build()
    {
        var sockets = Enumerable.Range(0, MostTricks).Select(static _ => Socket.Build()).ToArray();
        var ring = new TrickRing { sockets = [.. sockets.Select(static socket => socket.Get<Socket>()!)], pointer = new Animator { Controller = Motions.TurnPointer } };
        ring.PlaceSockets();
        return new SceneObject("Ring")
        {
            Place.Centre(424, 424), ring, Parts.Picture("table/ring"), BandNames.Build().Its(out ring.bands), sockets,
            new SceneObject("Pointer") { Place.Centre(30, 440), Parts.Picture("table/pointer"), ring.pointer },
        };
    }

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
        tricksInRound = points.Count - 1;
        PlaceSockets();
        for (var trick = 1; trick <= tricksInRound; trick++)
            sockets[trick - 1].Points = points[trick];
        bands.Show(names, tricksInRound);
        ShowTricks(taken.Own, taken.Opponents);
    }

    public void ShowTricks(int own, int opponents)
    {
        taken = (own, opponents);
        for (var index = 0; index < tricksInRound; index++)
        {
            var socket = sockets[index];
            socket.TakenBy = index < own ? TableSide.You : index >= tricksInRound - opponents ? TableSide.Opponent : null;
            socket.IsNext = index == own && socket.TakenBy is null;
        }
        bands.Light(own);
    }

    private void PlaceSockets()
    {
        for (var index = 0; index < sockets.Length; index++)
        {
            sockets[index].gameObject.IsActive = index < tricksInRound;
            ((RectangleTransform)sockets[index].transform).AnchoredPosition = DirectionOf(index + 1, tricksInRound) * SocketRadius;
        }
    }
}
