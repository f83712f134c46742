using zyv.core.networking.commands;

namespace zyv.core.platform.auth;

/// <summary>Asks for a token by any object, sent as JSON.</summary>
public sealed class GetPlatformTokenWithJSONPost(string authServerURL, object postData) : GetPlatformTokenBase(authServerURL)
{
    protected override HttpPostRequest generateHttpPostRequest() => new SubmitWWWPostingJSON(authServerURL, postData) { MayBeRefused = true };
}
