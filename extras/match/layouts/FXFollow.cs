using Stage;
using Stage.Animation;

namespace marro;

/// <summary>Sends an effect to where something else is, and leaves it beside that.</summary>
public sealed class FXFollow : Component
{
    [Authored]
    public Easing easing = Easing.Out;

    /// <summary>In seconds.</summary>
    [Authored]
    public float duration;

    /// <summary>Lets the <see cref="FXUnit"/> beside it fade out there.</summary>
    [Authored]
    public bool transitionOutOnArrival;

    private Tween? way;

    /// <summary>It goes to where the destination is now. A second call takes over from the first.</summary>
    public void Init(Transform destination)
    {
        way?.Stop();
        transform.SetParent(destination.Parent);
        way = transform.MoveTo(destination.Position, duration).With(easing);
        if (transitionOutOnArrival)
            way.OnArrival(() => Get<FXUnit>()?.TransitionOut());
    }
}
