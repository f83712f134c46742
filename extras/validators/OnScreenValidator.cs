using Stage;

namespace validators;

/// <summary>Holds while the main camera has something of its object in view.</summary>
public sealed class OnScreenValidator : WatchingValidator
{
    /// <summary>What must be seen; the one beside it, unless given.</summary>
    [Authored]
    public BoxCollider? visibilityCollider;

    private Camera? mainCam;

    public override void OnStarted()
    {
        mainCam = Camera.Main;
        visibilityCollider ??= Get<BoxCollider>();
        if (visibilityCollider is null)
            Log.Error("[OnScreenSelectable] No Collider set to use for visibility. This component will noop", this);
        base.OnStarted();
    }

    protected override bool Holds() =>
        visibilityCollider.OrNone() is { } collider && mainCam.OrNone() is { } camera && camera.Sees(collider.Bounds);
}
