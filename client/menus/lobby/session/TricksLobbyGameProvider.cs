using ravirorade.menus;
using ravirorade.vesk.data;
using Vesk.utils.ids;

namespace tricks.menus;

/// <summary>The card game's lobby, where a player waits for one casual game at a time.</summary>
public sealed class TricksLobbyGameProvider : ZOVLobbyGameProvider
{
    public override GameID? SeatInTheWay(GameID gameID) => OtherSeat(gameID, ZOVMatchTypes.CasualType);

    /// <summary>Whoever has opened it.</summary>
    public override bool HasAlreadyPendingCasualGame() => GamesOfPlayer(ZOVMatchTypes.CasualType).Any();
}
