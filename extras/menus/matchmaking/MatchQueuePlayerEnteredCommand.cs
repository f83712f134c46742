using System.Collections;
using zyv.core.commands;
using zyv.core.matchmaking.messages;

namespace marro.matchMaking.commands;

/// <summary>A queue shows nobody who else waits in it.</summary>
public sealed class MatchQueuePlayerEnteredCommand : Command
{
    public static Command FromMessage(MatchQueuePlayerEntered message) => new MatchQueuePlayerEnteredCommand();

    protected override IEnumerator execute()
    {
        yield break;
    }
}
