namespace zyv.core.commands;

/// <summary>Runs commands one after another.</summary>
public interface ICommandQueue
{
    /// <summary>Something runs or waits.</summary>
    bool Active { get; }

    void Enqueue(Command command);

    /// <summary>Whether the command runs or waits here.</summary>
    bool Contains(Command? command);

    /// <summary>Drops those that wait. The one that runs goes on.</summary>
    void Clear();
}
