using Stage.Input;
using Stage.UI;

namespace Stage.Events;

/// <summary>The part of a frame in which objects hear of the player's input, before any <see cref="IEveryFrame"/>.</summary>
internal sealed class EventStep
{
    private readonly MouseOnColliders mouseOnColliders = new();
    private bool showsFocus;

    public void Run()
    {
        if (Devices.NewPress is { } place)
            World.Current.Oversights.CheckPress(place);
        mouseOnColliders.RunFrame();
        EventSystem.Current?.RunFrame();

        if (showsFocus != Devices.IsSteeringByKeys)
            EventSystem.Current?.Selected?.Get<Selectable>()?.RefreshState();
        showsFocus = Devices.IsSteeringByKeys;
    }
}
