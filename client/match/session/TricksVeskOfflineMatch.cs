using marro.src.account;
using ravirorade.match.vesk;
using tricks.vesk;
using Vesk;
using Vesk.utils.ids;

namespace tricks.match;

/// <summary>Hosts a match of the card game on this device.</summary>
public sealed class TricksVeskOfflineMatch : GenericZOVVeskOfflineMatch<TricksMatch>
{
    protected override AccountID getLocalPlayerAccountId(MatchInitData mid) => AccountUtils.GetLocalAccountID();

    /// <summary>The menus fill the seats in the list that every game has. The rules read the card game's own.</summary>
    protected override void configurePlayers(MatchInitData mid)
    {
        foreach (var (seat, player) in (((TricksMatchInitData)mid).tricksPlayers ?? []).Zip(mid.players))
        {
            (seat.accountID, seat.isHuman, seat.aiLevel) = (player.accountID, player.isHuman, player.aiLevel);
            if (!string.IsNullOrEmpty(player.name))
                seat.name = player.name;
        }
    }
}
