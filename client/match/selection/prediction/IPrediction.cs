using zyv.core.commands;

namespace match.prediction;

/// <summary>The effect of a choice, shown before the match has confirmed it.</summary>
public interface IPrediction
{
    /// <summary>Its own presentation has finished.</summary>
    bool Completed { get; }

    /// <summary>Undoes what was shown; null when there is nothing to undo.</summary>
    Command? GetRewindCommand();
}
