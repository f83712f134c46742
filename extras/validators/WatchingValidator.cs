using Stage;

namespace validators;

/// <summary>Looks in every frame whether its condition holds, and before the first, so that nothing shows that shouldn't.</summary>
public abstract class WatchingValidator : Component, IValidator, IOnStarted, IEveryFrame
{
    public bool Valid { get; set; }

    public virtual void OnStarted() => EveryFrame();

    public void EveryFrame() => Valid = Holds();

    protected abstract bool Holds();
}
