using lib.obel.src.obel;
using Stage;

namespace marro;

/// <summary>
/// Beside a path, it lets the cards of a group set out one after another. The pause follows the last card too, and costs a frame even
/// when it is 0: leave this off paths for single cards.
/// </summary>
public class MultiMoveData : Component, IStaggerGenerator
{
    [Authored]
    public float minimumStaggerDelay;

    [Authored]
    public float maximumStaggerDelay;

    /// <summary>How many units an effect flies that concerns no card.</summary>
    [Authored]
    public int FXUnitCount = 1;

    public virtual float GetStagger() => Scalar.Lerp(minimumStaggerDelay, maximumStaggerDelay, Random.Shared.NextSingle());

    public virtual bool HasStagger() => true;
}
