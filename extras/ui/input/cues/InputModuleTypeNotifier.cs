using marro;
using Stage;
using Stage.Events;

namespace zyv.core.input.compositeModule;

/// <summary>The <see cref="CurrentInputModuleType"/> for the views of a match, which are told of a change instead of asking in every frame.</summary>
public sealed class InputModuleTypeNotifier : Component, IOnStarted, IEveryFrame
{
    private UpdateManager? updateManager;

    public string CurrentType { get; private set; } = "";

    public bool IsGamepad => CurrentType == InputTypes.Gamepad;

    public void OnStarted() => updateManager = Finder.FindOrThrow<UpdateManager>();

    public void EveryFrame()
    {
        var type = EventSystem.Current.GetCurrentModuleType();
        if (type == CurrentType)
            return;
        CurrentType = type;
        updateManager?.Add(this);
    }
}

/// <summary><see cref="EventsForInputModuleActivation"/> for a scene that has an <see cref="InputModuleTypeNotifier"/>.</summary>
public sealed class NotifiedEventsForInputModuleActivation : NotifiedObserver<InputModuleTypeNotifier>
{
    [Authored] public string inputType = InputTypes.Gamepad;
    [Authored] public readonly WiredEvent<bool> onModuleActiveStateChange = new();

    private bool? cachedActiveValue;

    protected override void dirtyUpdate()
    {
        var before = cachedActiveValue;
        cachedActiveValue = Notifier.CurrentType == inputType;
        if (cachedActiveValue != before)
            onModuleActiveStateChange.Raise(cachedActiveValue.Value);
    }
}
