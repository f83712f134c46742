using System.Globalization;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Vesk.json;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>What a handler sees of a request. Who asks is known from the token alone.</summary>
internal sealed class Request(HttpRequest request, IFormCollection? form, string body, AccountBook accounts)
{
    public const string TokenHeader = "zyv_platform_token";

    /// <summary>The player whose token came in the header.</summary>
    /// <exception cref="Refusal">There is none, or we didn't sign it.</exception>
    public Account Player => accounts.Owner(JSON.Deserialize<PlatformToken>(request.Headers[TokenHeader]));

    public string Address => request.HttpContext.Connection.RemoteIpAddress?.ToString() ?? "";

    /// <summary>Empty if it is missing.</summary>
    public string Header(string name) => $"{request.Headers[name]}";

    public string Query(string name) => Required(request.Query[name], name);

    public string? OptionalQuery(string name) => request.Query[name];

    public int Number(string name) => int.TryParse(Query(name), CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new Refusal(400, $"\"{name}\" is no number.");

    public string Field(string name) => Required(form?[name] ?? default, name);

    public string Route(string name) => (string)request.RouteValues[name]!;

    /// <summary>A body that is no JSON.</summary>
    public string Text => body;

    public T Body<T>() where T : class => JSON.Deserialize<T>(body) ?? throw new Refusal(400, "The body can't be read.");

    private static string Required(StringValues values, string name) => (string?)values ?? throw new Refusal(400, $"\"{name}\" is missing.");
}
