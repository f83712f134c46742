using System.Collections;
using zyv.core.platform.auth;

namespace zyv.core.platform.providers;

// The older way to log in: the token commands with a callback behind them. A failure logs out.
public partial class PlatformProvider
{
    [Obsolete("Use GetPlatformToken command")]
    public void GetToken(string authServerURL, string username, string password, Action<ApiStatus, AuthResponseError?>? callback)
    {
        RefuseWhileConnected(nameof(GetToken));
        if (Token is not null && Token.Username != username)
            ClearUserData();
        StartRoutine(Take(new GetPlatformToken(authServerURL, username, password), callback));
    }

    [Obsolete("Use GetGuestPlatformToken command")]
    public void GetGuestToken(string authServerURL, string deviceId, Action<ApiStatus, AuthResponseError?>? callback)
    {
        RefuseWhileConnected(nameof(GetGuestToken));
        GetTokenOfAnother(new GetGuestPlatformToken(authServerURL, deviceId), callback);
    }

    [Obsolete("Use GetGooglePlayPlatformToken command")]
    public void GetGooglePlayToken(
        string authServerURL, string gpID, string gpToken, string gpName, string deviceId, Action<ApiStatus, AuthResponseError?>? callback)
    {
        RefuseWhileConnected(nameof(GetToken));
        GetTokenOfAnother(new GetGooglePlayPlatformToken(authServerURL, gpID, gpToken, gpName, deviceId), callback);
    }

    private static IEnumerator Take(GetPlatformTokenBase request, Action<ApiStatus, AuthResponseError?>? callback)
    {
        yield return request;
        SetToken(request.PlatformToken);
        callback?.Invoke((ApiStatus)request.ResponseCode, request.ResponseError);
    }

    private void GetTokenOfAnother(GetPlatformTokenBase request, Action<ApiStatus, AuthResponseError?>? callback)
    {
        if (Token is not null)
            ClearUserData();
        StartRoutine(Take(request, callback));
    }

    private void RefuseWhileConnected(string caller)
    {
        if (Connected)
            throw new InvalidOperationException($"{caller} called while already connected! Need to disconnect first before changing the token!");
    }
}
