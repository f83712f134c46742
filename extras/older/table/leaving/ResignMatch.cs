using System.Collections;
using ravirorade.match.commands;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Gives the match up and leads to the menus. Once the results have arrived, they lead there instead.</summary>
public sealed class ResignMatch : Command
{
    protected override IEnumerator execute()
    {
        var (model, queue) = (MatchModel.Find(), Finder.FindOrThrow<SimpleGameMessageQueue>());
        model.HasResigned = true;
        if (queue.GameCompletedRcvd && !model.IsTutorial())
            yield break;

        LeavingTable.StopPlay();
        var match = Finder.FindOrThrow<VeskMatch>();
        if (model.IsOfflineMatch)
            LeavingTable.Resign(match);
        else
            yield return LeavingTable.TellServer(match, queue.GameID!, resign: true);
        yield return model.GetMatchExitCommand(returnToMenu: true);
    }
}
