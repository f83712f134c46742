using Stage;

namespace marro;

/// <summary>One key of a path table that stands for another.</summary>
public sealed record PathKeyOverride(string defaultKey, string overrideKey);

/// <summary>Rewrites keys for a <see cref="ContextualUnitPathGroup"/>.</summary>
public class UnitPathGroupOverride : Component
{
    [Authored]
    public List<PathKeyOverride> keysToOverride = [];

    /// <param name="overrideKey">The key itself, if it has no other for it.</param>
    public virtual bool AttemptOverrideKey(string key, out string overrideKey)
    {
        var match = keysToOverride.Find(entry => entry.defaultKey == key);
        overrideKey = match?.overrideKey ?? key;
        return match is not null;
    }
}
