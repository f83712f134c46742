using Stage;
using zyv.core;

namespace marro;

/// <summary>Keeps its cards inactive at its origin, as a deck does. One that flies to it is seen until it has landed.</summary>
public class HiddenPile : ContainerView
{
    public override void AddView(UnitView view, int slot)
    {
        base.AddView(view, slot);
        Hide(view);
    }

    public override void LayoutViews()
    {
        foreach (var view in HeldViews)
        {
            if (!view.IsLive())
                Log.Warning("Attempting to layout a null view.");
            else if (!Holds(view))
                Log.Warning($"UnitPosition for {view.Name} was not found.");
            else
                Hide(view);
        }
    }

    private void Hide(UnitView view)
    {
        SlotRequestOf(view).Show = false;
        Place(view, LocalTransform.IdentityTransform);
    }
}
