using Stage;
using zyv.core.data;

namespace zyv.core.ui.zelu.collections;

/// <summary>Tells the arrows of the paged display beside it whether there is a page to turn to: at first, and when that changes.</summary>
public sealed class EventsForCanPageDisplay : VersionedView<IPaginatedDisplay>
{
    [Authored] internal WiredEvent<bool> onCanDecrement = new();
    [Authored] internal WiredEvent<bool> onCanIncrement = new();

    private bool? cachedCanDecrement;
    private bool? cachedCanIncrement;

    public override void OnStarted()
    {
        base.OnStarted();
        Model = Get<IPaginatedDisplay>();
    }

    protected override void dirtyUpdate()
    {
        Tell(onCanDecrement, ref cachedCanDecrement, Model!.CanDecrementDisplay);
        Tell(onCanIncrement, ref cachedCanIncrement, Model.CanIncrementDisplay);
    }

    private static void Tell(WiredEvent<bool> onChanged, ref bool? told, bool now)
    {
        if (told == now)
            return;
        told = now;
        onChanged.Raise(now);
    }
}
