using System.Collections;
using analytics;
using localization;
using Stage;
using Vesk.json;
using zyv.core.account.messages;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.platform;
using zyv.core.platform.authentication;

namespace zyv.core.account.registration;

/// <summary>Makes an account at the platform service. It logs nobody in: that is up to whoever asked.</summary>
/// <param name="getErrorDetails">Also asks why, if the service refuses.</param>
public sealed class RegisterNewPlatformAccount(RegistrationRequest request, TextLocalization.Locale languageCode, bool getErrorDetails) : FailableCommand
{
    private const string END_POINT = "{0}/account/v2/createaccount";
    private const string NoInternet = "dialogmessages.registration.noInternet";
    private const int BadRequest = 400;
    private const int NoNetwork = 408;

    /// <summary>The service's answer, or what stands for it without a network.</summary>
    public ZyvWebRequestCommand.WebResponseData Response { get; private set; }

    /// <summary>Why there is no account. None after a success, and none if the service has failed without a reason.</summary>
    public RegistrationResponseError? ErrorDetails { get; private set; }

    protected override IEnumerator execute()
    {
        if (!ZYVApplication.NetworkAvailable)
        {
            Response = new ZyvWebRequestCommand.WebResponseData(Data: null, NoNetwork, Headers: null, NoInternet);
            Fail(NoNetwork, NoInternet);
            yield break;
        }

        var url = string.Format(END_POINT, request.PlatformUrl) + (getErrorDetails ? "?format=json" : "");
        var post = new SubmitWWWPostingJSON(url, Body()) { MayBeRefused = true };
        yield return post;

        Response = post.Response;
        if (Response.Success && JSON.Deserialize<PlatformToken>(Response.Text) is var token && token.HasAccount())
            ReportAccount(token);
        else if (Response.Success)
            Outcome = CoreErrors.UNEXPECTED_EXCEPTION;
        else if (Response.HasNetworkError)
            Fail(ZyvWebRequestCommand.ErrorCodes.NetworkError, NoInternet);
        else if (Response.Code == BadRequest)
            Fail(BadRequest, Response.Text);
        else
            (Outcome, ErrorDetails) = (Response.Code, getErrorDetails ? JSON.Deserialize<RegistrationResponseError>(Response.Text) : null);
    }

    private static void ReportAccount(PlatformToken token) => AnalyticsSingleton.getManager().logAnalyticsMessage(new BaseAnalyticsMessage("AccountCreated", new()
    {
        ["device_id"] = DeviceUniqueIdentifier.ID,
        ["device_type"] = ZYVSystemInfo.deviceType.ToString(),
        ["occured"] = Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds(),
        ["client_platform"] = ZYVApplication.platform.ToString(),
        ["account_id"] = token.AccountID,
    }));

    private Dictionary<string, string> Body() => new()
    {
        ["FullName"] = request.Fullname,
        ["username"] = request.Username,
        ["password"] = request.Password,
        ["ScreenName"] = request.ScreenName,
        ["Language"] = languageCode.ToString(),
    };

    private void Fail(int code, string? reason) =>
        (Outcome, ErrorDetails) = (code, new RegistrationResponseError { Code = code, LocKey = reason });
}
