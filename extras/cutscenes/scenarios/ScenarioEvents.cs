using PilkVesk.actions;
using Stage;
using Vesk;
using Vesk.actions;
using Vesk.events;
using Action = Vesk.actions.Action;

namespace marro;

/// <summary>Runs its children whenever an event of the rules fires.</summary>
public sealed class ScenarioWhen : ScenarioActionGroup
{
    [Authored]
    public string eventName = "";

    public override Action GetAction(Match match) => base.GetAction(match).When(new Event(eventName));

    protected override string getHeader() => $"{base.getHeader()} event:{eventName}";
}

/// <summary>Runs its children the next time an event of the rules fires.</summary>
public sealed class ScenarioWhenOnce : ScenarioActionGroup
{
    [Authored]
    public string eventName = "";

    public override Action GetAction(Match match) => base.GetAction(match).WhenOnce(new Event(eventName));

    protected override string getHeader() => $"{base.getHeader()} event:{eventName}";
}

/// <summary>Answers each firing of an event with one child: the first, unless its action is an <see cref="IEventFiredCommand"/> that declines.</summary>
public sealed class ScenarioRunOnePerEvent : ScenarioActionGroup
{
    [Authored]
    public string eventID = "";

    public override Action GetAction(Match match) => new RunOnePerEventConditional(match, GetActions(match), eventID);
}

/// <summary>Runs its children once, at the start of one turn of one player, in that player's name.</summary>
/// <inheritdoc cref="ScenarioTurnSetup" path="/remarks"/>
public sealed class ScenarioTurn : ScenarioActionGroup
{
    /// <summary>The player's seat.</summary>
    [Authored]
    public int playerNum;

    [Authored]
    public int turn;

    public override Action GetAction(Match match) => new ScenarioTurnSetup(match, GetActions(match), playerNum, turn);
}
