using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace zyv.core.notifications;

/// <summary>Asks for all notices of the player, which come as <see cref="NotificationsRequested"/>.</summary>
public class GetNotifications : NetworkMessageEvent;

public class NotificationsRequested : NetworkMessageEvent
{
    [JsonName("notificationList")] public Notification[]? NotificationList;
}

/// <summary>The player has seen it, and the server can forget it.</summary>
public class AcknowledgeNotification : NetworkMessageEvent
{
    [JsonName("notificationID")] public NotificationID? NotificationID;
}

/// <summary>Tells the server how to reach the player's device while the game is closed.</summary>
public class RegisterDeviceForPushNotifications : NetworkMessageEvent
{
    [JsonName("deviceType")] public string? DeviceType;

    /// <summary>As the push service knows it.</summary>
    [JsonName("deviceID")] public string? DeviceID;
}
