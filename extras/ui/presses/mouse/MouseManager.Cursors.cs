using Stage;

namespace zyv.core.input;

// The names of the system's cursors. No system that we run on loads or shows any: see OSUtils.
public sealed partial class MouseManager
{
    private readonly List<string> loadedCursors = [];
    private readonly List<string> cursorStack = [];

    /// <param name="path">Below the program's own files.</param>
    public static void LoadCursor(string id, string path)
    {
        var file = $"{ZYVApplication.dataPath}/{path}";
        if (OSUtils.LoadCursor(file, id))
            Instance.loadedCursors.Add(id);
        else
            Log.Error($"Failed to load cursor: {file}");
    }

    public static void LoadCursors(IReadOnlyDictionary<string, string> cursorMap)
    {
        foreach (var (id, path) in cursorMap)
            LoadCursor(id, path);
    }

    public static void PushCursor(string cursorName) => Instance.cursorStack.Add(cursorName);

    /// <summary>Takes off the latest of that name, wherever it lies.</summary>
    public static void PopCursor(string cursorName)
    {
        var stack = Instance.cursorStack;
        if (stack.LastIndexOf(cursorName) is >= 0 and var index)
            stack.RemoveAt(index);
        else
            Log.Warning("Tried to remove a cursor that was not in the stack!");

        if (stack.Count == 0)
            Log.Warning("All Cursors removed from the stack!");
    }

    public static void SetCursor(string cursorName)
    {
    }
}
