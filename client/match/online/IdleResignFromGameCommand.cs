using System.Collections;
using Stage;
using Vesk.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;

namespace marro.match.timers;

/// <summary>The rules have given the player's seat to a computer, since nobody was there to play: it takes the player off the table.</summary>
[method: MessageCommandConstructor]
public sealed class IdleResignFromGameCommand(IdleResignFromGame msg) : Command
{
    public IdleResignFromGame Msg => msg;

    protected override IEnumerator execute()
    {
        Log.Info(nameof(IdleResignFromGame));
        yield return Finder.FindOrThrow<VeskOnlineMatch>().GetLeaveMatchDueToError();
    }
}
