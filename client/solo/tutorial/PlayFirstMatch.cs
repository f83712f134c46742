using System.Collections;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.menus.commands;

/// <summary>
/// From the tutorial straight to a game against the easiest opponent. About a saved one the player is asked first, and may also stay.
/// </summary>
internal sealed class PlayFirstMatch : Command
{
    private const int EasiestLevel = 0;

    protected override IEnumerator execute()
    {
        var game = Finder.FindOrThrow<OfflineMatchesManager>().GetOfflineMatchesOfType(ZOVMatchTypes.SoloType).Single().Clone();
        game.players.Find(static player => !player.isHuman)!.aiLevel = EasiestLevel;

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
