using Stage;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.activation;

/// <summary>A finger on the screen, a mouse button, a turn of the wheel, or the least movement of the mouse.</summary>
public sealed class ActivateModuleOnMouseOrTouchInput : ModuleActivator
{
    public override void Activated() => Host.Current.Screen.ShowsCursor = !ZYVApplication.isConsolePlatform;

    /// <summary>Nothing stays lit, pressed or in the air under a pointer that is no longer followed.</summary>
    public override void Deactivated() => Finder.TryFind<PointerEventDispatcher>()?.ClearPointerData();

    protected override bool shouldModuleActivate(InputDetector detector) =>
        detector.GetAnyTouchActive() || detector.GetAnyMouseButtonDown() || detector.GetMouseMoved() || detector.GetMouseScrollDelta() != Vector2.Zero;
}
