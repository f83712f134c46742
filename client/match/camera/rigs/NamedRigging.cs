using ravirorade.animation;
using Stage;
using Stage.UI;
using zyv.core;

namespace ravirorade.match.render;

/// <summary>Lights, cameras, canvases and fog that the <see cref="KeyGrip"/> switches together. It registers there when it starts.</summary>
public sealed class NamedRigging : Component, IOnStarted, IOnDestroyed
{
    [Authored]
    public string rigName = "";

    /// <summary>It is on from the start; all others are switched off as they register.</summary>
    [Authored]
    public bool isDefault;

    [Authored]
    public List<Light> lights = [];

    [Authored]
    public List<Camera> cameras = [];

    /// <summary>For a rig outside the main scene, which can't list that camera.</summary>
    [Authored]
    public bool includeMainCamera;

    [Authored]
    public List<Canvas> canvases = [];

    [Authored]
    public List<AnimateFogSettings> fogAnimators = [];

    private KeyGrip? keyGrip;

    /// <summary>The last of its cameras that is the main one or paints a background.</summary>
    public Camera? RigClearCamera { get; private set; }

    void IOnStarted.OnStarted()
    {
        RigClearCamera = cameras.FindLast(static camera => IsMain(camera) || camera.Clear is CameraClear.Sky or CameraClear.Colour);
        keyGrip = Finder.TryFind<KeyGrip>();
        keyGrip?.Register(rigName, this, isDefault, cameras.FindLast(IsMain));
    }

    void IOnDestroyed.OnDestroyed()
    {
        // If it was refused, the name is another rig's.
        if (keyGrip?.GetRig(rigName) == this)
            keyGrip.Unregister(rigName);
    }

    public void Activate(bool active, bool skipMain)
    {
        Switch(lights, active);
        Switch(cameras, active);
        if (includeMainCamera && !skipMain)
            keyGrip?.MainCamera.OrNone()?.enabled = active;

        Switch(canvases, active);
        Canvas.UpdateAll();

        foreach (var fog in fogAnimators)
        {
            fog.enabled = active;
            fog.ForceUpdate();
        }
    }

    private static void Switch(IEnumerable<Component> parts, bool active)
    {
        foreach (var part in parts)
            part.enabled = active;
    }

    private static bool IsMain(Camera camera) => camera.gameObject.Tag == Camera.MainTag;
}
