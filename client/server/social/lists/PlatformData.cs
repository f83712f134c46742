namespace zyv.core.platform.providers;

/// <summary>
/// A list that the platform service keeps for the player. Only the service's messages change it; whoever shows it listens
/// to <see cref="OnUpdated"/>.
/// </summary>
public abstract class PlatformData
{
    public event Action? OnUpdated;

    protected void RaiseUpdated() => OnUpdated?.Invoke();
}
