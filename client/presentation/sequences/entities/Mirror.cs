using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;

namespace marro;

/// <summary>The scene's mirror of the match, as the commands need it: a message may name an entity that it doesn't have.</summary>
internal static class Mirror
{
    public static Entities Current => EntitiesProvider.Find().Entities;

    public static EntityComponent? Find(this Entities entities, EntityID? id) => id is not null && entities.TryGetValue(id, out var entity) ? entity : null;

    /// <summary>Lets the views of the entity catch up in the next pass, if there is such an entity.</summary>
    public static void ReportChange(EntityID? id)
    {
        if (Current.Find(id) is { } entity)
            Finder.FindOrThrow<UpdateManager>().Add(entity);
    }
}
