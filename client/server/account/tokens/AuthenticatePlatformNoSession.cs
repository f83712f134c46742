using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.platform;
using zyv.core.platform.auth;
using zyv.core.platform.providers;

namespace zyv.platformCore.authentication;

/// <summary>
/// Logs in with a password, unless somebody is logged in already: the token goes to the <see cref="PlatformProvider"/>. A
/// success without a valid token there means that the service's answer made no sense.
/// </summary>
/// <param name="platformAuthURL">The whole address of the login.</param>
public sealed class AuthenticatePlatformNoSession(string platformAuthURL, string username, string password) : FailableCommand
{
    protected override IEnumerator execute()
    {
        if (PlatformProvider.Token.IsValid())
            yield break;

        var request = new GetPlatformToken(platformAuthURL, Form());
        yield return request;

        var code = (int)request.ResponseCode;
        Log.Info($"token response code: {(ApiStatus)code}");
        if (code == (int)ApiStatus.Forbidden)
            Log.Info($"Got Forbidden code: {request.ResponseError?.Text}");

        if (code == (int)ApiStatus.Success)
        {
            Log.Info("updating and setting token!");
            PlatformProvider.SetToken(request.PlatformToken is var token && token.HasAccount() ? token : null);
        }
        else
        {
            Outcome = new ErrorInfo { Code = code == (int)ApiStatus.UnknownError ? CoreErrors.UNEXPECTED_EXCEPTION : code, Exception = request.ResponseError };
        }
    }

    private WebForm Form()
    {
        var form = new WebForm();
        form.AddField("username", username);
        form.AddField("password", password);
        form.AddField("format", "json");
        form.AddField("deviceID", DeviceUniqueIdentifier.ID);
        return form;
    }
}
