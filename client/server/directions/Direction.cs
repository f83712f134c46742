namespace zyv.core.direction;

/// <summary>Which way along one axis.</summary>
public enum Direction
{
    Fixed,
    Positive,
    Negative,
}

public record struct Direction2(Direction X, Direction Y);

public record struct Direction3(Direction X, Direction Y, Direction Z);
