namespace zyv.core.commands;

/// <summary>For routines that must know that they were interrupted, not merely clean up after themselves.</summary>
public interface IReceivesInterrupt
{
    /// <summary>Comes once, before its clean-up, however many decorators lie above it. It is not stepped again.</summary>
    void Interrupted();
}
