/*
 * Rebuilds a group's rows whenever its versioned model is dirty; derived classes only decide which
 * rows there are and in what order.
 */
using Stage;
using Vesk.utils;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;
using ravirorade.menus.prompts.behaviours;

namespace ravirorade.menus;

/// <summary>Makes a row for each player of a group.</summary>
public abstract class FriendsGroupRenderer<TGroup> : VersionedSubscriber<TGroup> where TGroup : class, IVersionedModel
{
    [Authored] internal ProviderInstantiator providerInstantiator = null!;

    private readonly VersionedList<DataComposition> shown = [];

    protected abstract IEnumerable<DataComposition> RowsOf(TGroup group, FriendRows rows);

    protected sealed override void dirtyUpdate()
    {
        // Must sit below a FriendsListPromptBehaviour, whose shared cache returns the same
        // description for an unchanged player.
        shown.Set(RowsOf(Model, GetAbove<FriendsListPromptBehaviour>()!.Rows));
        providerInstantiator.Model = shown;
    }
}
