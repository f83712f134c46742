namespace zyv.core.notifications;

/// <summary>What wakes a phone when the game has news while it is closed. All answers may come on any thread.</summary>
public interface IPushService
{
    /// <summary>A device was given its name, or a new one.</summary>
    event Action<string>? TokenReceived;

    /// <summary>Repairs what it needs, and tells whether it works then.</summary>
    void CheckAndFixDependencies(Action<bool> tellAvailable);
}

/// <summary>For devices without such a service, as desktops are.</summary>
public sealed class NoPushService : IPushService
{
    public event Action<string>? TokenReceived
    {
        add { }
        remove { }
    }

    public void CheckAndFixDependencies(Action<bool> tellAvailable) => tellAvailable(false);
}
