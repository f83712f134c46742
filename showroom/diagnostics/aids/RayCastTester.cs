using Stage;
using zyv.core;
using zyv.core.events;
using zyv.core.input;

namespace Tricks.Diagnostics;

/// <summary>Names everything that lies under a press, the topmost first. The scene needs an <see cref="InputManager"/>.</summary>
internal sealed class RayCastTester : Component, IOnStarted
{
    private InputManager input = null!;

    public void OnStarted()
    {
        ScreenLogger.Log("Showing ray casts on press.");
        input = InputManager.Find();
        input.AddListener<PressEndedEvent>(NameHits);
    }

    private void NameHits(PressEndedEvent ended)
    {
        foreach (var hit in RayUtil.RacastQueryInAllCameras(ended.Press.Current.Position, allowOffCameraRectHits: false).Data)
            ScreenLogger.Log(hit.Hit.Collider.Name);
    }
}
