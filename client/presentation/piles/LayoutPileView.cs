using System.Collections;
using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// Leaves the places of its cards to the <see cref="IViewLayout"/> beside it, and their order to the <see cref="IViewSorter"/>
/// there, if it has one. Each card lies at the origin of the transform that the layout gives it.
/// </summary>
public class LayoutPileView : ContainerView
{
    private readonly List<UnitView> layoutSortedViews = [];
    private IViewLayout? layout;
    private IViewSorter? sorter;

    public override void InitProperties()
    {
        base.InitProperties();
        layout = Get<IViewLayout>();
        layout?.Init();
        sorter = Get<IViewSorter>();
    }

    public override void LayoutViews()
    {
        layoutSortedViews.Clear();
        layoutSortedViews.AddRange(HeldViews);
        sorter?.SortViews(layoutSortedViews);
        layout?.Layout(layoutSortedViews);

        foreach (var view in layoutSortedViews)
        {
            var request = SlotRequestOf(view);
            if (layout is null)
                (request.Position, request.Parent) = (LocalTransform.IdentityTransform, t);
            else
                layout.UpdatePosition(view, request);
            view.UpdatePosition(request);
        }
    }

    public override void GetPositionsFor(MoveContext context, LocalTransform[] retVal) => Array.Fill(retVal, LocalTransform.IdentityTransform);

    public override Transform ContainerForViewAndSlot(UnitView view, int slot)
    {
        if (layout is not null)
            return layout.GetSlotFor(view, slot);

        Log.Warning($"No layout component connected for pile {data?.EntityName}", this);
        return base.ContainerForViewAndSlot(view, slot);
    }

    public override IEnumerator OnEntitiesRemoved(MoveContext context)
    {
        layout?.OnViewsRemoved(context.views);
        sorter?.SortViews(HeldViews);
        layout?.Layout(HeldViews);
        yield break;
    }
}
