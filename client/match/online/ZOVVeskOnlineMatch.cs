using ravirorade.match.commands;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.vesk;

/// <summary>The table's end of a match on a server. It knows the ways out of this game's table.</summary>
public sealed class ZOVVeskOnlineMatch : VeskOnlineMatch
{
    /// <summary>For whoever has kept the others waiting and lost the seat: there is no game to return to.</summary>
    public override Command GetLeaveMatchDueToError() => new ZOVLeaveMatchDueToError("disconnect.idle");

    protected override void leaveMatchDueToError() => AskToReturn("disconnect.defaultReason");

    protected override void reloadMatch()
    {
        var isPlayedElsewhere = IsSeatRefused && SecondDevice.NoteRefusal(GameSession!.GameID!);
        if (isPlayedElsewhere)
            AskToReturn("disconnect.duplicatelogin");
        else
            CommandUtil.Execute(new ZOVReloadMatch());
    }

    private static void AskToReturn(string reasonKey) => CommandUtil.Execute(new ZOVLeaveMatchDueToError(reasonKey) { OffersReturn = true });
}
