using zyv.core.networking;
using zyv.core.networking.commands;

namespace zyv.core.platform.auth;

/// <summary>Asks for a token by a form, as the service wants it of people.</summary>
public class GetPlatformTokenWithForm(string authServerURL, WebForm form) : GetPlatformTokenBase(authServerURL)
{
    public GetPlatformTokenWithForm(string authServerURL, params IEnumerable<(string Name, string Value)> fields) : this(authServerURL, FormOf(fields))
    {
    }

    protected override HttpPostRequest generateHttpPostRequest() => new(authServerURL, form) { MayBeRefused = true };

    private static WebForm FormOf(IEnumerable<(string Name, string Value)> fields)
    {
        var form = new WebForm();
        foreach (var (name, value) in fields)
            form.AddField(name, value);
        return form;
    }
}

/// <summary>For a player with an account.</summary>
public sealed class GetPlatformToken : GetPlatformTokenWithForm
{
    public GetPlatformToken(string authServerURL, string username, string password)
        : base(authServerURL, ("username", username), ("password", password), ("format", "json"))
    {
    }

    public GetPlatformToken(string authServerURL, WebForm form) : base(authServerURL, form)
    {
    }
}

/// <summary>For a player without one, whom the service knows by the device.</summary>
public sealed class GetGuestPlatformToken(string authServerURL, string deviceID)
    : GetPlatformTokenWithForm(authServerURL, ("uniqueID", deviceID), ("format", "json"));

/// <summary>For a player whom the games service of a phone vouches for.</summary>
public sealed class GetGooglePlayPlatformToken(string authServerURL, string gpID, string gpTicket, string gpName, string deviceID)
    : GetPlatformTokenWithForm(
        authServerURL, ("gpID", gpID), ("gpTicket", gpTicket), ("gpName", gpName), ("uniqueID", deviceID), ("format", "json"));
