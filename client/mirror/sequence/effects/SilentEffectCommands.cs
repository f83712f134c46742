using System.Collections;
using zyv.core.match.commands;

namespace marro;

/// <summary>The table shows nothing for an effect that is only a name.</summary>
[method: MessageCommandConstructor]
public sealed class GameEffectMessageCommand(GameEffectMessage message) : SequenceEffect<GameEffectMessage>(message)
{
    protected override IEnumerator execute()
    {
        yield break;
    }
}

/// <summary>The table keeps no log of the game.</summary>
[method: MessageCommandConstructor]
public sealed class GameLogMessageCommand(GameLogMessage message) : SequenceEffect<GameLogMessage>(message)
{
    protected override IEnumerator execute()
    {
        yield break;
    }
}
