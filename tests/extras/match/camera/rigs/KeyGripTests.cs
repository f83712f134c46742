/*
 * Checks that a ScaledBillboard keeps its direction until a default NamedRigging lists the main
 * camera, and then turns, scales and switches its strategic view by that camera. The set-up puts a
 * KeyGrip and a camera with the main tag into the scene but no rigging, so the test sees the
 * waiting state first. Rig then supplies the rigging.
 */
using dbgclient.match.render;
using ravirorade.match.render;
using Stage;
using Stage.UI;
using zyv.core;

namespace Tests.match.camera;

public sealed class KeyGripTests : ClientTest
{
    private KeyGrip grip = null!;
    private Camera main = null!;

    [SetUp]
    public void MakeGrip()
    {
        grip = new SceneObject("Grip", Finder.TAG).EnterScene().Add<KeyGrip>();
        main = new SceneObject("Main", Camera.MainTag).EnterScene().Add<Camera>();
    }

    /// <summary>
    /// The marker starts at a scale of one half: height 2 leaves it there, 12.5 doubles it to 1,
    /// and 30 triples it to 1.5 and shows the symbol as well.
    /// </summary>
    [TestCase(2, 0.5f, false)]
    [TestCase(12.5f, 1, false)]
    [TestCase(30, 1.5f, true)]
    public void A_billboard_waits_for_the_main_camera_then_faces_it_and_grows_with_its_height(float height, float scale, bool isStrategic)
    {
        (main.transform.Position, main.transform.LocalEuler) = (new Vector3(0, height, 0), new Vector3(50, 20, 0));
        var symbol = new SceneObject("Symbol");
        var marker = new SceneObject("Marker") { new Transform { LocalScale = Vector3.One / 2 }, new ScaledBillboard { strategicView = symbol }, symbol }.EnterScene();
        Host.RunFrames(2);
        Assert.That(marker.transform.Forward, Close.To(Vector3.Forward));

        // The main camera joins the list after the rigging has entered the scene, and behind the
        // camera that Rig made, so it has to be found as a late second entry.
        Rig("Day", isDefault: true).cameras.Add(main);
        Host.RunFrames(3);

        Assert.That(marker.transform.Forward, Close.To(main.transform.Forward));
        Assert.That(marker.transform.LocalScale, Close.To(Vector3.One * scale));
        Assert.That(symbol.IsActive, Is.EqualTo(isStrategic));
    }

    private static NamedRigging Rig(string name, bool isDefault = false)
    {
        var rig = new NamedRigging { rigName = name, isDefault = isDefault, lights = [new()], cameras = [new()], canvases = [new Canvas()], fogAnimators = [new()] };
        // The listed parts are the same instances that go into the scene, so the rigging refers to
        // live components.
        new SceneObject(name) { rig, rig.lights[0], rig.cameras[0], rig.fogAnimators[0], new SceneObject("Canvas") { rig.canvases[0] } }.EnterScene();
        return rig;
    }
}
