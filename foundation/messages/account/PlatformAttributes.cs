using Vesk.json;

namespace zyv.core.platform.data;

/// <summary>What the platform service tells everybody about a player.</summary>
public class PlatformAttributes
{
    /// <summary>"ScreenName" is the display name; "ScreenNameID" tells players of the same display name apart.</summary>
    [JsonName("client")] public Dictionary<string, object?>? ClientAttributes;
}
