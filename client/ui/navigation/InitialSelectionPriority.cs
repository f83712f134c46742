using Stage;

namespace zyv.core.input.ui.selectable;

/// <summary>Beside a control: of those in an input context, the one with the highest sum of priorities is selected first.</summary>
public abstract class InitialSelectionPriority : Component
{
    public int Priority => getPriority();

    protected abstract int getPriority();
}
