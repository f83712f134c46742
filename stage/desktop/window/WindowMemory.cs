namespace Stage.Desktop;

/// <summary>What a window's size doesn't tell about the way the player left it. Numbers are in the system's own units.</summary>
internal sealed class WindowMemory(Preferences preferences)
{
    private const string LeftKey = "window.left";
    private const string TopKey = "window.top";
    private const string WidthKey = "window.width";
    private const string HeightKey = "window.height";
    private const string MaximisedKey = "window.maximised";
    private const string OwnModeKey = "window.ownMode";

    /// <summary>Of the plain window: the one that comes back when it is neither maximised nor on the full screen any more.</summary>
    public (int Left, int Top)? Position => Pair(LeftKey, TopKey);

    /// <inheritdoc cref="Position"/>
    public (int Width, int Height)? Size => Pair(WidthKey, HeightKey) is ( > 0, > 0) size ? size : null;

    public bool IsMaximised
    {
        get => IsSet(MaximisedKey);
        set => preferences.Note(MaximisedKey, value ? 1 : 0);
    }

    /// <summary>The full screen had a size that the player chose, not just the monitor's.</summary>
    public bool HasOwnMode
    {
        get => IsSet(OwnModeKey);
        set => preferences.Note(OwnModeKey, value ? 1 : 0);
    }

    public void NotePlainWindow(int left, int top, int width, int height)
    {
        preferences.Note(LeftKey, left);
        preferences.Note(TopKey, top);
        preferences.Note(WidthKey, width);
        preferences.Note(HeightKey, height);
    }

    private bool IsSet(string key) => preferences.TryGet(key, out int flag) && flag != 0;

    private (int, int)? Pair(string firstKey, string secondKey) =>
        preferences.TryGet(firstKey, out int first) && preferences.TryGet(secondKey, out int second) ? (first, second) : null;
}
