using Vesk.json;

namespace localization;

/// <summary>One text of a text release.</summary>
public class Localization
{
    [JsonName("key")] public string? Key;
    [JsonName("value")] public string? Value;
}
