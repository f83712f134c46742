/*
 * Supplies a card with a position request in the Moving layer, and the steps to fly it: Template
 * makes a path, Carry copies it and binds the copy to card, request and destination, and PoseAt
 * moves it.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

/// <summary>Paths that carry the card "a", which starts at the origin.</summary>
public abstract class CarriedCardTest : TableTest
{
    protected UnitPosition Request { get; private set; } = null!;

    [SetUp]
    public void LayCard()
    {
        Lay("Hand: a");
        Request = new UnitPosition().Init(this, LocalTransform.IdentityTransform, Pile("Hand").t, MoveLayers.Moving);
        Card("a").AddPosition(Request);
    }

    protected static LocalTransform To(float x, float y, float roll = 0, float scale = 1) =>
        new(new Vector3(x, y, 0), Vector3.One * scale, Quaternion.FromEuler(0, 0, roll));

    protected static PathObel Template(PathObel path) => new SceneObject("Path").Add(path);

    protected PathObel Carry(PathObel template, LocalTransform destination)
    {
        var path = template.Copy();
        path.InitWithContext(Card("a"), Request, destination);
        return path;
    }

    protected GlobalTransform PoseAt(PathObel path, float pos)
    {
        path.CurrentPos = pos;
        // The frame lets the card take up the path's new position before its pose is read.
        Host.RunFrames();
        return new GlobalTransform(Card("a").t);
    }
}
