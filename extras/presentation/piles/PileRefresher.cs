using zyv.core;
using zyv.core.match;

namespace marro;

/// <summary>
/// Keeps a pile that no move ever reaches, such as one in a dialog, in step with its entity: cards appear and vanish without a
/// flight. On a registered pile it does nothing.
/// </summary>
public sealed class PileRefresher : Observer
{
    /// <summary>Those that show a child of the entity. What others have put into the pile is left alone.</summary>
    private readonly HashSet<UnitView> knownViews = [];

    private ContainerView container => field ??= transform.GetComponentOnAncestorOrThrow<ContainerView>();

    public override void DirtyUpdate()
    {
        if (parent?.data is not { } pile || container.register)
            return;

        // First, or the new cards would count these when they take their slots.
        var viewsToRemove = knownViews.Where(view => view.data?.Parent != pile).ToList();
        foreach (var view in viewsToRemove)
            view.UnparentAndDespawn();

        for (var slot = 0; slot < pile.Children.Count; slot++)
            Track(container.ViewForComponent(pile.Children[slot]) ?? AddViewFor(pile.Children[slot], slot));
        container.LayoutViews();
    }

    private UnitView AddViewFor(EntityComponent card, int slot)
    {
        var view = container.CreateView(card);
        container.AddView(view, slot);
        return view;
    }

    private void Track(UnitView view)
    {
        if (knownViews.Add(view))
            view.poolable.OnDespawn.Add(Forget);
    }

    private void Forget(PoolableItem card)
    {
        card.OnDespawn.Remove(Forget);
        knownViews.Remove(card.Get<UnitView>()!);
    }
}
