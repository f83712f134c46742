using Stage;
using Stage.Animation;

namespace Tricks.Motion;

/// <summary>
/// The game's motions whose way is known only at run time. Each is a tween, which a routine can yield:
/// <c>yield return card.FlyTo(ring, Timing.CardFlies);</c>
/// </summary>
internal static class Moves
{
    /// <summary>How high a flight bows, as a share of its length.</summary>
    private const float Arc = 0.08f;

    /// <summary>Calls <paramref name="show"/> with the share of the way that is done: <c>this.Tween(Timing.Hover, way => ...)</c>.</summary>
    public static Tween Tween(this Component owner, Timing timing, Action<float> show) => owner.Tween(timing.Seconds, show).With(timing.Easing);

    /// <summary>To a place in the world, on a shallow arc that bows upwards.</summary>
    public static Tween FlyTo(this Transform flier, Vector3 goal, Timing timing)
    {
        var start = flier.Position;
        return flier.Tween(timing, way => flier.Position = OnArc(start, goal, way));
    }

    /// <summary>For a flight that does more than move. Past the goal it goes straight on, so that the swing back is no wobble.</summary>
    public static Vector3 OnArc(Vector3 start, Vector3 goal, float way)
    {
        var across = new Vector3(start.Y - goal.Y, goal.X - start.X, 0) * (goal.X < start.X ? -1 : 1);
        var bow = 4 * Arc * MathF.Max(0, way * (1 - way));
        return way == 1 ? goal : Vector3.LerpFree(start, goal, way) + across * bow;
    }

    /// <summary>Counts one point after another, up or down: each ticks, the last one rings.</summary>
    public static Tween Count(this Component owner, int from, int to, Action<int> show)
    {
        var (points, shown) = (Math.Abs(to - from), from);
        return owner.Tween(points * Timing.Point.Seconds, way =>
        {
            var reached = (int)MathF.Round(Scalar.Lerp(from, to, way));
            if (reached == shown)
                return;
            show(shown = reached);
            GameSounds.Play(reached == to ? GameSounds.LastPoint : GameSounds.Point);
        }).With(Easing.Steps(Math.Max(1, points)));
    }
}
