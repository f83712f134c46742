using Stage;
using zyv.core;

namespace marro;

/// <summary>Chooses paths from a table of its own, the most particular row first. What it has no path for goes to the view manager's provider.</summary>
public class UnitPathGroup : PathProvider
{
    [Authored]
    public UnitPath? defaultPath;

    /// <summary>Of two with one key, the later counts.</summary>
    [Authored]
    public List<UnitPath> paths = [];

    /// <summary>Rows whose keys end in it are preferred to those without.</summary>
    [Authored]
    public string suffix = "";

    private readonly LocalDataManager<string, UnitPath> pathMap = new();
    private ViewManager? vm;

    public override void Init()
    {
        pathMap.Ingest(paths);
        vm = Finder.FindOrThrow<ViewManager>();
    }

    public override void AddPathToContext(MoveContext context)
    {
        if (KeysFor(context).Any(key => setPath(key, context, pathMap)))
            return;

        if (defaultPath?.path is { } path && path.IsLive())
            context.SetPath(path, defaultPath);
        else if (vm.IsLive() && vm.pathGroup != this)
            vm.AddPathToContext(context);
    }

    /// <returns>Whether the table has the key. If not, the move is left as it is.</returns>
    protected virtual bool setPath(string key, MoveContext context, LocalDataManager<string, UnitPath> paths)
    {
        if (!paths.TryGetValue(key, out var row))
            return false;
        context.SetPath(row.path, row);
        return true;
    }

    private IEnumerable<string> KeysFor(MoveContext context)
    {
        foreach (var key in (string[])[context.GetKey(), context.sequenceName])
        {
            if (suffix != "")
                yield return key + suffix;
            yield return key;
        }
        if (context.dest is { } dest)
            yield return dest.destinationID;
    }
}
