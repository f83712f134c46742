using Vesk.entities;
using Vesk.messages;
using vesk.archetypes;

namespace Vesk.actions;

/// <summary>Tells the players of the target and of all that lies below it, each before its children.</summary>
public sealed class AddEntity(Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        if (!Match.HasAudience)
            yield break;

        var target = Target;
        yield return EntityMessages.Added(target).Send(Match);
        yield return EntityMessages.Introduced(target).Send(Match);
        foreach (var child in target.Children)
            yield return new AddEntity(Match).For(this, child);
    }
}

/// <summary>Makes an entity of an archetype and tells the players.</summary>
/// <param name="postCreate">The chance to complete the entity before anybody hears of it.</param>
public sealed class CreateEntity(Archetype archetype, Entity parent, Match m, Action<Entity>? postCreate = null) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        var registry = ArchetypesSingleton.getArchetypes()
            ?? throw new InvalidOperationException("There are no archetypes yet. The game's registry must be made first.");
        var entity = registry.CreateEntity(archetype, Match, null, parent);
        postCreate?.Invoke(entity);
        yield return new AddEntity(Match).For(this, entity);
    }
}

/// <summary>Takes the target out of the match. What lies below it stays there, and stays known.</summary>
public sealed class DestroyEntity(Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        var target = Target;
        target.MoveTo(null);
        Entities.Remove(target.EntityID);
        if (Match.HasAudience)
            yield return new EntityDestroyed { EntityID = target.EntityID }.Send(Match);
    }
}
