using System.Collections;
using ravirorade.match.commands;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Leaves the match without giving it up.</summary>
/// <param name="toPlaymat">The player goes on to another table, and needs no menu.</param>
public sealed class SaveAndQuitMatch(bool toPlaymat) : Command
{
    protected override IEnumerator execute()
    {
        var model = MatchModel.Find();
        LeavingTable.StopPlay();
        yield return LeavingTable.TellServer(Finder.FindOrThrow<VeskMatch>(), Finder.FindOrThrow<SimpleGameMessageQueue>().GameID!, resign: false);
        yield return model.GetMatchExitCommand(returnToMenu: !toPlaymat);
    }
}
