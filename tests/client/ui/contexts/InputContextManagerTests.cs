/*
 * Exercises the stack of input contexts: which one is active, which control it selects, and what
 * happens to selection and camera when contexts come and go. The highest layer wins, and within a
 * layer the latest. Most tests change the stack through AddContext and RemoveContext and then
 * compare Selected, and several also require that nothing was logged.
 */
using Stage;
using Stage.Events;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.context;

namespace Tests.ui.contexts;

public sealed class InputContextManagerTests : ContextTest
{
    [Test]
    public void Whatever_comes_and_goes_the_latest_context_of_the_highest_layer_has_the_selection()
    {
        // The fixed seed makes each run take the same 400 steps, so a failure can be repeated.
        var random = new Random(7);
        List<InputContext> added = [];
        for (var step = 0; step < 400; step++)
        {
            // With nothing added this is true for any draw, and with five contexts for none, so
            // the count stays between 0 and 5. With two, the draws 2, 3 and 4 add and 0 and 1
            // remove.
            if (random.Next(5) >= added.Count)
            {
                added.Add(AddContext(random.Next(-1, 3), AddButton($"{step}")));
            }
            else
            {
                var leaving = added[random.Next(added.Count)];
                added.Remove(leaving);
                Contexts.RemoveContext(leaving);
            }
            // OrderBy is stable, so contexts of equal layer keep their order of arrival and the
            // last one is the latest of the highest layer.
            var top = added.OrderBy(context => context.Layer).LastOrDefault();
            Assert.That(Selected, Is.EqualTo(top?.AvailableSelectables[0].Name ?? "nothing"));
        }
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_context_that_comes_and_goes_underneath_leaves_the_selection_alone()
    {
        var second = AddButton("Second");
        AddContext(1, AddButton("First"), second);
        second.Select();

        // Layer 0 lies below the active layer 1. Had either step chosen the selection anew, it
        // would have gone back to "First".
        Contexts.RemoveContext(AddContext(0, AddButton("Below")));
        Assert.That(Selected, Is.EqualTo("Second"));
    }

    [TestCase(true, "First")]
    [TestCase(false, "Second")]
    public void The_remembered_selection_comes_back_only_when_there_is_no_initial_one(bool usable, string selected)
    {
        var (first, second) = (AddButton("First"), AddButton("Second"));
        AddContext(0, first, second);
        second.Select();
        var blocking = InputContext.GetBlockingInputContext();
        Contexts.AddContext(blocking);
        Assert.That(Selected, Is.EqualTo("nothing"));

        // Usable controls give the context an initial selection, which goes before the remembered
        // "Second". With both unusable there is none, and the remembered one returns although it
        // cannot be used.
        first.Interactable = second.Interactable = usable;
        Contexts.RemoveContext(blocking);
        Assert.That(Selected, Is.EqualTo(selected));
    }

    [Test]
    public void A_context_is_added_once_and_removed_once()
    {
        var context = AddContext(0);
        Assert.That(() => Contexts.AddContext(context), Throws.InvalidOperationException.With.Message.Contain("already on the stack"));
        Contexts.RemoveContext(context);
        Assert.That(() => Contexts.RemoveContext(context), Throws.InvalidOperationException.With.Message.Contain("not on the stack"));
        // Removal leaves no trace that would bar the same context from being added again.
        Assert.That(() => Contexts.AddContext(context), Throws.Nothing);
    }

    [Test]
    public void A_context_that_goes_while_the_event_system_is_off_does_not_stop_the_next_from_coming()
    {
        var context = AddContext(0);
        Events.enabled = false;
        // The removal happens while no selection can be handled as usual. What counts is that the
        // next context is still accepted and gets its selection.
        Contexts.RemoveContext(context);
        Events.enabled = true;

        AddContext(0, AddButton("Next"));
        Assert.That(Selected, Is.EqualTo("Next"));
    }

    [Test]
    public void A_control_may_add_a_context_when_it_gets_the_selection_back()
    {
        var button = AddButton("Opener");
        AddContext(0, button);
        var cover = AddContext(0);
        // Attached only after the button's first selection, so the call comes when the cover goes.
        // It then adds a context while the manager is still busy with the removal.
        button.gameObject.Add(new WhenSelected(() => AddContext(0, AddButton("Opened"))));

        Contexts.RemoveContext(cover);
        Assert.That((Selected, Logged.Count()), Is.EqualTo(("Opened", 0)));
    }

    [Test]
    public void Directions_are_meant_through_the_camera_of_the_active_context()
    {
        var (camera, navigator) = (new SceneObject { new Camera() }.EnterScene().Get<Camera>(), Events.Get<AxialSelectionNavigator>()!);
        Contexts.AddContext(new InputContext([], [], [], false, 0, camera));
        // The overlay brings no camera and does not borrow the one beneath it, so the navigator
        // has none until the overlay is gone.
        var overlay = AddContext(0);
        Assert.That(navigator.NavCamera, Is.Null);
        Contexts.RemoveContext(overlay);
        Assert.That(navigator.NavCamera, Is.SameAs(camera));
    }

    private sealed class WhenSelected(Action call) : Component, IOnSelected
    {
        public void OnSelected(EventData cause) => call();
    }
}
