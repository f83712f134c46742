/*
 * Checks that a ScaledBillboard keeps its direction until a default NamedRigging lists the main
 * camera, then takes its direction, its scale and the state of its strategic view from that
 * camera. The rigging holds just this one camera and joins the KeyGrip's object after the marker
 * has been running for two frames.
 */
using dbgclient.match.render;
using ravirorade.match.render;
using Stage;
using zyv.core;

namespace Tests.match.camera;

public sealed class ScaledBillboardTests : ClientTest
{
    [TestCase(2, 0.5f, false)]
    [TestCase(12.5f, 1, false)]
    [TestCase(30, 1.5f, true)]
    public void It_waits_for_the_main_camera_then_faces_it_and_grows_with_its_height(float height, float scale, bool isStrategic)
    {
        var main = new SceneObject("Main", Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, height, 0), LocalEuler = new Vector3(50, 20, 0) } }.EnterScene().Add<Camera>();
        var rigs = new SceneObject("Rigs", Finder.TAG) { new KeyGrip() }.EnterScene();
        var symbol = new SceneObject("Symbol");
        var marker = new SceneObject("Marker") { new Transform { LocalScale = Vector3.One / 2 }, new ScaledBillboard { strategicView = symbol }, symbol }.EnterScene();
        // The camera with the main tag is in the scene already, so these frames show that the tag
        // alone does not turn the marker.
        Host.RunFrames(2);
        Assert.That(marker.transform.Forward, Close.To(Vector3.Forward));

        rigs.Add(new NamedRigging { isDefault = true, cameras = [main] });
        Host.RunFrames(3);

        Assert.That(marker.transform.Forward, Close.To(main.transform.Forward));
        Assert.That(marker.transform.LocalScale, Close.To(Vector3.One * scale));
        Assert.That(symbol.IsActive, Is.EqualTo(isStrategic));
    }
}
