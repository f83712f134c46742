namespace zyv.core.commands;

/// <summary>Work that others can stop.</summary>
public interface IInterruptable
{
    void Interrupt();

    bool Interrupted { get; }
}
