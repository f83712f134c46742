using Vesk.json;

namespace zyv.core.account.messages;

/// <summary>What the account service says of a request that it refuses.</summary>
public class RegistrationResponseError
{
    [JsonName("error")] public int Code;

    /// <summary>In English.</summary>
    [JsonName("txt")] public string? Text;

    /// <summary>The key of a text for the player.</summary>
    [JsonName("loc")] public string? LocKey;

    /// <summary>A page that tells more.</summary>
    [JsonName("url")] public string? InfoUrl;
}
