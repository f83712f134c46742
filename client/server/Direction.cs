namespace zyv.core.direction;

/// <summary>Which way along one axis.</summary>
public enum Direction
{
    Fixed,
    Positive,
    Negative,
}

public record struct Direction2(Direction X, Direction Y)
{
    public static implicit operator Direction2(Serializable direction) => new(direction.X, direction.Y);
    public static implicit operator Serializable(Direction2 direction) => new() { X = direction.X, Y = direction.Y };

    /// <summary>The same as an object, for a field that may be none or shared.</summary>
    public class Serializable
    {
        public Direction X, Y;
    }
}

public record struct Direction3(Direction X, Direction Y, Direction Z)
{
    public static implicit operator Direction3(Serializable direction) => new(direction.X, direction.Y, direction.Z);
    public static implicit operator Serializable(Direction3 direction) => new() { X = direction.X, Y = direction.Y, Z = direction.Z };

    /// <summary>The same as an object, for a field that may be none or shared.</summary>
    public class Serializable
    {
        public Direction X, Y, Z;
    }
}
