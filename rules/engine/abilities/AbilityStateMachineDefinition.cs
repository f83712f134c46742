using Vesk.context;
using Vesk.messages;

namespace Vesk.entities;

/// <summary>What an ability does in one of its steps.</summary>
public delegate IEnumerable<Action> StateBehavior<in ActiveAbilityType, in MatchType>(
    ActiveAbilityType activeAbility, MatchType match, Context context);

/// <summary>
/// An ability in steps. Each run does one: whatever behaviour wants to go on names the next with
/// <see cref="ActiveAbility.AdvanceExecutionState"/>.
/// </summary>
public abstract class AbilityStateMachineDefinition<ActiveAbilityType, MatchType> : AbilityDefinitionForGame<MatchType>
    where ActiveAbilityType : ActiveAbility
    where MatchType : Match
{
    public const int BeginExecutionState = ActiveAbility.BeginExecutionState;
    public const int CompletedExecutionState = ActiveAbility.CompletedExecutionState;

    protected readonly Dictionary<int, StateBehavior<ActiveAbilityType, MatchType>> StateBindings = [];

    protected AbilityStateMachineDefinition(MatchType m, string name, PlayerEntity? owningPlayer) : base(m, name, owningPlayer) =>
        BindFirstAndLastStep();

    protected AbilityStateMachineDefinition(SerializedEntity se, MatchType m, Entity? parent) : base(se, m, parent) =>
        BindFirstAndLastStep();

    private void BindFirstAndLastStep()
    {
        AddBinding(BeginExecutionState, BeginExecution);
        AddBinding(CompletedExecutionState, CompletedExecution);
    }

    /// <summary>Each step has one behaviour; a second one is an error.</summary>
    protected void AddBinding(int state, StateBehavior<ActiveAbilityType, MatchType> behavior) => StateBindings.Add(state, behavior);

    protected abstract IEnumerable<Action> BeginExecution(ActiveAbilityType activeAbility, MatchType match, Context context);
    protected virtual IEnumerable<Action> CompletedExecution(ActiveAbilityType activeAbility, MatchType match, Context context) => [];

    /// <summary>The current step of the use that the match runs. Nothing when it runs none.</summary>
    public override IEnumerable<Action> Action(Match match, Context context) =>
        match is MatchType game && match is IHasAbilityStateStack<ActiveAbilityType> { ActiveAbility: { } running }
            ? RunStateMachine(running, game, context)
            : [];

    public IEnumerable<Action> RunStateMachine(ActiveAbilityType activeAbility, MatchType match, Context context) =>
        ExecuteState(activeAbility.CurrentExecutionState, activeAbility, match, context);

    /// <summary>Goes to the step and does it. An unknown step changes nothing.</summary>
    public IEnumerable<Action> ExecuteState(int state, ActiveAbilityType activeAbility, MatchType match, Context context)
    {
        if (!StateBindings.TryGetValue(state, out var behavior))
            yield break;

        activeAbility.AdvanceExecutionState(state);
        foreach (var action in behavior(activeAbility, match, context))
            yield return action;
    }
}
