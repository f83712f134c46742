/*
 * Turns the held state of the mouse buttons into presses. The base class's Sample calls Interpret,
 * which takes one sample and passes each button's slot to the delegate; that appends the starts
 * and ends, and fills or empties the slot. What is still in a slot afterwards gets the new sample
 * and counts as lasting.
 */
using Stage.Input;
using zyv.core.util;

namespace zyv.core.input;

/// <summary>Makes a press of each mouse button that is held. All of them share the frame's one sample.</summary>
public sealed class MousePressInterpreter(Action updatePressesCallback, GetMouseActionsDelegate? getMouseActions = null) : PressInterpreter<MousePress>
{
    private readonly GetMouseActionsDelegate getMouseActions = getMouseActions ?? Default_GetMouseActions;
    /// <summary>
    /// Indexed by button number, so the numbers must lie between 0 and Length - 1.
    /// </summary>
    private readonly MutableMousePress?[] activePresses = new MutableMousePress?[MouseManager.buttons.Length];
    private InputSample current;

    public InputSample Current => OfThisFrame(current);

    /// <inheritdoc cref="GetMouseActionsDelegate"/>
    public static void Default_GetMouseActions(
        List<PressAction> actions, MouseButton button, InputSample sample, Action updatePressesCallback, ref MutableMousePress? activePress)
    {
        // Whether it was held is read once, before the loop. If a Down and then an Up come for an
        // empty slot, the first fills it and the second ends that same press, so both actions
        // carry one press and none is left to last.
        foreach (var action in MouseManager.ActionsOf(button, wasHeld: activePress is not null))
        {
            actions.Add(action == ClickActions.Down
                ? GetActionDown(button, sample, updatePressesCallback, out activePress)
                : GetActionUp(sample, ref activePress));
        }
    }

    public static PressAction GetActionDown(MouseButton button, InputSample sample, Action updatePressesCallback, out MutableMousePress activePress)
    {
        activePress = new MutableMousePress(updatePressesCallback, sample, button);
        return new PressAction(Down: true, activePress.ReadOnly);
    }

    public static PressAction GetActionUp(InputSample sample, ref MutableMousePress? activePress)
    {
        var ended = activePress ?? throw new ArgumentNullException(nameof(activePress));
        ended.Up = sample;
        // Must be emptied: Interpret writes Current to whatever is left in the slot, and a press
        // that is over throws on that.
        activePress = null;
        return new PressAction(Down: false, ended.ReadOnly);
    }

    protected override void Interpret(List<PressAction> actions, Dictionary<int, MousePress> lasting)
    {
        current = InputUtil.GetSample(Mouse.Position, allowOffCameraRectHits: false, current.Hit);
        foreach (var button in MouseManager.buttons)
        {
            ref var press = ref activePresses[(int)button];
            getMouseActions(actions, button, current, updatePressesCallback, ref press);
            if (press is null)
                continue;
            press.Current = current;
            lasting.Add((int)button, press.ReadOnly);
        }
    }
}
