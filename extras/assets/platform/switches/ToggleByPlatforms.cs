using Stage;

namespace zyv.core.platformdependent;

/// <summary>Shows an object on some operating systems only. It decides once, when it is created.</summary>
public sealed class ToggleByPlatforms : Component, IOnCreated
{
    [Authored]
    public List<RuntimePlatform> platforms = [];

    [Authored]
    public SceneObject? enabledObject;

    /// <summary>Shows it on all others instead.</summary>
    [Authored]
    public bool disableInstead;

    void IOnCreated.OnCreated() => enabledObject.OrNone()?.IsActive = platforms.Contains(ZYVApplication.platform) ^ disableInstead;
}
