using Vesk.json;

namespace ravirorade.menus.data;

/// <summary>The body of a request that the server refused, as the account screens show it.</summary>
public sealed class ErrorResponse
{
    [JsonName("message")]
    public string? Message;
}
