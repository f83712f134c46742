using Vesk.attributes;
using Vesk.entities;
using Vesk.events;

namespace Vesk.actions;

/// <summary>Keeps actions for the start of one turn of one player, and runs them then in that player's name.</summary>
/// <remarks>Only in a game that fires <see cref="PrePlayerTurn"/>. The card game doesn't.</remarks>
/// <param name="playerNum">The player's seat.</param>
public sealed class ScenarioTurnSetup(Match m, IEnumerable<Action> actions, int playerNum, int turn) : Action(m)
{
    public const string PrePlayerTurn = "PrePlayerTurn";

    public override IEnumerable<Action> execute()
    {
        var player = Match.GetPlayerByIndex<PlayerEntity>(playerNum)!;
        var turnBegins = new Event(PrePlayerTurn).Where(
            fired => fired.Source.OwningPlayer == player && Match.Playmat.GetAttribute(JYAttributes.OnTurn).Value == turn);

        // Wrapped, since a reaction itself takes the context in which the event fired.
        yield return new AnonymousAction(_ => new ChainedAction(Match, actions).WithContext(player), Match).WhenOnce(turnBegins);
    }
}
