using System.Collections;

namespace zyv.core.commands;

/// <summary>Work whose failure is an expected outcome: a refused request, a lost connection, a player who cancels.</summary>
/// <remarks>A command gets this from <see cref="FailableCommand"/>.</remarks>
public interface IFailable : IEnumerator
{
    /// <summary>How it went. Counts from <see cref="Completed"/> on.</summary>
    ErrorInfo Status();

    bool Completed { get; }
}
