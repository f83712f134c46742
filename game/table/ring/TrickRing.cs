using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// The wheel round the play area, which counts the tricks of the round: the player's fill its sockets from below, the opponent's
/// from above, and its pointer turns to whoever is to play.
/// </summary>
internal sealed class TrickRing : Component
{
    public const int MostTricks = 13;

    private const float SocketRadius = 184;
    private const float DegreesApart = 10.6f;

    [Authored] private Socket[] sockets = [];
    [Authored] private Pip[] ownPips = [];
    [Authored] private Pip[] opponentsPips = [];
    [Authored] private Animator pointer = null!;

    /// <summary>A shorter round gets fewer sockets.</summary>
    [Authored]
    public int TricksInRound
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan(value, MostTricks);
            field = value;
            PlaceSockets();
        }
    }

    /// <summary>Those that the round uses, the lowest first.</summary>
    public IReadOnlyList<Socket> Sockets => sockets[..TricksInRound];

    /// <summary>Plays <see cref="Motions.TurnPointer"/>.</summary>
    public Animator Pointer => pointer;

    public static SceneObject Build()
    {
        var ring = new TrickRing
        {
            sockets = OneForEachTrick<Socket>(Socket.Build),
            ownPips = OneForEachTrick<Pip>(static () => Pip.Build(TableSide.You)),
            opponentsPips = OneForEachTrick<Pip>(static () => Pip.Build(TableSide.Opponent)),
            pointer = new Animator { Controller = Motions.TurnPointer },
            TricksInRound = MostTricks,
        };
        return new SceneObject("Ring")
        {
            Place.Centre(424, 424), ring, Parts.Picture("table/ring"),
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

    private static T[] OneForEachTrick<T>(Func<SceneObject> build) where T : Component =>
        [.. Enumerable.Range(0, MostTricks).Select(_ => build().Get<T>()!)];

    private void PlaceSockets()
    {
        for (var index = 0; index < MostTricks; index++)
        {
            sockets[index].gameObject.IsActive = index < TricksInRound;
            PutAt(sockets[index], index + 1);
            PutAt(ownPips[index], index + 1);
            PutAt(opponentsPips[index], TricksInRound - index);
        }
    }

    private void PutAt(Component piece, int trick)
    {
        var radians = Angle.ToRadians((trick - (TricksInRound + 1) / 2f) * DegreesApart);
        ((RectangleTransform)piece.transform).AnchoredPosition = new Vector2(MathF.Cos(radians), MathF.Sin(radians)) * SocketRadius;
    }
}
