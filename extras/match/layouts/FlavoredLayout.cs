using marro;
using Stage;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace ravirorade.match.obel;

/// <summary>
/// Shares a pile's cards out among areas, each to the most particular area whose flavours its entity has. An area places them by the
/// <see cref="IViewLayout"/> beside it, or else at its origin. A card that suits none stays at the pile's.
/// </summary>
public sealed class FlavoredLayout : Component, IViewLayout
{
    /// <summary>The areas; of two that are equally particular, the earlier wins. Read once, at the first card.</summary>
    [Authored]
    public PileFlavors[] flavoredContainers = [];

    /// <summary>Deactivates an area while it holds no card.</summary>
    [Authored]
    public bool disablePileOnEmpty;

    private List<Area> SortedContainers => field ??=
    [
        .. flavoredContainers.OrderByDescending(flavors => flavors.Metadata.FlavorCount).Select(flavors => new Area(flavors, flavors.Get<IViewLayout>(), [])),
    ];

    public void Init() { }

    /// <summary>This is also how a card enters its area.</summary>
    public Transform GetSlotFor(UnitView view, int index)
    {
        var context = new PrefabFlavorContext().WithEntityContext(view.data);
        var home = SortedContainers.Find(area => context.Match(area.flavors.Metadata));

        // The view may have shown another card before.
        foreach (var other in SortedContainers.Where(area => area != home))
            other.views.Remove(view);

        if (home is null)
            return transform;
        if (!home.views.Contains(view))
            home.views.Add(view);

        // A card is seen on its way there, before the pile is laid out.
        if (disablePileOnEmpty)
            home.flavors.gameObject.IsActive = true;
        return home.layout?.GetSlotFor(view, index) ?? home.flavors.transform;
    }

    public void Layout(IReadOnlyList<UnitView> views)
    {
        foreach (var area in SortedContainers)
        {
            area.views.RemoveAll(view => !views.Contains(view));
            if (disablePileOnEmpty)
                area.flavors.gameObject.IsActive = area.views.Count > 0;
            area.layout?.Layout(area.views);
        }
    }

    public void UpdatePosition(UnitView view, UnitPosition position)
    {
        foreach (var area in SortedContainers.Where(area => area.views.Contains(view)))
        {
            if (area.layout is null)
                (position.Position, position.Parent, position.Show) = (LocalTransform.IdentityTransform, area.flavors.transform, true);
            else
                area.layout.UpdatePosition(view, position);
        }
    }

    public void OnViewsRemoved(IReadOnlyList<UnitView> views)
    {
        foreach (var area in SortedContainers)
        {
            area.views.RemoveAll(views.Contains);
            area.layout?.OnViewsRemoved(views);
        }
    }

    private sealed record Area(PileFlavors flavors, IViewLayout? layout, List<UnitView> views);
}
