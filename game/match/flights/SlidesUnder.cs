using marro;
using Stage;

namespace Tricks.Matches;

/// <summary>Beside a path: its card passes below the others instead of above them.</summary>
internal sealed class SlidesUnder : Component
{
    /// <summary>The share of the flight's time from which on it does.</summary>
    [Authored]
    public float From { get; init; }

    public bool IsUnderNow => Get<PathObel>()!.CurrentPos >= From;
}
