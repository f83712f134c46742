using Stage;

namespace marro;

/// <summary>A table of paths whose keys can be rewritten, so that a scene sends one kind of move along another kind's path.</summary>
public class ContextualUnitPathGroup : UnitPathGroup
{
    /// <summary>For each key that is tried, the first one that knows it has the say.</summary>
    [Authored]
    public List<UnitPathGroupOverride?> overrides = [];

    protected override bool setPath(string key, MoveContext context, LocalDataManager<string, UnitPath> paths)
    {
        foreach (var candidate in overrides)
        {
            if (candidate.IsLive() && candidate.AttemptOverrideKey(key, out var overrideKey))
                return base.setPath(overrideKey, context, paths);
        }
        return base.setPath(key, context, paths);
    }
}
