using System.Collections;
using Vesk.json;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace zyv.core.platform.auth;

/// <summary>Has the account service invite somebody to the game, in the name of whoever is logged in.</summary>
/// <param name="recipient">An e-mail address or a screen name.</param>
/// <param name="locale">The language to write in.</param>
public sealed class SendInvitationEmail(string platformAccountURI, string client, string recipient, string locale) : FailableCommand
{
    private static readonly Dictionary<string, string> headers = new() { ["Content-Type"] = "application/json; charset=UTF-8" };

    private readonly Body body = new() { From = PlatformProvider.Token, To = recipient, Locale = locale, Client = client };

    protected override ErrorInfo Outcome { get; set; } = CoreErrors.UNEXPECTED_EXCEPTION;

    protected override IEnumerator execute()
    {
        var request = new HttpPostRequest($"{platformAccountURI}/account/v2/sendinvitationemail", JSON.ToJSON(body), headers);
        yield return request;

        var answer = request.Response;
        Outcome = answer switch
        {
            { HasNetworkError: true } => new Exception(answer.ErrorMessage),
            { Code: < 200 or > 299 } => new ErrorInfo { Code = answer.Code, Exception = new Exception(answer.Text) },
            _ => ErrorInfo.NONE,
        };
    }

    internal sealed class Body
    {
        [JsonName("from")] public PlatformToken? From;
        [JsonName("to")] public string? To;
        [JsonName("locale")] public string? Locale;
        [JsonName("client")] public string? Client;
    }
}
