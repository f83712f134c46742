using System.Collections;
using zyv.core.commands;
using zyv.core.matchmaking.messages.incoming;

namespace marro.matchMaking.commands;

/// <summary>Nobody is told how long the search may take, since such guesses are mostly wrong.</summary>
public sealed class MatchQueueEnteredCommand : Command
{
    public static Command FromMessage(MatchQueueEntered message) => new MatchQueueEnteredCommand();

    protected override IEnumerator execute()
    {
        yield break;
    }
}
