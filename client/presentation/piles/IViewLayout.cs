using Stage;

namespace marro;

/// <summary>Beside a <see cref="LayoutPileView"/>: decides where its cards lie.</summary>
public interface IViewLayout
{
    /// <summary>These are the cards now, in their order. The list is the pile's: copy what must be kept.</summary>
    void Layout(IReadOnlyList<UnitView> views);

    /// <summary>Writes a card's place into the pile's request for it.</summary>
    void UpdatePosition(UnitView view, UnitPosition position);

    /// <summary>What the card is to sit below. The index may be <see cref="ContainerView.NoSlot"/>.</summary>
    Transform GetSlotFor(UnitView view, int index);

    void OnViewsRemoved(IReadOnlyList<UnitView> views);

    /// <summary>Whenever the pile is spawned or bound.</summary>
    void Init();
}
