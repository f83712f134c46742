using Stage;
using Stage.Animation;
using Stage.Input;

namespace tricks.match;

/// <summary>On a camera's rig: lets it sway gently after the pointer.</summary>
[LateStep(LateStep.Camera)]
public sealed class TricksInputCameraMovement : Component, IOnStarted, IAfterEveryFrame
{
    [Authored]
    public bool useInput;

    /// <summary>Gets <see cref="useInput"/> as its flag "useInputMovement".</summary>
    [Authored]
    public Animator? animator;

    /// <summary>Where it stands at the start is the point of rest.</summary>
    [Authored]
    public Camera camera = null!;

    /// <summary>The share of the remaining way that it covers in a frame.</summary>
    [Authored]
    public float smoothSpeed = 1;

    /// <summary>Units of the world for each pixel between the pointer and the middle of the screen.</summary>
    [Authored]
    public Vector3 scale = new(0.5f, 0.5f, 1);

    /// <summary>From the origin of the world, not from the point of rest.</summary>
    [Authored]
    public float maxDistance = 3;

    private Vector3 startingPoint;

    void IOnStarted.OnStarted()
    {
        animator?.SetBool("useInputMovement", useInput);
        startingPoint = camera.transform.Position;
    }

    void IAfterEveryFrame.AfterEveryFrame()
    {
        if (!useInput)
            return;

        var (width, height) = Host.Current.ScreenSize;
        var pointer = Mouse.Position - new Vector2((int)width / 2, (int)height / 2);
        var target = startingPoint + new Vector3(pointer.X * scale.X, pointer.Y * scale.Y, 0);
        if (target.Length > maxDistance)
            target = target.Normalized * maxDistance;
        transform.Position = Vector3.Lerp(transform.Position, target, smoothSpeed);
    }
}
