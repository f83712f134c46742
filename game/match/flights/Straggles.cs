using marro;
using marro.drisk;
using Stage;

namespace Tricks.Matches;

/// <summary>
/// Beside a path whose cards all set out in one frame: each takes a little longer than the one before, so that they arrive as a
/// stream. Waiting between two moves instead would cost whole frames, which adds up over all the cards of a round.
/// </summary>
internal sealed class Straggles : Component, IConfigurableRootModule
{
    /// <summary>From one card's landing to the next one's.</summary>
    [Authored]
    public float Seconds { get; init; }

    public void Configure(MoveContext context)
    {
        var path = Get<PathObel>()!;
        var ahead = context.dest!.views.Count(card => card is CardView { IsFlying: true }) - 1;
        path.VelocityBias = 2 / (2 / path.VelocityBias + ahead * Seconds);
    }
}
