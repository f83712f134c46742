using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>Ends when the camera has arrived at a station.</summary>
public sealed class CutSceneCameraAction : CutSceneAction
{
    [Authored]
    public string cameraID = "";

    public override string ToString() => $"Move Camera to:{cameraID}";

    public override Command Play() => Move().AsCommand();

    private IEnumerator Move()
    {
        yield return Finder.FindOrThrow<EnvironmentCameraManager>().TransitionTo(cameraID);
    }
}

/// <summary>Takes the camera out of the player's hands, or gives it back. That ends when the camera is back over the table.</summary>
public sealed class CutSceneCameraDrag : CutSceneAction
{
    [Authored]
    public bool dragEnabled;

    public override string ToString() => $"Set Camera Drag:{dragEnabled}";

    public override Command Play() => Switch().AsCommand();

    private IEnumerator Switch()
    {
        var camera = Finder.FindOrThrow<EnvironmentCameraManager>();
        camera.dragEnabled = dragEnabled;
        if (dragEnabled)
            yield return camera.TransitionBackToEnvironment();
    }
}

/// <summary>Keeps the present view for a <see cref="CutSceneLoadCameraAction"/>.</summary>
public sealed class CutSceneSaveCameraAction : CutSceneAction
{
    public override string ToString() => "Remember Camera";

    public override Command Play() => new AtomicAction(static () => Finder.FindOrThrow<EnvironmentCameraManager>().SavePosition("default"));
}

/// <summary>Ends when the camera is back where it was saved, or at once if it never was.</summary>
public sealed class CutSceneLoadCameraAction : CutSceneAction
{
    public override string ToString() => "Load Camera";

    public override Command Play() => Load().AsCommand();

    private static IEnumerator Load()
    {
        yield return Finder.FindOrThrow<EnvironmentCameraManager>().LoadPosition();
    }
}
