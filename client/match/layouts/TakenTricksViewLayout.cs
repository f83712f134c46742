using marro;
using Stage;
using zyv.core;

namespace tricks.match;

/// <summary>Gives the two cards of each taken trick one slot. They are hidden there: the slot's own look stands for the trick.</summary>
public sealed class TakenTricksViewLayout : Component, IViewLayout
{
    private const int CardsPerTrick = 2;

    /// <summary>One for each trick that the pile can show.</summary>
    [Authored]
    public Transform[] slots = [];

    public Transform GetSlotFor(UnitView view, int index)
    {
        if (slots.ElementAtOrDefault(index / CardsPerTrick) is { } slot)
            return slot;
        Log.Error("Recieved more views than Tricks Slots! This will make animations mess up...", this);
        return transform;
    }

    public void UpdatePosition(UnitView view, UnitPosition position)
    {
        (position.Position, position.Show) = (LocalTransform.IdentityTransform, false);
        view.UpdatePosition(position);
    }

    public void Init() { }

    public void Layout(IReadOnlyList<UnitView> views) { }

    public void OnViewsRemoved(IReadOnlyList<UnitView> views) { }
}
