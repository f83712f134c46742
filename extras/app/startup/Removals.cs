using Stage;
using vorn.src.preferences;
using zyv.core;

namespace marro;

// For objects that a scene holds, but that not every player is to see.

/// <summary>For what only helps while a scene is laid out.</summary>
public sealed class DestroyOnStartup : Component, IOnCreated
{
    public void OnCreated() => gameObject.Destroy();
}

/// <summary>For what makes no sense on some systems, such as a button to quit on a console.</summary>
public sealed class RemoveOnPlatform : Component, IOnCreated
{
    [Authored] public List<RuntimePlatform> platforms = [];

    public void OnCreated()
    {
        if (platforms.Contains(ZYVApplication.platform))
            gameObject.Destroy();
    }
}

/// <summary>For what only the full game offers.</summary>
public sealed class DisableOnDemoBuild : Component, IOnStarted
{
    /// <summary>Otherwise it is only made inactive, for those who refer to it.</summary>
    [Authored] public bool ShouldDestroy;

    public void OnStarted()
    {
        if (!Prefs.DemoBuild)
            return;
        if (ShouldDestroy)
            gameObject.Destroy();
        else
            gameObject.IsActive = false;
    }
}
