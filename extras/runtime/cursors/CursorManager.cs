using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core;

/// <summary>Chooses the look of the mouse by name.</summary>
public sealed class CursorManager : Component, IOnCreated, IEveryFrame
{
    private readonly Dictionary<string, CursorDefinition> cursorMap = [];

    /// <summary>A later one replaces an earlier one of the same name.</summary>
    [Authored]
    public List<CursorRecord> Cursors = [];

    /// <summary>None for the system's own.</summary>
    public CursorDefinition? Current { get; set; }

    /// <summary>Shows the system's own cursor for a while; the current one is kept.</summary>
    public bool Hide { get; set; }

    public static CursorManager Find() => Finder.FindOrThrow<CursorManager>();

    public void OnCreated()
    {
        foreach (var record in Cursors)
            cursorMap[record.Name] = record.Cursor!;
    }

    public void EveryFrame() => ApplyCursor();

    public bool GetCursor(string name, [NotNullWhen(true)] out CursorDefinition? cursor) => cursorMap.TryGetValue(name, out cursor);

    public CursorDefinition GetCursor(string name) => GetCursor(name, out var cursor) ? cursor : throw new KeyNotFoundException(name);

    public bool HasCursor(string name) => cursorMap.ContainsKey(name);

    public void SetCursor(string? name)
    {
        CursorDefinition? cursor = null;
        if (name is not null && !GetCursor(name, out cursor))
        {
            Log.Warning($"Attempted to set cursor {name}, but that cursor isn't known.");
            return;
        }
        Current = cursor;
        ApplyCursor();
    }

    private void ApplyCursor() => Host.Current.Screen.SetCursor(Hide ? null : Current.OrNone()?.Picture);
}
