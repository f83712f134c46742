using Stage.Events;

namespace Stage.UI;

public enum NavigationMode
{
    /// <summary>To the nearest control in any of the four directions.</summary>
    Automatic,

    Horizontal,
    Vertical,

    /// <summary>Only to the controls that are named.</summary>
    Explicit,

    /// <summary>Keys and gamepads pass it by.</summary>
    None,
}

/// <summary>Where arrows and sticks lead from a control: <c>new Navigation(NavigationMode.Explicit) { Down = back }</c>.</summary>
public readonly record struct Navigation(NavigationMode Mode)
{
    public Selectable? Left { get; init; }

    public Selectable? Up { get; init; }

    public Selectable? Right { get; init; }

    public Selectable? Down { get; init; }

    /// <summary>Beyond the last control comes the first one of the other side.</summary>
    public bool WrapsAround { get; init; }

    public Selectable? NamedTowards(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => Left,
        MoveDirection.Up => Up,
        MoveDirection.Right => Right,
        MoveDirection.Down => Down,
        _ => null,
    };

    /// <summary>Whether a neighbour is looked for in that direction.</summary>
    public bool Searches(MoveDirection direction) => direction switch
    {
        MoveDirection.Left or MoveDirection.Right => Mode is NavigationMode.Automatic or NavigationMode.Horizontal,
        MoveDirection.Up or MoveDirection.Down => Mode is NavigationMode.Automatic or NavigationMode.Vertical,
        _ => false,
    };
}
