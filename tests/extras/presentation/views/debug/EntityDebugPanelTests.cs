/*
 * Covers the panel that writes debug text for the entity under the pointer. Every test starts with
 * one card and a panel in the scene but with neither a camera nor a named debug layer; tests that
 * need them add them before running frames. The panel is reached through a static instance, so the
 * last test also checks that ending the host clears it.
 */
using marro;
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

public sealed class EntityDebugPanelTests : TableTest
{
    private const int DebugLayer = 9;

    private Label label = null!;

    [SetUp]
    public void MakePanel()
    {
        Lay("Hand: a");
        label = new Label("old");
        new SceneObject("Panel") { new EntityDebugPanel { text = label } }.EnterScene();
    }

    [Test]
    public void It_describes_what_is_under_the_pointer_on_its_layer_and_clears_when_the_pointer_leaves()
    {
        MakeCamera();
        // The panel looks its layer up by the name "Debug", so the number needs that name before
        // the frame runs.
        Layers.SetName(DebugLayer, "Debug");
        Card("a").gameObject.Add(new SceneObject(layer: DebugLayer) { new BoxCollider(), new LastingInfo() });
        // This collider stands at z -3, between the camera at -10 and the card, but on another
        // layer, so the pointer has to see past it.
        new SceneObject("In front") { new Transform { LocalPosition = new Vector3(0, 0, -3) }, new BoxCollider() }.EnterScene();

        Host.MoveMouse(new Vector2(640, 400));
        Host.RunFrames();
        Assert.That(label.Text, Is.EqualTo($"a\n{Mirror["a"].EntityID} | Entity\n"));

        Host.MoveMouse(new Vector2(10, 10));
        Host.RunFrames();
        Assert.That(label.Text, Is.Empty);
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void An_info_removes_its_own_object()
    {
        // The info takes its carrier object with it, while the card above stays alive.
        var carrier = Card("a").gameObject.Add(new SceneObject { new EntityDebugInfo() });
        Host.RunFrames();
        Assert.That((carrier.IsLive(), Card("a").IsLive()), Is.EqualTo((false, true)));
    }

    [Test]
    public void It_says_what_it_misses_and_does_not_outlive_its_host()
    {
        // This frame runs without a camera, which brings out the first message; the second panel
        // below brings out the one about multiple panels.
        Host.RunFrames();
        MakeCamera();
        new SceneObject { new EntityDebugPanel() }.EnterScene();
        Host.RunFrames();
        Assert.That(Logged, Has.Some.Contain("Main Camera could not be found.").And.Some.Contain("Debug Layer named Debug does not exist."));
        Assert.That(Logged, Has.One.Contain("Multiple Entity Debug Panels Exist"));

        EndHost();
        MakeHost();
        Assert.That(EntityDebugPanel.Instance, Is.Null);
    }

    private static void MakeCamera() =>
        new SceneObject(tag: Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 0, -10) }, new Camera() }.EnterScene();

    private sealed class LastingInfo : EntityDebugInfo
    {
        /// <summary>
        /// Overriding this with nothing keeps the object in place, so the pointer can find it.
        /// </summary>
        public override void OnCreated() { }
    }
}
