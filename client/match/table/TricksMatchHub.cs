using ravirorade.match.behaviours;
using Vesk.messages;
using zyv.core.match;

namespace tricks.match;

/// <summary>The hub of the card game's table.</summary>
public class TricksMatchHub : ZOVMatchHub
{
    protected override Entities createEntities(SerializedGameState gameState) => new TricksEntities(gameState.PlayerAccounts!, gameState.Entities!);
}
