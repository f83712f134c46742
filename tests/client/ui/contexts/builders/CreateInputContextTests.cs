/*
 * Checks the components that build an input context from the controls below them in the scene. The
 * builder collects the controls some frames after it appears, puts the context on the manager's
 * stack and takes it away when it is switched off or destroyed. Layer, camera, markers and later
 * additions each have a test. VersionedParentTransform counts changes among children, and that is
 * how a builder learns of controls that come later.
 */
using Stage;
using Stage.UI;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.context;
using zyv.core.util;

namespace Tests.ui.contexts.builders;

public sealed class CreateInputContextTests : ContextTest
{
    [Test]
    public void A_screen_has_the_keys_from_the_frame_after_it_appears_until_it_goes()
    {
        var builder = new CreateHeirarchicalInputContext();
        builder.OnContextCreated.Add(() => Happened.Add("created"));
        var menu = Screen.Add(new SceneObject { builder });
        // Switched off before any frame has run, so the builder gets no chance to start.
        menu.IsActive = false;
        Host.RunFrames(3);
        Assert.That(builder.IsContextActive, Is.False);

        menu.IsActive = true;
        // The control arrives after the activation but before the context is built, and is still
        // collected.
        menu.Add(Control("Filled in later"));
        Host.RunUntil(() => builder.IsContextActive);
        // The context already has the selection here, but OnContextCreated follows one frame
        // later.
        Assert.That((Selected, TakeHappened()), Is.EqualTo(("Filled in later", "")));
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("created"));

        menu.DestroyNow();
        // No frame runs in between, so the destruction itself has to remove the context.
        Assert.That((Available, Logged.Count()), Is.EqualTo(("", 0)));
    }

    [Test]
    public void Another_layer_replaces_the_context_also_one_that_is_still_to_come()
    {
        var builder = new CreateHeirarchicalInputContext { layer = 5 };
        Screen.Add(new SceneObject { builder, Control("Mine") });
        // Called before the first context exists. Combining gives 5 + 10 = 15, while the later
        // call without combining puts 1 in place of the old layer.
        builder.UpdateContextLayer(10, combineLayers: true);
        Host.RunFrames(2);
        Assert.That((Contexts.ActiveContext.Layer, Available), Is.EqualTo((15, "Mine")));

        builder.UpdateContextLayer(1, combineLayers: false);
        Host.RunFrames(2);
        Assert.That(Contexts.ActiveContext.Layer, Is.EqualTo(1));
        builder.Event_ToggleEnabled();
        Assert.That(Available, Is.Empty);
    }

    /// <summary>
    /// Without a canvas, or with a world canvas that has no camera, the main camera serves. An
    /// overlay canvas is not seen through a camera, so it yields null even though one is assigned.
    /// </summary>
    [TestCase(null, false, "Main")]
    [TestCase(CanvasMode.Overlay, true, null)]
    [TestCase(CanvasMode.World, true, "Own")]
    [TestCase(CanvasMode.World, false, "Main")]
    public void The_camera_is_the_one_through_which_the_controls_are_seen(CanvasMode? mode, bool hasOwn, string? camera)
    {
        new SceneObject("Main", Camera.MainTag) { new Camera() }.EnterScene();
        var own = hasOwn ? new SceneObject("Own") { new Camera() }.EnterScene().Get<Camera>() : null;
        var screen = new SceneObject { new SceneObject { new CreateHeirarchicalInputContext() } };
        if (mode is not null)
            screen.Add(new Canvas { Mode = mode.Value, Camera = own });
        screen.EnterScene();
        Host.RunFrames(2);
        Assert.That(Events.Get<AxialSelectionNavigator>()!.NavCamera?.Name, Is.EqualTo(camera));
    }

    [Test]
    public void It_takes_the_controls_below_it_down_to_a_marker()
    {
        // The root's own button is left out, and a marker beside the builder does not stop it.
        // Inactive objects are included. "Marked" is still taken itself, but "Inner" beneath it is
        // not.
        Screen.Add(new SceneObject("Root")
        {
            new Button(), new CreateHeirarchicalInputContext(), new TerminateHeirarchicalContextTree(),
            new SceneObject("Hidden", active: false) { new Button(), Control("Deep") },
            new SceneObject("Marked") { new Button(), new TerminateHeirarchicalContextTree(), Control("Inner") },
        });
        Host.RunFrames(2);
        Assert.That(Available, Is.EqualTo("Hidden Deep Marked"));
    }

    [Test]
    public void Rows_that_come_later_are_reached_where_their_parent_counts_them()
    {
        var (plain, counting) = (new SceneObject(), new SceneObject { new VersionedParentTransform() });
        Screen.Add(new SceneObject { new CreateHeirarchicalInputContext(), plain, counting });
        Host.RunFrames(2);

        // Nothing counts this addition, so the context stays as it was. The counted "Row" makes
        // the builder collect anew, and that brings in "Unnoticed" as well.
        plain.Add(Control("Unnoticed"));
        Host.RunFrames(2);
        Assert.That(Available, Is.Empty);
        counting.Add(Control("Row"));
        Host.RunFrames();
        Assert.That(Available, Is.EqualTo("Unnoticed Row"));
    }

    [Test]
    public void A_change_is_counted_upwards_as_far_as_it_is_passed_on()
    {
        var chain = new[] { true, false, true, true }.Select(passes => new VersionedParentTransform { propagateUpHierarchy = passes }).ToList();
        // Nests the counters with the first outermost. A change at the bottom passes the last two
        // and reaches the second, which counts it but passes nothing on, so the outermost stays at
        // 0.
        var lowest = chain.Aggregate(Screen, (parent, counter) => parent.Add(new SceneObject { counter }));
        Host.RunFrames();
        var before = chain.ConvertAll(counter => counter.Version);

        lowest.Add(new SceneObject());
        Assert.That(chain.Zip(before, (counter, version) => counter.Version - version), Is.EqualTo([0, 1, 1, 1]));
    }
}
