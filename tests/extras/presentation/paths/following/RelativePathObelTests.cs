/*
 * Carries a card along a path of two waypoints, the first placed relative to the card and the
 * second relative to the destination.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

public class RelativePathObelTests : CarriedCardTest
{
    [Test]
    public void It_is_told_from_the_card_and_from_the_destination()
    {
        Card("a").t.LocalRotation = Quaternion.FromEuler(0, 0, 90);
        // Weight -1 ties the point to the card, whose roll of 90 degrees turns the offset along x
        // into one along y.
        var lifted = new Waypoint { Position = new Vector3(10, 0, 0), Weight = -Vector3.One, RotationWeight = -1, scaleMultiplier = Vector3.One * 3 };
        // Weight 1 adds the offset to the destination, (400, 30, 0), without doubling it by the
        // scale of 2. The 20 degrees come out as 10 at a rotation weight of 0.5.
        var hovering = new Waypoint { Position = new Vector3(0, 30, 0), Weight = Vector3.One, Rotation = new Vector3(0, 0, 20), RotationWeight = 0.5f, scalePos = 1 };

        var path = Carry(Template(new RelativePathObel { Waypoints = [lifted, hovering] }), To(400, 0, scale: 2));

        Assert.That(PoseAt(path, 0), Close.To(new GlobalTransform(new Vector3(0, 5, 0), Vector3.One * 3, Quaternion.FromEuler(0, 0, 90))));
        Assert.That(PoseAt(path, 1), Close.To(new GlobalTransform(new Vector3(400, 30, 0), Vector3.One * 2, Quaternion.FromEuler(0, 0, 10))));
    }
}
