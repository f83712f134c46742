using System.Collections;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.match.vesk;
using Stage;
using Vesk;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>From one table on this device straight to a new game at the next, with the choices of an earlier set-up.</summary>
/// <param name="chosen">No save may hang on it.</param>
internal sealed class PlayAnotherOfflineMatch(MatchInitData chosen) : Command
{
    private const int LevelOfPeople = -1;

    protected override IEnumerator execute()
    {
        // The next game belongs to whoever is logged in by now.
        Scenes.Find<ZOVVeskOfflineMatch>()?.Account?.Dispose();
        var next = new SerializedMatchComponent(chosen);
        foreach (var (seat, player) in chosen.players.Index())
            next.ConfigurePlayer(seat, player.isHuman ? LevelOfPeople : player.aiLevel, player.name);
        yield return new PlayOfflineMatch(next.Match);
    }
}
