using System.Collections;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.session;

namespace marro.matchMaking.commands;

/// <summary>The player's turn is over: asks the lobby, if one is open, for the next one of this game.</summary>
[method: MessageCommandConstructor(isOverride: true)]
public sealed class PBMTurnFinishedCommand(PBMTurnFinished message) : Command
{
    protected override IEnumerator execute()
    {
        if (Finder.TryFind<MatchModel>()?.GameID == message.GameID && Finder.TryFind<SessionProvider>() is { Initialized: true } hub)
            hub.Write(new PlayPBMTurn(message.GameID));
        yield break;
    }
}
