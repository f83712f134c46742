/*
 * Stateless tests on a press, used by the click and drag code. Straying is measured in a straight
 * line from where the press went down to where it is now, so one that wandered off and came back
 * isn't sloppy. IsPrimaryPress logs an error and answers false for what it can't judge.
 */
using Stage;
using zyv.core.util;

namespace zyv.core.input.click;

/// <summary>Questions about a press. A sloppy one has strayed from where it went down.</summary>
public static class ClickUtil
{
    /// <summary>
    /// False until the press has come up. One that lasted exactly ClickTimeout is no click, but one
    /// that strayed exactly ClickSlop still is.
    /// </summary>
    public static bool IsClick(Press press, IClickConfig config) =>
        press.Up is { } up && up.UnscaledTime - press.Down.UnscaledTime < config.ClickTimeout && !IsSloppy(press, config.ClickSlop);

    /// <summary>
    /// Compares squares: a way of (6, 8) against a range of 10 gives 100 &gt; 100, not sloppy.
    /// </summary>
    public static bool IsSloppy(Vector2 a, Vector2 b, float slopRange) => (a - b).SquaredLength > slopRange * slopRange;

    public static bool IsSloppy(Press press, float slopRange)
    {
        ArgumentNullException.ThrowIfNull(press);
        return IsSloppy(press.Down.Position, press.Current.Position, slopRange);
    }

    /// <inheritdoc cref="IsPrimaryPress(Press)"/>
    public static bool IsPrimaryPress(PressEvent? pressEvent) => pressEvent is null ? Refuse("PressEvent is null.") : IsPrimaryPress(pressEvent.Press);

    /// <summary>A finger, or the left button.</summary>
    public static bool IsPrimaryPress(Press? press) => press switch
    {
        TouchPress => true,
        MousePress mouse => mouse.Button == MouseButton.LEFT,
        null => Refuse("Press is null."),
        _ => Refuse($"Unexpected Press type: {press.GetType().Name}"),
    };

    public static bool IsDraggingVertically(Press press)
    {
        var (across, up) = press.Current.Position - press.Down.Position;
        // An exact diagonal, or no movement, is not vertical.
        return MathF.Abs(up) > MathF.Abs(across);
    }

    private static bool Refuse(string error)
    {
        Log.Error(error);
        return false;
    }
}
