using Stage;
using Stage.Events;
using Stage.Input;
using Tricks.Skins;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.activation;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.compositeModule.selectOnActivation;
using zyv.core.input.context;

namespace Tricks.Prompts;

/// <summary>
/// The one object through which all input goes, for the whole run. Keys and gamepads reach only the controls of the active
/// context, so every scene needs one: <c>new CreateHeirarchicalInputContext()</c> above its controls.
/// </summary>
internal static class EventObject
{
    private const string Pointing = InputTypes.MouseOrTouch;
    private const string Steering = InputTypes.Gamepad;

    // At the usual 10, a key that is held a little longer than a tenth of a second would step a stepper twice.
    private const float MovesPerSecond = 4;

    public static SceneObject Build() => new("Events", Finder.TAG)
    {
        new EventSystem(),
        new CurrentInputModuleType(),
        new InputContextManager(),
        new GlobalInputDispatcher(),
        new ContextualOnActivationSelector(),
        new TamsaInputDetector
        {
            buttons = [NamedInput.Submit, NamedInput.Cancel, NamedInput.Back, NamedInput.Inspect, NamedInput.Menu],
            axes = [NamedInput.Horizontal, NamedInput.Vertical],
            gamepadOnlyAxes = ["HorizontalL", "VerticalL", "HorizontalR", "VerticalR"],
            HotkeysEnabled = true,
            GamepadInputEnabled = true,
        },

        // The first is current at the start, and wins when both are wanted in one frame.
        Module(Pointing, keepsSelection: false),
        new ActivateModuleOnMouseOrTouchInput { activationStrategy = Pointing },
        new NoNavigationNavigator { navigationStrategy = Pointing },
        new PointerEventDispatcher { eventDispatchStrategy = Pointing },
        new DoubleClickGuard(),
        new RaisingPress(),

        Module(Steering, keepsSelection: true),
        new ActivateModuleOnGamepadInput { activationStrategy = Steering },
        new AxialSelectionNavigator { navigationStrategy = Steering },
        new SelectedObjectEventDispatcher { eventDispatchStrategy = Steering, moveEventsAllowedPerSecond = MovesPerSecond },
        new KeySteering(),
        new BlindTyping(),
        new StickScrolling(),

        Prompters.OfRun(),
        Prompters.OverCurtain(),
    };

    private static CompositeInputModule Module(string type, bool keepsSelection) => new()
    {
        typeIdentifier = type,
        persistenceIdentifier = type,
        activationStrategy = type,
        navigationStrategy = type,
        eventDispatchStrategy = type,
        allowPersistentSelection = keepsSelection,
    };
}
