using ravirorade.camera;
using ravirorade.utils;
using Stage;
using Stage.Input;
using zyv.core;
using zyv.core.input.compositeModule.inputDetection;

namespace ravirorade.match.input;

/// <summary>Pans the camera by W, A, S and D and by the right stick, unless a screen that needs those keys has registered as a disabler.</summary>
public sealed class PlaymatHotKeyMovementHandler : Component, IOnStarted, IEveryFrame
{
    private const float StickShare = 0.75f;

    /// <summary>What each frame of a held key adds to the speed, in screen pixels a frame.</summary>
    [Authored]
    public float baseMoveVelocity = 1.5f;

    /// <summary>Along each axis.</summary>
    [Authored]
    public float maxMoveVelocity = 4.5f;

    /// <summary>Roughly the seconds that the camera takes to stop.</summary>
    [Authored]
    public float endMoveSmoothTime = 0.25f;

    /// <summary>Without one, the scene's.</summary>
    [Authored]
    public CameraControlProvider? cameraControlProvider;

    private readonly Disabler<SceneObject> hotKeyDisabler = new();
    private readonly Fling movement = new();
    private InputDetector? inputDetector;

    void IOnStarted.OnStarted()
    {
        inputDetector = Finder.FindOrThrow<InputDetector>();
        if (!cameraControlProvider.IsLive() && !Finder.TryFind(out cameraControlProvider))
            Log.Error("Missing CameraControlProvider, moving the camera will not be possible!", this);
    }

    public void RegisterDisabler(SceneObject disabler) => hotKeyDisabler.RegisterDisabler(disabler);

    public void UnregisterDisabler(SceneObject disabler) => hotKeyDisabler.UnregisterDisabler(disabler);

    /// <summary>To wire to the input of the right stick.</summary>
    public void Event_MoveCameraOnGamepadInput()
    {
        if (!hotKeyDisabler.IsDisabled() && inputDetector is not null)
            Accelerate(new Vector2(inputDetector.GetAxisValue("HorizontalR"), inputDetector.GetAxisValue("VerticalR")) * StickShare);
    }

    void IEveryFrame.EveryFrame()
    {
        if (hotKeyDisabler.IsDisabled() || !cameraControlProvider.IsLive())
            return;

        Accelerate(new Vector2(
            Keyboard.IsHeld(Key.A) ? -1 : Keyboard.IsHeld(Key.D) ? 1 : 0,
            Keyboard.IsHeld(Key.W) ? 1 : Keyboard.IsHeld(Key.S) ? -1 : 0));
        movement.Step(cameraControlProvider, cameraControlProvider.CurrentPosition.XY, endMoveSmoothTime);
    }

    /// <summary>The table is pulled against the direction in which the camera is to go.</summary>
    private void Accelerate(Vector2 direction)
    {
        var most = Vector2.One * maxMoveVelocity;
        movement.Velocity = Vector2.Max(-most, Vector2.Min(most, movement.Velocity - direction * baseMoveVelocity));
    }
}
