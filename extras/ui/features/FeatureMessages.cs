using Vesk.json;
using Vesk.json.events;
using Vesk.utils.localization;

namespace zyv.core.switchboard.messages;

/// <summary>Something that the server can switch on and off.</summary>
public class Feature
{
    [JsonName("featureName")] public string? FeatureName;

    /// <summary>For the player, while it is closed.</summary>
    [JsonName("downMsg")] public string? DownMsg;

    [JsonName("treatment")] public string? Treatment;
}

/// <summary>Asks the server for <see cref="AllFeatureStatuses_v2"/>.</summary>
public class GetFeatureStatuses_v2 : NetworkMessageEvent;

/// <summary>Takes the place of all that was known.</summary>
public class AllFeatureStatuses_v2 : NetworkMessageEvent
{
    [JsonName("service")] public string? Service;
    [JsonName("open")] public List<Feature>? Open;
    [JsonName("closed")] public List<Feature>? Closed;
}

/// <summary>A feature opens on one platform.</summary>
public class FeatureIsOpen : NetworkMessageEvent
{
    [JsonName("feature")] public Feature? Feature;
    [JsonName("platform")] public RuntimePlatform? Platform;
}

/// <summary>A feature closes on one platform.</summary>
public class FeatureIsClosed : NetworkMessageEvent
{
    [JsonName("feature")] public Feature? Feature;
    [JsonName("reason")] public LocalizableText? reason;
    [JsonName("platform")] public RuntimePlatform? Platform;
}
