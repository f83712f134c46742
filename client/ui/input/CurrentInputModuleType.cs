using Stage;
using Stage.Events;
using Vesk.utils;

namespace zyv.core.input.compositeModule;

/// <summary>An input module that stands for a way to play, such as "Gamepad" or "MouseOrTouch".</summary>
public interface IHasInputType
{
    string TypeIdentifier { get; }
}

/// <summary>Sits beside the event system and tells views what the player holds in their hands.</summary>
public sealed class CurrentInputModuleType : Component, IEveryFrame, IVersionedModel
{
    public ulong Version { get; private set; }

    /// <summary>Empty while no module is current; for one without a type of its own, the name of its class.</summary>
    public string CurrentType { get; private set; } = "";

    public bool IsGamepad => CurrentType == InputTypes.Gamepad;

    public void EveryFrame()
    {
        var type = EventSystem.Current.GetCurrentModuleType();
        if (type == CurrentType)
            return;
        CurrentType = type;
        Version++;
    }
}
