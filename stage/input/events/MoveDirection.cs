/*
 * Reduces a vector to one of four directions or none, and turns a direction back into a vector.
 */
namespace Stage.Events;

public enum MoveDirection
{
    Left,
    Up,
    Right,
    Down,
    None,
}

public static class MoveDirections
{
    /// <inheritdoc cref="MoveEventData.Direction"/>
    public static MoveDirection Of(Vector2 vector)
    {
        if (vector == Vector2.Zero)
            return MoveDirection.None;
        // Strictly greater, so ties fall through to the vertical pair: (-0.8, 0.3) gives Left,
        // (0.5, -0.5) gives Down.
        if (MathF.Abs(vector.X) > MathF.Abs(vector.Y))
            return vector.X > 0 ? MoveDirection.Right : MoveDirection.Left;
        return vector.Y > 0 ? MoveDirection.Up : MoveDirection.Down;
    }

    public static Vector2 ToVector(this MoveDirection direction) => direction switch
    {
        MoveDirection.Left => Vector2.Left,
        MoveDirection.Up => Vector2.Up,
        MoveDirection.Right => Vector2.Right,
        MoveDirection.Down => Vector2.Down,
        _ => Vector2.Zero,
    };
}
