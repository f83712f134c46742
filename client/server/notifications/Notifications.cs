using System.Diagnostics.CodeAnalysis;
using Stage;
using Vesk.json.events;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.notifications;

/// <summary>Where the menus find the player's notices, whichever way they come.</summary>
public sealed class Notifications : Component, IVersionedModel, IAsyncData
{
    private INotificationsSource? source;

    public bool Initialized => source is { Initialized: true };

    /// <inheritdoc cref="INotificationsSource.All"/>
    public IReadOnlyList<Notification> All => Source.All;

    public ulong Version => Source.Version;

    private INotificationsSource Source => source ?? throw new InvalidOperationException($"The notifications have no source. Call {nameof(SetSource)} first.");

    public void SetSource(INotificationsSource newSource) => source = newSource;

    public void Request() => Source.Request();

    public bool TryGet(NotificationID id, [NotNullWhen(true)] out Notification? notice) => TryGet(one => one.NotificationID == id, out notice);

    /// <summary>The first whose payload is of that type.</summary>
    public bool TryGet<T>([NotNullWhen(true)] out Notification? notice) => TryGet(static one => one.Payload is T, out notice);

    /// <returns>Whether there is such a notice.</returns>
    public bool Acknowledge(NotificationID id) => TryGet(id, out var notice) && AcknowledgeFound(notice);

    /// <summary>That of this very payload; an equal one won't do.</summary>
    /// <inheritdoc cref="Acknowledge(NotificationID)"/>
    public bool Acknowledge(NetworkMessageEvent payload) => TryGet(one => one.Payload == payload, out var notice) && AcknowledgeFound(notice);

    public void Acknowledge(Notification notice) => Source.Acknowledge(notice);

    public void AcknowledgeAll() => Source.AcknowledgeAll();

    private bool TryGet(Predicate<Notification> isWanted, [NotNullWhen(true)] out Notification? notice)
    {
        notice = All.FirstOrDefault(one => isWanted(one));
        return notice is not null;
    }

    private bool AcknowledgeFound(Notification notice)
    {
        Acknowledge(notice);
        return true;
    }
}
