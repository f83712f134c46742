using System.Collections;
using marro.match.hud;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.session;

namespace marro.matchMaking.commands;

/// <summary>The player's turn is over: asks for the next one of this game, and points at the other games that wait.</summary>
/// <remarks>It is made at every table that hears the message, also at one without a lobby or that button.</remarks>
[method: MessageCommandConstructor(isOverride: true)]
public sealed class PBMTurnFinishedCommand(PBMTurnFinished message) : Command
{
    protected override IEnumerator execute()
    {
        if (Finder.TryFind<MatchModel>()?.GameID == message.GameID && Finder.TryFind<SessionProvider>() is { Initialized: true } hub)
            hub.Write(new PlayPBMTurn(message.GameID));
        Finder.TryFind<PlaymatNextGameButton>()?.Hint();
        yield break;
    }
}
