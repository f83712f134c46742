using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace platformCore.friend;

/// <summary>
/// Asks something of the friends service, and ends with its answer. Without one it waits until it is interrupted: give it a
/// time limit.
/// </summary>
/// <remarks>The service doesn't say what it answers to. So any change of the list in question counts.</remarks>
public abstract class FriendRequest : Command, IFailable, IReceivesInterrupt
{
    public const int NotFound = 404;
    public const int NoAnswer = 408;

    private ErrorInfo? answer;

    public ErrorInfo Status() => answer ?? CutShortBy ?? ErrorInfo.NONE;

    public void Interrupted() => answer ??= NoAnswer;

    /// <returns>The list that the answer changes; none when there is nothing to ask for.</returns>
    protected abstract PlatformData? Ask(PlatformProvider provider);

    protected void Answer(ErrorInfo outcome) => answer = outcome;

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
            while (answer is null)
                yield return null;
        }
        finally
        {
            list?.OnUpdated -= Succeed;
            StopListening(provider);
        }
    }

    private void Succeed() => Answer(ErrorInfo.NONE);
}
