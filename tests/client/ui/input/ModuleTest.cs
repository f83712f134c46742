/*
 * Gives input tests an event system, a canvas and ways to act as a player. MakeScreen builds both
 * before each test and runs three frames, so that a module is current when the test begins.
 * Controls are added to the canvas by the centre they should have, and device events go through
 * the host, which needs frames to pass before the modules react. After each test the number of
 * logged entries must equal ExpectedErrors, which is reset to 0 in the setup.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.activation;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.compositeModule.selectOnActivation;
using zyv.core.input.context;
using zyv.core.util;

namespace Tests.ui.input;

/// <summary>Both modules, the pointer's being current, and a canvas of 800 by 600 pixels whose controls make up the active context.</summary>
public abstract class ModuleTest : ClientTest
{
    protected const string Pointing = InputTypes.MouseOrTouch;
    protected const string Steering = InputTypes.Gamepad;

    /// <summary>
    /// One pixel inside the bottom right corner of the screen, clear of the controls that the tests
    /// place further in.
    /// </summary>
    protected static readonly Vector2 Beside = new(799, 1);

    protected EventSystem Events { get; private set; } = null!;

    protected SceneObject Screen { get; private set; } = null!;

    /// <summary>
    /// Looked up at each use, so it follows Events when a test makes a new event system.
    /// </summary>
    protected TamsaInputDetector Detector => Events.Get<TamsaInputDetector>()!;

    protected string Selected => Events.Selected?.Name ?? "nothing";

    protected int ExpectedErrors { get; set; }

    [SetUp]
    public void MakeScreen()
    {
        (Host.Screen.Width, Host.Screen.Height, ExpectedErrors) = (800, 600, 0);
        MakeEvents();
        Screen = new SceneObject("Screen")
        {
            new Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(), new VersionedParentTransform(),
        }.EnterScene();
        Host.RunFrames(3);
    }

    [TearDown]
    public void ExpectNoOtherErrors() => Assert.That(Logged.ToList(), Has.Count.EqualTo(ExpectedErrors));

    /// <summary>
    /// Sets Events before the object enters the scene. A test may call it again after destroying
    /// the old system, and the helpers then use the new one. Each strategy carries the same type
    /// string as the module it belongs to; that is how a module finds its own among those on this
    /// one object.
    /// </summary>
    protected void MakeEvents() => new SceneObject("Events", Finder.TAG)
    {
        (Events = new EventSystem()), new CurrentInputModuleType(), new InputContextManager(), new GlobalInputDispatcher(),
        new ContextualOnActivationSelector(), MakeDetector(),
        Module(Pointing), new ActivateModuleOnMouseOrTouchInput { activationStrategy = Pointing },
        new NoNavigationNavigator { navigationStrategy = Pointing }, new PointerEventDispatcher { eventDispatchStrategy = Pointing },
        Module(Steering), new ActivateModuleOnGamepadInput { activationStrategy = Steering },
        new AxialSelectionNavigator { navigationStrategy = Steering }, new SelectedObjectEventDispatcher { eventDispatchStrategy = Steering },
    }.EnterScene();

    protected virtual TamsaInputDetector MakeDetector() =>
        new() { buttons = ["Submit", "Cancel"], axes = ["VerticalR"], gamepadOnlyAxes = ["HorizontalL", "VerticalL", "VerticalR"] };

    /// <summary>With its centre at that point of the screen, y going up.</summary>
    protected T Add<T>(string name, float x, float y, T component, float width = 60, float height = 40) where T : Component
    {
        // The place is given by the bottom left corner, so half the size is taken off: a control
        // of 60 by 40 centred on (100, 300) starts at (70, 280).
        Screen.Add(new SceneObject(name) { Place.BottomLeft(x - width / 2, y - height / 2, width, height), new HitArea(), component });
        Host.RunFrames();
        return component;
    }

    /// <summary>One that writes its name down when it is clicked.</summary>
    protected Button AddButton(string name, float x, float y, float width = 60, float height = 40)
    {
        var button = Add(name, x, y, new Button(), width, height);
        button.onClick.Add(() => Happened.Add(name));
        return button;
    }

    /// <summary>
    /// North changes the device without clicking or moving anything in these tests, so a later
    /// press is not spent on waking the module.
    /// </summary>
    protected void TakeGamepad() => Host.Press(GamepadButton.North);

    protected void NudgeMouse()
    {
        // Moving the mouse to where it already is would be no movement. From (799, 1) it therefore
        // goes to (799, 2), and the next call takes it back.
        Host.MoveMouse(Mouse.Position == Beside ? Beside + Vector2.Up : Beside);
        Host.RunFrames(2);
    }

    /// <summary>All between two frames, and then that one frame.</summary>
    protected void InOneFrame(params DeviceEvent[] events)
    {
        // Reporting runs no frame, so the modules see all the events together, as when a device is
        // quicker than the frame rate.
        foreach (var happened in events)
            Host.Report(happened);
        Host.RunFrames();
    }

    /// <summary>
    /// One string names the module and its three strategies, so it must match the names set in
    /// MakeEvents. Only the gamepad module keeps a persistent selection.
    /// </summary>
    private static CompositeInputModule Module(string type) => new()
    {
        typeIdentifier = type,
        persistenceIdentifier = type,
        activationStrategy = type,
        navigationStrategy = type,
        eventDispatchStrategy = type,
        allowPersistentSelection = type == Steering,
    };
}
