using Stage;
using zyv.core;

namespace ravirorade.src.ui;

/// <summary>Shows or hides an object by a stored number, each time it is enabled. A number that was never stored is 0.</summary>
public sealed class ActivateWithIntPrefDefinition : Component, IOnActivated
{
    [Authored] internal string prefKey = "";
    [Authored] internal @pattern matchPattern;
    [Authored] internal int matchValue;
    [Authored] internal SceneObject activeTarget = null!;

    /// <summary>What the stored number must be, against the given one.</summary>
    public enum @pattern { equals, greaterThan, lessThan, greaterThanOrEqual, lessThanThanOrEqual }

    public void OnActivated()
    {
        var stored = ZYVPlayerPrefs.GetInt(prefKey);
        activeTarget.IsActive = matchPattern switch
        {
            pattern.equals => stored == matchValue,
            pattern.greaterThan => stored > matchValue,
            pattern.lessThan => stored < matchValue,
            pattern.greaterThanOrEqual => stored >= matchValue,
            pattern.lessThanThanOrEqual => stored <= matchValue,
            _ => false,
        };
    }
}
