using System.Collections;
using System.Text.Json;
using zyv.core.account.messages;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.json;

namespace zyv.core.platform.auth;

/// <summary>Asks the account service for a login token, and leaves it to the caller what becomes of it.</summary>
/// <param name="authServerURL">The whole address.</param>
public abstract class GetPlatformTokenBase(string authServerURL) : FailableCommand
{
    private const string AccountIsBanned = "Account is banned.";
    private const int Forbidden = (int)ApiStatus.Forbidden;

    protected string authServerURL { get; } = authServerURL;

    /// <summary>The HTTP status, or <see cref="ZyvWebRequestCommand.ErrorCodes.NetworkError"/> if no whole answer came.</summary>
    public long ResponseCode { get; private set; }

    /// <summary>The service's reasons, if it gave any.</summary>
    public AuthResponseError? ResponseError { get; private set; }

    public PlatformToken? PlatformToken { get; private set; }

    protected override ErrorInfo Outcome
    {
        get => Completed ? base.Outcome : throw new InvalidOperationException("Command not completed");
        set => base.Outcome = value;
    }

    protected abstract HttpPostRequest generateHttpPostRequest();

    protected override IEnumerator execute()
    {
        var request = generateHttpPostRequest();
        yield return request;

        var answer = request.Response;
        ResponseCode = answer.HasNetworkError ? ZyvWebRequestCommand.ErrorCodes.NetworkError : answer.Code;
        Outcome = answer.HasNetworkError ? CoreErrors.UNEXPECTED_EXCEPTION : Read(answer.Text!, answer.HasHttpError);
    }

    private ErrorInfo Read(string text, bool isError)
    {
        try
        {
            if (isError)
                ResponseError = text == AccountIsBanned ? Banned() : AuthResponseError.Read(text);
            else
                PlatformToken = JsonHelper.Deserialize<PlatformToken>(text);
            return ResponseError is null ? ErrorInfo.NONE : (int)ResponseCode;
        }
        catch (JsonException unreadable)
        {
            return unreadable;
        }
    }

    private static AuthResponseError Banned() =>
        new(new RegistrationResponseError { Code = Forbidden, Text = AccountIsBanned, LocKey = "error.accounts.banned" });
}
