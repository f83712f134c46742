/*
 * Checks how far the camera moves towards the mouse in a single frame, starting from (0, 0, -4).
 */
using Stage;
using Stage.Drawing;
using tricks.match;

namespace Tests.match.camera;

public sealed class TricksInputCameraMovementTests : StageTest
{
    /// <summary>
    /// The mouse, 6 pixels right of the middle, asks for (3, 0, -4). A speed of 0.25 covers a
    /// quarter of that, x = 0.75, and 7 is capped at the whole way. That goal is 5 from the origin,
    /// so a limit of 2.5 halves it to (1.5, 0, -2).
    /// </summary>
    [TestCase(false, 1, 100, 0, -4)]
    [TestCase(true, 0.25f, 100, 0.75f, -4)]
    [TestCase(true, 7, 100, 3, -4)]
    [TestCase(true, 1, 2.5f, 1.5f, -2)]
    public void In_a_frame_it_covers_its_share_of_the_way_to_a_point_near_the_origin(bool useInput, float speed, float maxDistance, float x, float z)
    {
        Host.MoveMouse(Host.ScreenSize / 2 + new Vector2(6, 0));
        var camera = new Camera();
        new SceneObject("Rig")
        {
            new Transform { LocalPosition = new Vector3(0, 0, -4) }, camera,
            new TricksInputCameraMovement { camera = camera, useInput = useInput, smoothSpeed = speed, maxDistance = maxDistance },
        }.EnterScene();

        Host.RunFrames();

        Assert.That(camera.transform.Position, Close.To(x, 0, z));
    }
}
