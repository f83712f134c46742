using System.Collections;
using Vesk.json.events;
using zyv.core.commands;

namespace zyv.core.session.commands;

/// <summary>
/// Writes a message and waits for its answer, or fails with the end of the session. It has no time limit: give it one with
/// <c>InterruptAfter</c>.
/// </summary>
/// <param name="responseFilter">Tells the answer from other messages of its type.</param>
/// <param name="dispatchOffline">The message goes to the hub's own listeners, not to the server.</param>
public class WriteToSessionAndAwaitResponse<TResponse>(
    SessionProvider sessionProvider, object messageToWrite, Predicate<TResponse>? responseFilter = null, bool dispatchOffline = false)
    : FailableCommand where TResponse : ZYVEvent
{
    public TResponse? Response { get; private set; }

    protected override IEnumerator execute()
    {
        // Before the message leaves: offline, the answer comes within that call.
        sessionProvider.AddListener<TResponse>(HandleResponse);
        sessionProvider.AddListener<SessionProvider.Disconnected>(HandleDisconnected);
        try
        {
            SessionRequest.Send(sessionProvider, messageToWrite, dispatchOffline);
            while (Response is null && Outcome.Succeeded)
                yield return null;
        }
        finally
        {
            sessionProvider.RemoveListener<TResponse>(HandleResponse);
            sessionProvider.RemoveListener<SessionProvider.Disconnected>(HandleDisconnected);
        }
    }

    private void HandleResponse(TResponse response)
    {
        if (responseFilter?.Invoke(response) ?? true)
            Response = response;
    }

    private void HandleDisconnected(SessionProvider.Disconnected end) => Outcome = SessionRequest.ErrorOf(end);
}
