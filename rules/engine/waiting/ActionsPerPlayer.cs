using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>A match that can name its players.</summary>
public interface IHasPlayers<out TPlayerType> where TPlayerType : PlayerEntity
{
    IEnumerable<TPlayerType> PlayersEnumerable { get; }
}

/// <summary>A match whose players may share one device.</summary>
public interface IHasPassAndPlay<in TPlayerType> where TPlayerType : PlayerEntity
{
    Action passToPlayerAction(TPlayerType player);
}

/// <summary>
/// Runs one action for each player: on a shared device one after another, with a hand-over before each, otherwise all at
/// once.
/// </summary>
/// <param name="actGen">Builds a player's action; told true, the action mustn't wait for its answer by itself.</param>
/// <param name="playerSort">Who comes first on a shared device; whoever holds it, unless given.</param>
/// <param name="requiresPass">Whether a hand-over comes before this player; always, unless given.</param>
public sealed class ActionsPerPlayer<TMatchWithPlayers, TPlayerType>(
    TMatchWithPlayers m,
    Func<TPlayerType, bool> condition,
    Func<TPlayerType, bool, Action> actGen,
    Func<TPlayerType, Action>? passToPlayerAction = null,
    Func<TPlayerType, int>? playerSort = null,
    Func<TPlayerType, bool>? requiresPass = null) : Action(m)
    where TMatchWithPlayers : Match, IHasPlayers<TPlayerType>
    where TPlayerType : PlayerEntity
{
    public override IEnumerable<Action> execute() => m.IsPassAndPlay ? OneAfterAnother() : [AllAtOnce()];

    private IEnumerable<Action> OneAfterAnother()
    {
        foreach (var player in m.PlayersEnumerable.OrderBy(playerSort ?? WhoeverHoldsTheDeviceFirst()))
        {
            if (!condition(player))
                continue;
            if ((requiresPass is null || requiresPass(player)) && PassTo(player) is { } handOver)
                yield return handOver;
            yield return actGen(player, false);
        }
    }

    private Action? PassTo(TPlayerType player) =>
        passToPlayerAction is not null ? passToPlayerAction(player) : (m as IHasPassAndPlay<TPlayerType>)?.passToPlayerAction(player);

    private Func<TPlayerType, int> WhoeverHoldsTheDeviceFirst()
    {
        var holder = m.Playmat.GetAttributeValue(JYAttributes.PassedToPlayerID, AccountID.Empty);
        return player => player.AccountID == holder ? 0 : 1;
    }

    // Each player's action runs as steps of this one, so it takes its context from here.
    private SimultaneousAction AllAtOnce() => new(
        [.. m.PlayersEnumerable.Where(condition).Select(player => actGen(player, true).InheritContext(this).GetEnumerator())],
        m);
}
