using System.Collections;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.match.vesk;
using Stage;
using Vesk;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>From the results of a game on this device straight to the next one, with the same choices.</summary>
/// <param name="played">What the game was set up with, also if it has been continued since.</param>
internal sealed class PlayAnotherOfflineMatch(MatchInitData played) : Command
{
    private const int LevelOfPeople = -1;

    protected override IEnumerator execute()
    {
        // The next game belongs to whoever is logged in by now.
        Scenes.Find<ZOVVeskOfflineMatch>()?.Account?.Dispose();
        var next = new SerializedMatchComponent(played);
        foreach (var (seat, player) in played.players.Index())
            next.ConfigurePlayer(seat, player.isHuman ? LevelOfPeople : player.aiLevel, player.name);
        yield return new PlayOfflineMatch(next.Match);
    }
}
