using Stage;
using zyv.core.platformdependent;

namespace zyv.core;

/// <summary>Shows an object on one kind of device only. It decides once, when it is created.</summary>
public sealed class PlatformDependentToggle : Component, IOnCreated
{
    [Authored, PlatformProperty]
    public uint Platform;

    [Authored]
    public SceneObject? enabledObject;

    /// <summary>Shows it on all others instead.</summary>
    [Authored]
    public bool disableInstead;

    void IOnCreated.OnCreated() => enabledObject.OrNone()?.IsActive = (Platform == PlatformUtil.CurrentPlatform) ^ disableInstead;
}
