using Stage;

namespace marro;

// These mark an object and do nothing.

/// <summary>The place for a platform to check its picture settings at the start. No desktop needs to.</summary>
public sealed class CheckDefaultGraphicsBootSettings : Component;

/// <summary>Places for breakpoints, to learn when an object comes and goes.</summary>
public sealed class DebugLifeCycle : Component, IOnStarted, IOnActivated, IOnDeactivated, IOnDestroyed
{
    public void OnStarted() { }

    public void OnActivated() { }

    public void OnDeactivated() { }

    public void OnDestroyed() { }
}
