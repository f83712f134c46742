using Stage;

namespace zyv.core.platformdependent;

/// <summary>Lets one cause have another effect on each kind of device. The first entry for a platform counts.</summary>
public class PlatformDependentEvents : Component
{
    [Authored]
    public List<PlatformToEvent> platformEvents = [];

    /// <summary>A platform without an entry takes that of the default one.</summary>
    [Authored]
    public bool allowFallbackToDefault = true;

    public void Input_FirePlatformEvent() =>
        (EventOf(PlatformUtil.CurrentPlatform) ?? (allowFallbackToDefault ? EventOf(PlatformUtil.DefaultPlatform) : null))?.Raise();

    private WiredEvent? EventOf(uint platform) => platformEvents.Find(entry => entry.Platform == platform)?.PlatformEvent;

    public sealed record PlatformToEvent([property: PlatformProperty] uint Platform, WiredEvent PlatformEvent);
}

/// <summary>Also fires by itself, when it is created.</summary>
public sealed class PlatformEventsOnAwake : PlatformDependentEvents, IOnCreated
{
    void IOnCreated.OnCreated() => Input_FirePlatformEvent();
}

/// <summary>Also fires by itself, just before its first frame.</summary>
public sealed class PlatformEventsOnStart : PlatformDependentEvents, IOnStarted
{
    void IOnStarted.OnStarted() => Input_FirePlatformEvent();
}
