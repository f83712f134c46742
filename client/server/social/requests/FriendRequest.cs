using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;
using zyv.core.platform.websocket;

namespace platformCore.friend;

/// <summary>
/// Asks something of the friends service, and ends with its answer. Without one it waits until it is interrupted: give it a
/// time limit.
/// </summary>
/// <remarks>The service doesn't say what it answers to. So any change of the list in question counts.</remarks>
public abstract class FriendRequest : FailableCommand, IReceivesInterrupt
{
    public const int NotFound = 404;
    public const int NoAnswer = 408;

    private bool isAnswered;

    public void Interrupted() => CutShortBy = NoAnswer;

    /// <returns>The list that the answer changes; none when there is nothing to ask for.</returns>
    protected abstract PlatformData? Ask(PlatformProvider provider);

    protected void Answer(ErrorInfo outcome) => (Outcome, isAnswered) = (outcome, true);

    /// <summary>At any kind of end.</summary>
    protected virtual void StopListening(PlatformProvider provider)
    {
    }

    protected override IEnumerator execute()
    {
        var provider = Finder.FindOrThrow<PlatformProvider>();
        var list = Ask(provider);
        list?.OnUpdated += Succeed;
        try
        {
            while (!isAnswered)
            {
                // What can't be sent is dropped, and the lists that come with the next connection are no answer to it.
                if (provider.platformSocket?.State != PlatformWebSocket.SocketState.Authenticated)
                    list?.OnUpdated -= Succeed;
                yield return null;
            }
        }
        finally
        {
            list?.OnUpdated -= Succeed;
            StopListening(provider);
        }
    }

    private void Succeed() => Answer(ErrorInfo.NONE);
}
