using Stage;
using Stage.Animation;

namespace Tricks.Motion;

/// <summary>
/// The game's motions whose way is known only at run time. Each is a tween, which a routine can yield:
/// <c>yield return label.Count(from: 9, to: 15, Show);</c>
/// </summary>
internal static class Moves
{
    /// <summary>Calls <paramref name="show"/> with the share of the way that is done: <c>this.Tween(Timing.Hover, way => ...)</c>.</summary>
    public static Tween Tween(this Component owner, Timing timing, Action<float> show) => owner.Tween(timing.Seconds, show).With(timing.Easing);

    /// <summary>A pause between two motions, which is skipped when they are.</summary>
    public static Tween Rest(this Component owner, float seconds) => owner.Tween(seconds, static _ => { });

    /// <summary>Grows from nothing, round its pivot.</summary>
    public static Tween PopUp(this Transform piece)
    {
        piece.LocalScale = Vector3.Zero;
        return piece.Tween(Timing.PopsUp, way => piece.LocalScale = Vector3.One * way);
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
