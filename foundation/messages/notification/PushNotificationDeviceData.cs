using Vesk.json;
using Vesk.utils.ids;

namespace Networking.notification;

/// <summary>Tells the push service where to reach a player's device.</summary>
public class PushNotificationDeviceData
{
    [JsonName("EndpointArn")] public string? EndpointArn;
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("deviceType")] public string? DeviceType;
    [JsonName("deviceID")] public string? DeviceID;
}
