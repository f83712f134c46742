/*
 * Sends a request and waits for an accepted success, an accepted refusal or the end of the
 * session. Three listeners write their outcome into ResponseResult, and execute looks at it once
 * per step until it is no longer NONE. The end of the session is reported as Error in that result
 * and not as a failure of the command, so callers must read it to learn how the wait went.
 */
using System.Collections;
using Vesk.json.events;
using zyv.core.commands;

namespace zyv.core.session.commands;

public enum SessionResponseResult
{
    /// <summary>Still waiting, or stopped while it was.</summary>
    NONE = 0,
    Success = 1,
    Failure = 2,

    /// <summary>The session has ended.</summary>
    Error = 3,
}

/// <summary>
/// As <see cref="WriteToSessionAndAwaitResponse{TResponse}"/>, for a request that the server may refuse. Of all that happens
/// between two of its steps, the last counts.
/// </summary>
public class WriteToSessionAndAwaitResponse<TSuccessResponse, TFailureResponse>(
    SessionProvider sessionProvider,
    object messageToWrite,
    Predicate<TSuccessResponse>? successFilter = null,
    Predicate<TFailureResponse>? failureFilter = null,
    bool dispatchOffline = false) : Command where TSuccessResponse : ZYVEvent where TFailureResponse : ZYVEvent
{
    public SessionResponseResult ResponseResult { get; set; }

    public TSuccessResponse? SuccessResponse { get; set; }

    public TFailureResponse? FailureResponse { get; set; }

    /// <summary>Why the session ended, if it did.</summary>
    public ErrorInfo ErrorInfo { get; set; }

    protected override IEnumerator execute()
    {
        sessionProvider.AddListener<TSuccessResponse>(HandleSuccess);
        sessionProvider.AddListener<TFailureResponse>(HandleFailure);
        sessionProvider.AddListener<SessionProvider.Disconnected>(HandleDisconnected);
        try
        {
            // The listeners are in place by now because an offline message is dispatched within
            // this call. An answer given there is caught, and the loop below then ends without a
            // single yield. If sending throws, the finally block still removes them.
            SessionRequest.Send(sessionProvider, messageToWrite, dispatchOffline);
            while (ResponseResult == SessionResponseResult.NONE)
                yield return null;
        }
        finally
        {
            sessionProvider.RemoveListener<TSuccessResponse>(HandleSuccess);
            sessionProvider.RemoveListener<TFailureResponse>(HandleFailure);
            sessionProvider.RemoveListener<SessionProvider.Disconnected>(HandleDisconnected);
        }
    }

    private void HandleSuccess(TSuccessResponse response)
    {
        // Without a filter, any message of this type counts as the answer. One that the filter
        // rejects changes nothing, and the wait goes on.
        if (successFilter?.Invoke(response) ?? true)
            (ResponseResult, SuccessResponse) = (SessionResponseResult.Success, response);
    }

    private void HandleFailure(TFailureResponse response)
    {
        if (failureFilter?.Invoke(response) ?? true)
            (ResponseResult, FailureResponse) = (SessionResponseResult.Failure, response);
    }

    /// <summary>
    /// Leaves earlier responses in place: a success followed by a disconnect before the next step
    /// gives Error with SuccessResponse still set. Go by ResponseResult, not by which response is
    /// present.
    /// </summary>
    private void HandleDisconnected(SessionProvider.Disconnected end) =>
        (ResponseResult, ErrorInfo) = (SessionResponseResult.Error, SessionRequest.ErrorOf(end));
}
