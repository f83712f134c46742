using Stage;
using Stage.Animation;

namespace marro.match.hud;

/// <summary>Beside an animator: gives it a speed of its own, so that copies don't move in step.</summary>
public sealed class RandomAnimatorSpeed : Component, IOnStarted
{
    [Authored]
    public float min = 1;

    [Authored]
    public float max = 1;

    public void OnStarted() => Get<Animator>()!.Speed = Scalar.Lerp(min, max, Random.Shared.NextSingle());
}
