namespace Stage;

/// <summary>Work that goes on in the background over some frames, such as loading. A routine can yield it.</summary>
public abstract class Operation
{
    public abstract bool IsDone { get; }

    /// <summary>0 to 1.</summary>
    public abstract float Progress { get; }
}
