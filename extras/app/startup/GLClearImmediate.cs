using System.Collections;
using Stage;
using zyv.core;

namespace marro;

/// <summary>Puts black below the picture of the frame in which it appears, so that nothing from before shows through.</summary>
public sealed class GLClearImmediate : Component, IOnCreated
{
    public void OnCreated()
    {
        if (ZYVApplication.platform == RuntimePlatform.MacOS)
            return;

        // Only cameras clear the screen. This one sees nothing, and comes before all others.
        var camera = new Camera { Background = Colour.Black, CullingMask = 0, Depth = float.MinValue };
        new SceneObject("Clear") { camera }.EnterScene();
        camera.StartRoutine(EndWithFrame(camera.gameObject));
    }

    private static IEnumerator EndWithFrame(SceneObject clearing)
    {
        yield return Stage.Wait.EndOfFrame;
        clearing.Destroy();
    }
}
