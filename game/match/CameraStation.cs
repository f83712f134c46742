using marro;
using Stage;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The camera stays: the table is laid out for the window, and there is nothing to pan to. So its manager, which the hand-over asks for
/// the default view, has one station in the camera's own pose, and takes no input.
/// </summary>
internal static class CameraStation
{
    public static SceneObject Build(Camera camera)
    {
        var pose = new Transform { LocalPosition = camera.transform.LocalPosition, LocalRotation = camera.transform.LocalRotation };
        var station = new EnvironmentCameraPosition { CanDrag = false, transitionDuration = 0 };
        var tablePlane = new Transform { LocalRotation = Quaternion.Between(Vector3.Up, Vector3.Back) };
        return new SceneObject("Camera manager", Finder.TAG)
        {
            new EnvironmentCameraManager
            {
                cam = camera,
                defaultFOV = camera.FieldOfView,
                startingLocation = pose,
                startingPosition = station,
                environmentContainer = tablePlane,
                dragEnabled = false,
            },
            new SceneObject("Station") { pose, station },
            new SceneObject("Table plane") { tablePlane },
        };
    }
}
