/*
 * Checks that setting ViewTarget moves a TargetedCameraPosition at once, without a frame being
 * run.
 */
using marro;
using Stage;

namespace Tests.match.camera;

public sealed class TargetedCameraPositionTests : StageTest
{
    /// <summary>
    /// The station is 7 - 1 = 6 above the target. At 0 degrees it stands right over it, at z 2; at
    /// 45 it backs off by 6, to 2 - 6 = -4.
    /// </summary>
    [TestCase(0, 2)]
    [TestCase(45, -4)]
    public void A_station_keeps_its_height_and_sees_the_target_at_its_angle(float angle, float z)
    {
        var station = new SceneObject { new Transform { LocalPosition = new Vector3(0, 7, 0) } }.EnterScene().Add(new TargetedCameraPosition { viewAngle = angle });

        station.ViewTarget = new SceneObject { new Transform { LocalPosition = new Vector3(3, 1, 2) } }.EnterScene().transform;

        Assert.That(station.transform.Position, Close.To(3, 7, z));
    }
}
