namespace zyv.core.commands;

/// <summary>
/// The base of every command that reports how it went. Its body only sets <see cref="Outcome"/>; a command that was stopped,
/// timed out or broke on an exception reports that instead, so it never reads as a success.
/// </summary>
public abstract class FailableCommand : Command, IFailable
{
    /// <summary>What the body has found. Success, unless it says otherwise.</summary>
    protected virtual ErrorInfo Outcome { get; set; }

    public ErrorInfo Status() => CutShortBy ?? Outcome;
}
