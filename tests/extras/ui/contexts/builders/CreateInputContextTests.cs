/*
 * Checks how components that build input contexts react to change: a new layer, a canvas with
 * another camera, a group that starts or stops blocking, and a part of the screen that joins
 * later. Each test sets up a small scene, runs frames to let the contexts form, and reads the
 * result from Contexts, Available, Selected or the navigator's camera.
 */
using lib.vesk.src.input.context;
using Stage;
using Stage.UI;
using vorn.pilk.ui;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.context;
using zyv.core.util;

namespace Tests.ui.contexts.builders;

public sealed class CreateInputContextTests : ContextTest
{
    [Test]
    public void Another_layer_replaces_the_context_also_one_that_is_still_to_come()
    {
        var builder = new CreateExplicitInputContext { explicitAvailableSelectables = [AddButton("Mine")], layer = 5 };
        Screen.Add(builder);
        // No frame has run yet, so the context does not exist when its layer changes. Combining
        // adds the builder's own layer, 5 + 10 = 15; without combining, the 1 below counts alone.
        builder.UpdateContextLayer(10, combineLayers: true);
        Host.RunFrames(2);
        Assert.That((Contexts.ActiveContext.Layer, Available), Is.EqualTo((15, "Mine")));

        builder.UpdateContextLayer(1, combineLayers: false);
        Host.RunFrames(2);
        Assert.That(Contexts.ActiveContext.Layer, Is.EqualTo(1));
        // Switches the builder off, and its controls must be out of reach without another frame.
        builder.Event_ToggleEnabled();
        Assert.That(Available, Is.Empty);
    }

    /// <summary>
    /// Without a canvas the main camera is used. An overlay canvas has none, even if one is
    /// assigned. A canvas in the world uses its own camera and falls back to the main one.
    /// </summary>
    [TestCase(null, false, "Main")]
    [TestCase(CanvasMode.Overlay, true, null)]
    [TestCase(CanvasMode.World, true, "Own")]
    [TestCase(CanvasMode.World, false, "Main")]
    public void The_camera_is_the_one_through_which_the_controls_are_seen(CanvasMode? mode, bool hasOwn, string? camera)
    {
        new SceneObject("Main", Camera.MainTag) { new Camera() }.EnterScene();
        var own = hasOwn ? new SceneObject("Own") { new Camera() }.EnterScene().Get<Camera>() : null;
        var screen = new SceneObject { new SceneObject { new CreateExplicitInputContext() } };
        // The canvas goes on the parent while the builder sits on a child, so it has to be found
        // further up. It is added before the scene is entered, so the builder meets it from the
        // start.
        if (mode is not null)
            screen.Add(new Canvas { Mode = mode.Value, Camera = own });
        screen.EnterScene();
        Host.RunFrames(2);
        Assert.That(Events.Get<AxialSelectionNavigator>()!.NavCamera?.Name, Is.EqualTo(camera));
    }

    [Test]
    public void A_group_blocks_keys_for_as_long_as_it_blocks_pointers()
    {
        AddContext(0, AddButton("Play"));
        var group = new CanvasGroup { BlocksRays = false };
        Screen.Add(new SceneObject { group, new CreateBlockingInputContextForCanvasGroup() });
        foreach (var blocks in new[] { false, true, false, true })
        {
            // The group offers no call to announce this change, so the test gives the component
            // two frames to notice the new value.
            group.BlocksRays = blocks;
            Host.RunFrames(2);
            Assert.That(Selected, Is.EqualTo(blocks ? "nothing" : "Play"));
        }
        group.gameObject.DestroyNow();
        Assert.That(Selected, Is.EqualTo("Play"));
    }

    [Test]
    public void A_part_of_the_screen_joins_the_first_context_of_its_id()
    {
        Managers.Add<MultiHeirarchicalInputContextRegistrar>();
        var hand = Screen.Add(new SceneObject { Control("Card") });
        Screen.Add(new CreateMultiHeirarchyInputContext { inputContextID = "Table", hierarchyParents = [hand.transform], layer = 1 });
        // The id is taken by the context above, so this one is refused with the single logged
        // entry. It names no parents, and Card must stay reachable.
        Screen.Add(new CreateMultiHeirarchyInputContext { inputContextID = "Table" });
        var joiner = new RegisterTransformWithInputContext { inputContextID = "Table" };
        var bar = Screen.Add(new SceneObject { joiner, new VersionedParentTransform() });
        Host.RunFrames(2);

        // Registers the transform of the joiner, so that Menu, added under it afterwards, is
        // listed behind Card in the same context.
        joiner.Event_Register();
        bar.Add(Control("Menu"));
        Host.RunFrames();
        Assert.That(Available, Is.EqualTo("Card Menu"));
        Assert.That(Logged.Single(), Does.Contain("An input context with ID `Table` has already been registered!"));
    }
}
