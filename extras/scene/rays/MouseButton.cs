namespace zyv.core.util;

/// <summary>Numbered as the engine's <see cref="Stage.Input.PointerButton"/>.</summary>
public enum MouseButton
{
    LEFT,
    RIGHT,
    MIDDLE,
}

/// <summary>For dictionaries with buttons as keys.</summary>
public sealed class MouseButtonComparer : EqualityComparer<MouseButton>
{
    public static new MouseButtonComparer Default { get; } = new();

    public override bool Equals(MouseButton x, MouseButton y) => x == y;

    public override int GetHashCode(MouseButton obj) => (int)obj;
}
