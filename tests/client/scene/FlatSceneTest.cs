using Stage;
using zyv.core;

namespace Tests;

/// <summary>A screen of 1280 x 800 and a camera in which a unit of the world is 100 pixels, with the origin in the middle.</summary>
public abstract class FlatSceneTest : StageTest
{
    protected static readonly Vector2 Middle = new(640, 400);

    protected Camera Camera { get; private set; } = null!;

    [SetUp]
    public void MakeCamera() => Camera = NewCamera();

    protected static Camera NewCamera(float depth = 0, int layers = Layers.All) =>
        new SceneObject("Camera") { new Transform { LocalPosition = new Vector3(0, 0, -10) } }.EnterScene()
            .Add(new Camera { IsOrthographic = true, OrthographicSize = 4, Depth = depth, CullingMask = layers });

    /// <summary>A unit cube that rays hit and that knows its bounds.</summary>
    protected static Box NewBox(string name, float x = 0, float y = 0, float z = 0, int layer = 0) =>
        new SceneObject(name, layer: layer) { new Transform { LocalPosition = new Vector3(x, y, z) }, new BoxCollider() }.EnterScene().Add<Box>();

    protected sealed class Box : MonoBounds
    {
        public Bounds Room { get; set; } = new(Vector3.Zero, Vector3.One);

        public override Bounds Bounds => Room;
    }
}
