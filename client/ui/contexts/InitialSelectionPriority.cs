using Stage;

namespace zyv.core.input.ui.selectable;

/// <summary>Ranks the control beside it when a context chooses where keys begin. Several on one control add up.</summary>
public abstract class InitialSelectionPriority : Component
{
    public int Priority => getPriority();

    protected abstract int getPriority();
}
