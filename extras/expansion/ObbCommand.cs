using zyv.core.commands;

namespace zyv.core.obb;

/// <summary>Says how it went only once it has ended: before that, any answer would be taken for the last word.</summary>
public abstract class ObbCommand : FailableCommand
{
    public bool Success => Completed && Status().Succeeded;

    protected override ErrorInfo Outcome
    {
        get => Completed ? field : throw new InvalidOperationException("Command must be finished before checking status");
        set;
    }
}
