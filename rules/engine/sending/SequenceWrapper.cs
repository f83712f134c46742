using Vesk.attributes;
using Vesk.entities;

namespace Vesk.actions;

/// <summary>An action inside a sequence of its own. Run again, it goes under the same identifier.</summary>
public sealed class SequenceWrapper<TAct>(string sequenceName, TAct action, Match m) : Action(m) where TAct : Action
{
    private readonly SequenceHelper sequenceHelper = new(sequenceName, m);
    private PlayerEntity? forPlayer;

    public SequenceWrapper<TAct> Has<T>(AttributeDefinition<T> attribute, T value)
    {
        sequenceHelper.Has(attribute, value);
        return this;
    }

    /// <summary>Shows both ends to this player only.</summary>
    public SequenceWrapper<TAct> ForPlayer(PlayerEntity forPlayer)
    {
        this.forPlayer = forPlayer;
        return this;
    }

    public override IEnumerable<Action> execute()
    {
        yield return forPlayer is null ? sequenceHelper.Start() : sequenceHelper.Start(forPlayer);
        yield return action.InheritContext(this);
        yield return forPlayer is null ? sequenceHelper.Stop() : sequenceHelper.Stop(forPlayer);
    }
}
