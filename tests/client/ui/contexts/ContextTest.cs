/*
 * Sets up the input system for the context tests: an event system with context manager, global
 * dispatcher and gamepad module in one object, and a canvas in another. Tests add controls and
 * contexts with the helpers, press Escape through AfterEscape and compare the names that actions
 * wrote to Happened. Selected and Available turn the current state into plain strings, so that a
 * failed assertion names the controls.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.activation;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.compositeModule.selectOnActivation;
using zyv.core.input.context;

namespace Tests.ui.contexts;

/// <summary>A canvas, and a player who has nothing but keys. Escape is the input "Cancel".</summary>
public abstract class ContextTest : ClientTest
{
    protected EventSystem Events { get; private set; } = null!;

    protected SceneObject Screen { get; private set; } = null!;

    /// <summary>
    /// Looked up on each access, so it is null once a test has destroyed the manager.
    /// </summary>
    protected InputContextManager Contexts => Events.Get<InputContextManager>()!;

    protected GlobalInputDispatcher Globals => Events.Get<GlobalInputDispatcher>()!;

    protected string Selected => Events.Selected?.Name ?? "nothing";

    protected string Available => string.Join(' ', Contexts.ActiveContext.AvailableSelectables.Select(control => control.Name));

    [SetUp]
    public void MakeEvents()
    {
        // The detector listens to Submit and Cancel only, and the composite module carries the
        // gamepad type, so input by keys is what drives the selection here.
        new SceneObject("Events", Finder.TAG)
        {
            (Events = new EventSystem()), new InputContextManager(), new GlobalInputDispatcher(), new CurrentInputModuleType(),
            new TamsaInputDetector { buttons = ["Submit", "Cancel"] }, new ActivateModuleOnGamepadInput(), new ContextualOnActivationSelector(),
            new AxialSelectionNavigator(), new SelectedObjectEventDispatcher(), new CompositeInputModule { typeIdentifier = InputTypes.Gamepad },
        }.EnterScene();
        Screen = new SceneObject("Screen") { new Canvas() }.EnterScene();
        // The frames let the components start and the input module become active before a test
        // adds its first context.
        Host.RunFrames(2);
    }

    protected static SceneObject Control(string name) => new(name) { Place.Centre(100, 40), new Button() };

    /// <summary>
    /// The name given here is the one that Selected and Available report later. The button belongs
    /// to no context until it is handed to one.
    /// </summary>
    protected Button AddButton(string name) => Screen.Add(Control(name)).Get<Button>()!;

    /// <summary>An action for Escape that writes its name down.</summary>
    protected InputAction OnCancel(string name, int priority = 100)
    {
        var action = new InputAction { InputId = "Cancel", PriorityNum = priority };
        action.Action.Add(_ => Happened.Add(name));
        return action;
    }

    /// <summary>
    /// Leaves global input unsuppressed, so global actions still compete with those of the context.
    /// Without controls it makes an empty context, which takes the selection away from those
    /// beneath.
    /// </summary>
    protected InputContext AddContext(int layer, params Selectable[] controls)
    {
        var context = new InputContext(controls, [], [], suppressGlobalInput: false, layer);
        Contexts.AddContext(context);
        return context;
    }

    /// <summary>
    /// Taking what happened also empties the list, so each call reports just the actions since the
    /// last one, or an empty string if nothing ran.
    /// </summary>
    protected string AfterEscape()
    {
        Host.Press(Stage.Input.Key.Escape);
        Host.RunFrames();
        return TakeHappened();
    }

    /// <summary>The component brings an action for Escape, which writes that down.</summary>
    protected void AssertActsOnlyWhileEnabled(Component component, string happened)
    {
        // Going through both states twice shows that the action is withdrawn on disabling and also
        // comes back on a second enabling.
        foreach (var enabled in new[] { false, true, false, true })
        {
            component.enabled = enabled;
            Host.RunFrames(2);
            Assert.That(AfterEscape(), Is.EqualTo(enabled ? happened : ""));
        }
        Assert.That(Logged, Is.Empty);
    }
}
