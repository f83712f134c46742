using Stage;
using Stage.Animation;

namespace marro;

/// <summary>
/// The usual flight over a table that faces the camera: one bowed curve from wherever the card is to wherever it goes, turning and
/// growing into its new pose. <c>new CardPath(seconds: 0.32f, bow: 0.08f, unblockAt: 0.5f)</c>
/// </summary>
public sealed class CardPath : PathObel
{
    [Authored] private readonly float bow;
    [Authored] private readonly Easing easing = Easing.InOut;

    /// <summary>Chosen once: a destination that shifts must not throw the card to the other side.</summary>
    private float? side;

    /// <param name="seconds">From take-off to landing, whatever the distance.</param>
    /// <param name="bow">How far the flight bulges upwards, as a share of its length.</param>
    /// <param name="unblockAt">The share of the time after which the match goes on: 0 at once, 1 at the landing.</param>
    /// <param name="easing">It may swing past the mark. Without one the card starts and stops softly.</param>
    public CardPath(float seconds, float bow = 0, float unblockAt = 1, Easing? easing = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        (VelocityBias, unblockTime) = (2 / seconds, unblockAt);
        (this.bow, this.easing) = (bow, easing ?? this.easing);
        Waypoints = [new() { RotationWeight = -1 }, new() { Weight = Vector3.One, RotationWeight = 1 }];
    }

    private CardPath() { }

    /// <summary>For wires, such as to a sound.</summary>
    public WiredEvent OnTakeOff => waypoints[0].Reached;

    /// <summary>Not raised for a flight that another one cuts short.</summary>
    public WiredEvent OnLanding => waypoints[^1].Reached;

    /// <summary>Past the mark it goes straight on, so that the swing back is no wobble.</summary>
    public override Vector3 computePositionAtPos(float pos)
    {
        var way = easing.At(pos);
        return way is >= 0 and <= 1 ? base.computePositionAtPos(way) : waypoints[^1].Position * way;
    }

    public override Vector3 computeScaleAtPos(float pos) => base.computeScaleAtPos(easing.At(pos));

    private protected override void BendTowards(Vector3 goal)
    {
        base.BendTowards(goal);

        var way = dest.position - start.position;
        side ??= way.X < 0 ? -1 : 1;
        var across = transform.DirectionToLocal(new Vector3(-way.Y, way.X, 0)) * side.Value;

        // Handles at the thirds of the way leave the pace to the easing; the curve gets three quarters as high as they do.
        var lift = across * (bow * 4 / 3);
        (waypoints[0].OutTangent, waypoints[^1].InTangent) = (lift + goal / 3, lift - goal / 3);
    }
}
