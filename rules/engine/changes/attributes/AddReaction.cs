using Vesk.attributes;
using Vesk.entities;
using Vesk.reactions;

namespace Vesk.actions;

/// <summary>Gives the player one more reaction against an opponent's play.</summary>
public sealed class AddReaction(PlayerEntity p, OpponentReaction r, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        yield return new AddToListAttribute<OpponentReaction>(JYAttributes.Reactions, r, Match).For(this, p);
    }
}
