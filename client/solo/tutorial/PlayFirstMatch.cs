using System.Collections;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.menus.commands;

/// <summary>
/// From the tutorial straight to a game as the catalogue has it, against an opponent that makes mistakes but has a plan: to beat one
/// that plays at random would be no victory. About a saved game the player is asked first, and may also stay.
/// </summary>
internal sealed class PlayFirstMatch : Command
{
    protected override IEnumerator execute()
    {
        var game = Finder.FindOrThrow<OfflineMatchesManager>().GetOfflineMatchesOfType(ZOVMatchTypes.SoloType).Single().Clone();

        // Without them no set-up screen comes.
        game.clientMatchOptions = null;
        var configuring = new RunConfigureOfflineMatchFlow(new SerializedMatchComponent(game));
        yield return configuring;
        if (configuring.ConfiguredResult is not { } chosen)
            yield break;

        LeavingTable.StopPlay();
        LeavingTable.Resign(Finder.FindOrThrow<VeskMatch>());
        yield return chosen.saveData is null ? new PlayAnotherOfflineMatch(chosen) : new PlayOfflineMatch(chosen);
    }
}
