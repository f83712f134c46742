using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace platformCore.scoreboard;

/// <summary>
/// Tells the scoreboard of one event. It has succeeded if the scoreboard has taken the event or finds it wrong, as asking again wouldn't help
/// then. Any other refusal may be about the login or the service, and another time it may go well.
/// </summary>
public sealed class PostScoreboardEvent : FailableCommand
{
    private const int NotPosted = -1;
    private const int BadRequest = 400;

    private readonly HttpPostRequest? request;

    /// <param name="url">If it is empty there is no scoreboard, and the command succeeds without a request.</param>
    public PostScoreboardEvent(string token, string url, string client, string evt, int delta)
    {
        Outcome = NotPosted;
        if (string.IsNullOrEmpty(url))
            return;
        request = new HttpPostRequest(
            FormattableString.Invariant($"{url}/scoreboard/v1/scores?product={Uri.EscapeDataString(client)}&event={Uri.EscapeDataString(evt)}&delta={delta}"),
            Array.Empty<byte>(),
            TokenHeader.With(token));
    }

    /// <summary>Otherwise the service is out of reach, and no other event would fare better. One that breaks may do so at this event alone.</summary>
    public bool WasAnswered { get; private set; }

    protected override IEnumerator execute()
    {
        if (request is not null)
            yield return request;

        var answer = request?.Response ?? default;
        WasAnswered = !answer.HasNetworkError;
        Outcome = answer.Success || (WasAnswered && answer.Code == BadRequest)
            ? ErrorInfo.NONE
            : new ErrorInfo { Code = answer.Code, Exception = new Exception(answer.ErrorMessage ?? "The scoreboard has failed.") };
    }
}
