using Vesk.attributes;
using Vesk.messages;

namespace Vesk.entities;

/// <summary>
/// One use of an ability that takes several steps. It remembers the step in an attribute, so that a saved game goes on
/// there.
/// </summary>
public class ActiveAbility : Entity
{
    public const int BeginExecutionState = 0;
    public const int CompletedExecutionState = int.MaxValue;

    public ActiveAbility(Match m, string name) : base(m, name) => AdvanceExecutionState(BeginExecutionState);
    public ActiveAbility(SerializedEntity se, Match match, Entity? parent) : base(se, match, parent) { }

    public int CurrentExecutionState => GetAttributeValue(CoreAttributes.AbilityExecutionState, BeginExecutionState);

    public void AdvanceExecutionState(int executionState) => SetAttribute(CoreAttributes.AbilityExecutionState, executionState);
}

/// <summary>A match in which an ability may start another before it is done.</summary>
public interface IHasAbilityStateStack<ActiveAbilityType> where ActiveAbilityType : ActiveAbility
{
    /// <summary>The one that runs now.</summary>
    ActiveAbilityType? ActiveAbility { get; }
    IEnumerable<ActiveAbilityType> AbilityStack { get; }

    ActiveAbilityType PushNewAbility(params object[] parameters);
    void PopAbility(ActiveAbilityType ability);
}

/// <summary>An ability that can go on where it stopped.</summary>
public interface IResumableAbility
{
    IEnumerable<Action> Resume();
}
