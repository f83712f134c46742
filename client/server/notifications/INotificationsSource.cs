using Vesk.utils;

namespace zyv.core.notifications;

/// <summary>Fetches the player's notices, and tells the server which ones the player has seen.</summary>
public interface INotificationsSource : IVersionedModel
{
    bool Initialized { get; }

    /// <summary>Those that aren't acknowledged yet, the oldest first.</summary>
    IReadOnlyList<Notification> All { get; }

    void Acknowledge(Notification notice);

    void AcknowledgeAll();

    /// <summary>Makes it fetch the first list. <see cref="Initialized"/> tells when that is there.</summary>
    void Request();
}
