using System.Text.Json;
using zyv.core.account.messages;
using zyv.core.platform.json;

namespace zyv.core.platform.auth;

/// <summary>Why the account service has refused a login, as an exception that an <see cref="ErrorInfo"/> can carry.</summary>
public sealed class AuthResponseError(RegistrationResponseError details) : Exception(details.Text)
{
    public int Code => details.Code;

    /// <inheritdoc cref="RegistrationResponseError.Text"/>
    public string? Text => details.Text;

    /// <inheritdoc cref="RegistrationResponseError.LocKey"/>
    public string? LocKey => details.LocKey;

    /// <inheritdoc cref="RegistrationResponseError.InfoUrl"/>
    public string? InfoUrl => details.InfoUrl;

    /// <exception cref="JsonException">The service has said something else.</exception>
    public static AuthResponseError Read(string text) =>
        new(JsonHelper.Deserialize<RegistrationResponseError>(text) ?? throw new JsonException("The answer holds no error."));
}
