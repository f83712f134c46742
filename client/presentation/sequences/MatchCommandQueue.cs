using zyv.core.commands;

namespace vorn.match;

/// <summary>Something that may hold back the next command of a match. The one that runs goes on.</summary>
public interface IPauseCommandQueue
{
    bool PauseDequeue { get; }
}

/// <summary>Plays the sequences of a match one after another, and ends with its scene.</summary>
public class MatchCommandQueue : CommandQueue
{
    private readonly HashSet<IPauseCommandQueue> pausers = [];

    public void Register(IPauseCommandQueue pauser) => pausers.Add(pauser);

    public void Unregister(IPauseCommandQueue pauser) => pausers.Remove(pauser);

    /// <param name="filterPredicate">True for what <b>stays</b>. The command that runs isn't asked.</param>
    public void RemoveWhere(Predicate<Command> filterPredicate) => KeepOnly(filterPredicate);

    protected override bool getIsDequeuePaused() => pausers.Any(pauser => pauser.PauseDequeue);
}
