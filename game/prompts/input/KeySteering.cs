using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.activation;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.context;

namespace Tricks.Prompts;

/// <summary>
/// Lets a keyboard use the gamepad's module. The first Tab, arrow or Enter wakes it and only shows the ring (but see
/// <see cref="Frames.EnterPresses"/>). Beyond that it does what the module doesn't:
/// Tab and Shift+Tab go round the active context, and keys lead out of a text field.
/// </summary>
internal sealed class KeySteering : Component, IEveryFrame
{
    // As the last frame left them: by now, the keys of this one have been at work.
    private Selectable? selectedBefore;
    private bool wasTyping;
    private (int Start, int End) selectionBefore;

    // A control that the pointer's module wouldn't keep selected.
    private Selectable? selectWhenAwake;

    private EventSystem Events => field ??= this.GetComponentOrThrow<EventSystem>();

    private Selectable? Selected => Events.Selected?.Get<Selectable>();

    private bool IsAwake => Events.GetCurrentModuleType() == InputTypes.Gamepad;

    private List<Selectable> Reachable => this.GetComponentOrThrow<InputContextManager>().ActiveContext.AvailableSelectables;

    public void EveryFrame()
    {
        if (selectWhenAwake is not null && IsAwake)
        {
            if (selectWhenAwake.IsLive())
                Events.SelectIfAllowed(selectWhenAwake);
            selectWhenAwake = null;
        }

        for (var i = 0; i < Keyboard.Strokes.Count; i++)
        {
            // With these, a key is meant for the system: Alt+Tab, Alt+Enter.
            if (Keyboard.Strokes[i] is { Alt: false, Control: false, Command: false } stroke)
                Take(stroke);
        }
        selectedBefore = Selected;
        wasTyping = selectedBefore is TextField { IsEditing: true };
        selectionBefore = (selectedBefore as TextField)?.Selection ?? default;
    }

    private static Vector2? WayOf(Key key) => key switch
    {
        Key.Left => Vector2.Left,
        Key.Right => Vector2.Right,
        Key.Up => Vector2.Up,
        Key.Down => Vector2.Down,
        _ => null,
    };

    private void Take(Stroke stroke)
    {
        if (stroke.Key == Key.Tab)
            TakeTab(stroke.Shift ? -1 : 1);
        else if (WayOf(stroke.Key) is { } way)
            TakeArrow(stroke, way);
        else if (stroke.Key == Key.Enter && !wasTyping && Selected is not TextField { IsEditing: true })
            Wake();
    }

    private void TakeTab(int step)
    {
        if (!IsAwake && Selected is not TextField)
        {
            Wake();
            return;
        }

        var round = Reachable.FindAll(control => control.IsSelected || AxialSelectionNavigator.IsValidForNavigation(control));
        var place = round.FindIndex(static control => control.IsSelected);
        if (round.Count > 0)
            GoTo(round[place < 0 ? 0 : (place + step + round.Count) % round.Count]);
    }

    /// <summary>The navigator leaves all keys to a text field, but some are of no use to it.</summary>
    private void TakeArrow(Stroke stroke, Vector2 way)
    {
        if (Selected is not TextField text)
            Wake();
        else if (text == selectedBefore && (!text.IsEditing || (way.X == 0 && LeadsOut(text, stroke)))
            && this.GetComponentOrThrow<AxialSelectionNavigator>().Step(text, way, Reachable) is { } neighbour)
            GoTo(neighbour);
    }

    /// <summary>Up and down leave several lines only from their very start or end, and not by the repeats of a key that ran there.</summary>
    private bool LeadsOut(TextField text, Stroke stroke)
    {
        var edge = stroke.Key == Key.Up ? 0 : text.Text.Length;
        return text.Lines == FieldLines.One || (selectionBefore == (edge, edge) && !stroke.Shift && Keyboard.WasPressed(stroke.Key));
    }

    private void GoTo(Selectable control)
    {
        this.GetComponentOrThrow<SelectedObjectEventDispatcher>().IgnoresSubmitInPlaceUntil = 0;
        selectWhenAwake = Events.SelectIfAllowed(control) ? null : control;
        Wake();
    }

    private void Wake()
    {
        Devices.BeginSteeringByKeys();
        if (!IsAwake)
            this.GetComponentOrThrow<ActivateModuleOnGamepadInput>().ForceActivate();
    }
}
