namespace marro;

/// <summary>Beside a <see cref="LayoutPileView"/>: shows its cards in another order than that of the mirror.</summary>
public interface IViewSorter
{
    void SortViews(List<UnitView> views);
}
