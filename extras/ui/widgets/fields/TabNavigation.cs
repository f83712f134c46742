using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.input.ui.selectable.advancedNavigation;

namespace zyv.core.ui.zelu;

/// <summary>
/// Lets Tab lead from the control beside it in one direction, and Shift+Tab in the other. It knows nothing of contexts, and
/// would step once more where the game's own Tab is at work: prompts don't carry it.
/// </summary>
public sealed class TabNavigation : Component, IOnStarted, IAfterEveryFrame
{
    [Authored] internal MoveDirection desiredDirection = MoveDirection.Down;

    /// <summary>Without one, that on its own object.</summary>
    [Authored] internal Selectable? selectable;

    private bool wasSelected;

    private static Selectable? Selected => EventSystem.Current?.Selected?.Get<Selectable>();

    public Selectable? GetNext() => GetNext(Selected);

    public Selectable? GetPrevious() => GetPrevious(Selected);

    public Selectable? GetNext(Selectable? current) => Neighbour(current, desiredDirection);

    public Selectable? GetPrevious(Selectable? current) => Neighbour(current, MoveDirections.Of(-desiredDirection.ToVector()));

    public void OnStarted() => selectable ??= Get<Selectable>();

    public void AfterEveryFrame()
    {
        if (wasSelected && Keyboard.WasPressed(Key.Tab))
            Step(Keyboard.IsHeld(Key.Shift) ? GetPrevious : GetNext);
        wasSelected = selectable is { IsSelected: true };
    }

    /// <summary>Passes over hidden controls, unless they are disabled or lead in a circle.</summary>
    private static void Step(Func<Selectable?, Selectable?> after)
    {
        HashSet<Selectable> seen = [];
        for (var next = after(Selected); next is { Interactable: true } && seen.Add(next); next = after(next))
        {
            if (!next.gameObject.IsActiveInHierarchy)
                continue;
            next.Select(new PointerEventData());
            return;
        }
    }

    private static Selectable? Neighbour(Selectable? current, MoveDirection way)
    {
        if (!current.IsLive() || way == MoveDirection.None)
            return null;
        if (current.Get<AdvancedSelectableNavigation>()?.GetNavDataByDirection(way) is not { } wishes)
            return current.FindNeighbour(way);
        return wishes.TargetSelectables.FirstOrDefault(static target => target.IsLive() && target.IsUsable)
            ?? (wishes.FallbackToAutomaticSearchBehaviour ? current.FindNeighbour(way) : null);
    }
}
