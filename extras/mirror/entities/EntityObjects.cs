/*
 * Binds a scene object to an entity of the match's mirror. The start routine in EntityObject finds
 * the mirror's provider, waits until it is initialized, and puts what getEntity returns into the
 * SubscriptionProvider beside it. The subclasses differ only in how they look the entity up.
 */
using System.Collections;
using Stage;
using zyv.core.data;

namespace zyv.core.match.data;

/// <summary>
/// Lets all below its object show one entity, as soon as the match has a mirror. It needs a
/// <see cref="SubscriptionProvider"/> beside it.
/// </summary>
public abstract class EntityObject : Component, IOnStartedRoutine
{
    protected IEntitiesProvider entitiesProvider = null!;

    IEnumerator IOnStartedRoutine.OnStarted()
    {
        entitiesProvider = EntitiesProvider.Find();
        // Checked before the wait, so that a missing component shows at once and not only when the
        // mirror is ready.
        var provider = Get<SubscriptionProvider>()
            ?? throw new InvalidOperationException($"{Name} needs a {nameof(SubscriptionProvider)} beside its {GetType().Name}.");
        while (!entitiesProvider.Initialized)
            yield return null;

        if (getEntity() is { } entity)
            provider.Data = entity;
        else
            Log.Error($"Could not find entity for {Name}", this);
    }

    /// <summary>
    /// Called after the provider is initialized, so it may read Entities. On null an error is
    /// logged and the provider's data isn't set.
    /// </summary>
    protected abstract EntityComponent? getEntity();
}

public class PlayerObject : EntityObject
{
    /// <summary>
    /// Must be set before the mirror is ready, since the lookup isn't repeated when it changes.
    /// </summary>
    [Authored]
    public int PlayerIndex = -1;

    protected override EntityComponent? getEntity() => entitiesProvider.Entities.GetPlayerByIndex(PlayerIndex);
}

public class PlayerPileObject : EntityObject
{
    [Authored]
    public int PlayerIndex = -1;

    [Authored]
    public string PileName = "";

    protected override EntityComponent? getEntity() => entitiesProvider.Entities.GetPlayerPile(PlayerIndex, PileName);
}

public class PlaymatObject : EntityObject
{
    protected override EntityComponent? getEntity() => entitiesProvider.Entities.Playmat;
}

public class PlaymatPileObject : EntityObject
{
    [Authored]
    public string PileName = "";

    protected override EntityComponent? getEntity() => entitiesProvider.Entities.GetPlaymatPile(PileName);
}
