using Stage;

namespace validators;

/// <summary>Holds while the main camera has something of its object in view.</summary>
public sealed class OnScreenValidator : Component, IValidator, IOnStarted, IEveryFrame
{
    /// <summary>What must be seen; the one beside it, unless given.</summary>
    [Authored]
    public BoxCollider? visibilityCollider;

    private Camera? mainCam;

    public bool Valid { get; set; }

    public void OnStarted()
    {
        mainCam = Camera.Main;
        visibilityCollider ??= Get<BoxCollider>();
        if (visibilityCollider is null)
            Log.Error("[OnScreenSelectable] No Collider set to use for visibility. This component will noop", this);
    }

    public void EveryFrame() =>
        Valid = visibilityCollider.OrNone() is { } box && mainCam.OrNone() is { } camera && camera.Sees(box.Bounds);
}
