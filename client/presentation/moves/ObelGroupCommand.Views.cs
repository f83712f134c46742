using Stage;
using Vesk.utils.ids;
using zyv.core.match;

namespace marro;

// From the entities that were gathered to the views that fly.
public partial class ObelGroupCommand
{
    /// <summary>A pile that was cleared since the group was made counts as one without a view.</summary>
    private ContainerView? PresentView(ContainerView? known, EntityID? id) =>
        Bound(known) ?? Bound(viewManager.TryContainerViewFor(id));

    private static ContainerView? Bound(ContainerView? pile) => pile.IsLive() && pile.data is not null ? pile : null;

    private void GatherViews()
    {
        foreach (var (id, slot) in entityIDsAndSlots)
        {
            if ((IsIntroduce ? ViewToIntroduce(id) : ViewToMove(id)) is not { } view)
                continue;

            context.AddView(IsIntroduce ? SlotAmongSiblings(view.data!) ?? slot : slot, view);
            context.sequenceName = seqNameRemaps.GetValueOrDefault(id, context.sequenceName);
            BookFlights();
            if (view.parent is not ContainerView pile || !pile.Holds(view))
                flights[^1].Hide();
        }
    }

    private UnitView? ViewToMove(EntityID id)
    {
        if (viewManager.HasViewFor(id))
            return viewManager.RegenerateViewFor(id);
        if (!entities.TryGetValue(id, out var entity))
        {
            Log.Warning($"Couldn't get entity for {id}");
            return null;
        }

        var start = context.start!;
        var view = start.CreateView(entity);
        start.AddView(view, start.views.Count);
        return view;
    }

    private UnitView? ViewToIntroduce(EntityID id)
    {
        if (!entities.TryGetValue(id, out var entity))
        {
            Log.Warning($"couldn't find entity: {id}");
            return null;
        }
        if (Destination.ViewForComponent(entity) is not null || context.views.Exists(view => view.data == entity))
            return null;

        // An earlier group of the sequence may have taken the card elsewhere. It can't have a second view.
        if (viewManager.TryViewFor(id) is { } shown)
            return entity.Parent == Destination.data ? shown as UnitView : null;
        return Destination.CreateView(entity);
    }

    /// <summary>An introduction names no slot, but the mirror knows after which cards the new one lies.</summary>
    private int? SlotAmongSiblings(EntityComponent entity) => entity.Parent is { } pile && pile == Destination.data
        ? pile.Children.TakeWhile(sibling => sibling != entity)
            .Count(sibling => Destination.ViewForComponent(sibling) is not null || context.views.Exists(view => view.data == sibling))
        : null;

    /// <summary>The cards have gone to a pile that isn't shown.</summary>
    private void DiscardViews()
    {
        foreach (var (id, slot) in entityIDsAndSlots)
        {
            if (viewManager.TryViewFor(id) is not UnitView view)
                continue;
            context.AddView(slot, view);
            Discard(view);
        }
    }
}
