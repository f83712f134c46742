using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.compositeModule.inputLocks;
using zyv.core.input.context;

namespace zyv.core.input.compositeModule;

/// <summary>
/// The input module of one way to play, put together from four strategies on its object, which it chooses by name when it is created.
/// The input of a frame goes to the first that has a use for it: the selected control's own keys, navigation, events, named actions.
/// </summary>
public sealed partial class CompositeInputModule : InputModule, IHasInputType, IOnCreated, IOnStarted
{
    private static string persistedIdentifier = "";

    [Authored, StrategySearchString(typeof(IModuleActivationStrategy))]
    public string activationStrategy = "";

    [Authored, StrategySearchString(typeof(ISelectOnActivationStrategy))]
    public string initialSelectionStrategy = "";

    [Authored, StrategySearchString(typeof(ISelectionNavigationStrategy))]
    public string navigationStrategy = "";

    [Authored, StrategySearchString(typeof(IEventDispatchStrategy))]
    public string eventDispatchStrategy = "";

    /// <summary>Without it, only a text field or an open drop-down stays selected beyond the frame.</summary>
    [Authored]
    public bool allowPersistentSelection = true;

    /// <summary>When the event system is replaced, the module with the identifier of the last current one takes over without any input.</summary>
    [Authored]
    public string persistenceIdentifier = "";

    /// <summary>One of the <see cref="InputTypes"/>.</summary>
    [Authored]
    public string typeIdentifier = "";

    private readonly HashSet<ILockInputProcessing> inputProcessingLocks = [];
    private readonly EventData selectedUpdate = new();
    private Strategies? strategies;
    private PointerEventDispatcher? pointerDispatcher;
    private InputContextManager? contextManager;
    private SceneObject? selectedLastFrame;
    private Selectable? currentSelection;
    private SceneObject? lastSelection;

    static CompositeInputModule() => Host.Made += static () => persistedIdentifier = "";

    public bool AllowPersistentSelection => allowPersistentSelection;

    public string TypeIdentifier => typeIdentifier;

    public InputDetector InputDetector { get; private set; } = null!;

    /// <summary>A module that failed to find its parts has said so once, and then stands aside.</summary>
    public override bool IsSupported => strategies is not null;

    private InputContext? ActiveContext => contextManager.OrNone()?.ActiveContext;

    /// <summary>The player is in the middle of something there, whichever device they touch meanwhile.</summary>
    private bool SelectionHoldsKeys => EventSystem.Selected?.Get<Selectable>() is TextField or DropDown { IsOpen: true };

    public void OnCreated()
    {
        InputDetector = this.GetComponentOrThrow<InputDetector>();
        pointerDispatcher = Get<PointerEventDispatcher>();
        strategies = new Strategies(
            Choose<IModuleActivationStrategy>(activationStrategy),
            Choose<ISelectOnActivationStrategy>(initialSelectionStrategy),
            Choose<ISelectionNavigationStrategy>(navigationStrategy),
            Choose<IEventDispatchStrategy>(eventDispatchStrategy));
        inputProcessingLocks.UnionWith(gameObject.GetAll<ILockInputProcessing>());
        globalDispatcher = Get<GlobalInputDispatcher>();
        contextManager = Get<InputContextManager>();
    }

    public void OnStarted()
    {
        // It stays unsupported if the look-up throws.
        (var chosen, strategies) = (strategies, null);
        currentModuleType = (Stage.Events.EventSystem.Current ?? EventSystem).GetComponentOrThrow<CurrentInputModuleType>();
        strategies = chosen;
    }

    public override void UpdateModule()
    {
        // Or it would keep the whole scene that was left in memory.
        lastSelection = lastSelection.OrNone();
        if (EventSystem.Selected == selectedLastFrame)
            return;
        selectedLastFrame = EventSystem.Selected;
        currentSelection = selectedLastFrame?.Get<Selectable>();
    }

    public override bool ShouldActivateModule() =>
        IsActiveAndEnabled
        && strategies is not null
        && (strategies.Activation.ShouldModuleActivate(InputDetector) || (persistenceIdentifier != "" && persistenceIdentifier == persistedIdentifier));

    public override void ActivateModule()
    {
        persistedIdentifier = "";
        var kept = EventSystem.Selected;

        // A press beside a text field has just ended the edit, which must not begin again.
        if (allowPersistentSelection || !(InputDetector.GetAnyMouseButtonDown() || InputDetector.GetAnyTouchActive()))
            EventSystem.SelectIfAllowed(strategies!.InitialSelection.GetSelection(lastSelection));
        strategies!.Activation.Activated();

        // No module processes in the frame of a change. Neither its keys nor the press or the wheel that caused it may be lost.
        if (IsLocked())
            return;
        (strategies.Dispatch as PointerEventDispatcher)?.KeepInputForNextFrame(InputDetector);
        if (kept != EventSystem.Selected || !UpdateSelected())
            TakeKeysOfChange(strategies);
    }

    public override void DeactivateModule()
    {
        persistedIdentifier = persistenceIdentifier;
        lastSelection = allowPersistentSelection ? EventSystem.Selected : null;
        if (!SelectionHoldsKeys)
            EventSystem.Select(null);
        strategies?.Activation.Deactivated();
    }

    public override void Process()
    {
        if (strategies is null || IsLocked())
            return;

        var areKeysTaken = UpdateSelected();
        var isUsedUp = EventSystem.SendsNavigation && NavigateOrDispatch(strategies, areKeysTaken);
        if (!isUsedUp && !areKeysTaken)
            RunInputActions();
        if (!allowPersistentSelection && !SelectionHoldsKeys)
            EventSystem.Select(null);
    }

    public PointerEventData? PointerForIndex(int pointerIndex) => pointerDispatcher.OrNone()?.PointerForIndex(pointerIndex);

    public override bool IsPointerOverObject(int pointerId) => pointerDispatcher.IsLive() && pointerDispatcher.IsPointerOverObject(pointerId);

    public void RegisterInputProcessingLock(ILockInputProcessing inputLock)
    {
        if (!inputProcessingLocks.Add(inputLock))
            Log.Error("Tried to register an already registered input processing lock to a composite input module.", this);
    }

    public void UnregisterInputProcessingLock(ILockInputProcessing inputLock)
    {
        if (!inputProcessingLocks.Remove(inputLock))
            Log.Error("Tried to unregister an unregsitered input processing lock from a composite input module.", this);
    }

    public override string ToString() => string.Join('\n',
        activationStrategy, initialSelectionStrategy, navigationStrategy, eventDispatchStrategy,
        ActiveContext?.ToString() ?? "NULL", globalDispatcher, pointerDispatcher);

    private T Choose<T>(string name) where T : class, ISearchableStrategy =>
        gameObject.GetAll<T>().FindAll(strategy => strategy.StrategyName == name || strategy.StrategyName == ISearchableStrategy.Any) is [var only]
            ? only
            : throw new InvalidOperationException($"Did not find exactly one {typeof(T).FullName} strategy matching strategy name {name}.");

    private bool IsLocked()
    {
        foreach (var inputLock in inputProcessingLocks)
        {
            if (inputLock.IsInputLocked)
                return true;
        }
        return false;
    }

    /// <returns>Whether the selected control took the keys of this frame for itself.</returns>
    private bool UpdateSelected()
    {
        selectedUpdate.IsUsed = false;
        Send.WhileSelected.To(EventSystem.Selected, selectedUpdate);
        return selectedUpdate.IsUsed;
    }

    /// <summary>A gamepad's button has done its work by causing the change. A key causes none in its own frame, so it is still to be heard.</summary>
    private void TakeKeysOfChange(Strategies chosen)
    {
        if (!InputDetector.GetAnyKeyboardButtonPressed() || InputDetector.GetAnyGamepadButtonPressed() || InputDetector.GetAnyGamepadAxisMoved())
            return;

        // Both would learn of the change only later.
        UpdateModule();
        currentModuleType?.EveryFrame();

        var isUsedUp = chosen.Dispatch is not PointerEventDispatcher && EventSystem.SendsNavigation && NavigateOrDispatch(chosen, areKeysTaken: false);
        if (!isUsedUp)
            RunInputActions();
    }

    private bool NavigateOrDispatch(Strategies chosen, bool areKeysTaken)
    {
        // Pointers are followed whatever the keys did: a release that is missed never comes again.
        if (areKeysTaken)
            return chosen.Dispatch is PointerEventDispatcher && chosen.Dispatch.DispatchEvents(InputDetector, EventSystem);

        var valid = ActiveContext?.AvailableSelectables ?? Selectable.All;
        if (!chosen.Navigation.GetSelectionNavigation(InputDetector, currentSelection.OrNone(), valid, out var next))
            return chosen.Dispatch.DispatchEvents(InputDetector, EventSystem);
        EventSystem.SelectIfAllowed(next);
        return true;
    }

    private sealed record Strategies(
        IModuleActivationStrategy Activation,
        ISelectOnActivationStrategy InitialSelection,
        ISelectionNavigationStrategy Navigation,
        IEventDispatchStrategy Dispatch);
}
