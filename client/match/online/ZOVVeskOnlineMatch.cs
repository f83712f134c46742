using ravirorade.match.commands;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.vesk;

/// <summary>The table's end of a match on a server. It knows the ways out of this game's table.</summary>
public sealed class ZOVVeskOnlineMatch : VeskOnlineMatch
{
    /// <summary>For whoever has kept the others waiting and lost the seat: there is no game to return to.</summary>
    public override Command GetLeaveMatchDueToError() => new ZOVLeaveMatchDueToError("disconnect.idle");

    protected override void leaveMatchDueToError()
    {
        if (ZYVApplication.NetworkAvailable)
        {
            CommandUtil.Execute(new RegainTable(this) { IsHostSilent = true });
            return;
        }
        var service = new AwaitGameService(this);
        CommandUtil.Execute(service);
        CommandUtil.Execute(new ZOVLeaveMatchDueToError("disconnect.defaultReason") { OffersReturn = true, Awaited = service });
    }

    protected override void reloadMatch() => CommandUtil.Execute(new RegainTable(this) { IsSeatRefused = IsSeatRefused, IsSeatTaken = IsSeatTaken });
}
