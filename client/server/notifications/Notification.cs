using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace zyv.core.notifications;

public enum NotificationTypes
{
    Normal = 0,
    AutoAcknowledge = 1,
    NoPopup = 2,
}

/// <summary>Something that waits on the server until the player has seen it: an invitation, a finished turn, a reward.</summary>
public class Notification : NetworkMessageEvent
{
    private bool isPayloadRead;

    public Notification(NotificationID notificationID, NotificationTypes? notificationType, string payload) =>
        (NotificationID, NotificationType, RawPayload) = (notificationID, notificationType, payload);

    private Notification()
    {
    }

    [JsonName("notificationID")] public NotificationID? NotificationID { get; private set; }

    [JsonName("notificationType")] public NotificationTypes? NotificationType { get; private set; }

    /// <summary>What it is about, as the JSON of a message.</summary>
    [JsonName("payload")] public string? RawPayload { get; private set; }

    /// <summary>None if this client knows no such message. The notice can be acknowledged all the same.</summary>
    public NetworkMessageEvent? Payload
    {
        get
        {
            if (!isPayloadRead)
                field = ReadPayload();
            isPayloadRead = true;
            return field;
        }
    }

    private NetworkMessageEvent? ReadPayload()
    {
        try
        {
            return (NetworkMessageEvent?)JSON.Deserialize(RawPayload);
        }
        catch (InvalidCastException exception)
        {
            Logging.Debug.LogException(exception);
            return null;
        }
    }
}
