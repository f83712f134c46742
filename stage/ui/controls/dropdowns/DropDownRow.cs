using Stage.Events;
using Stage.Input;

namespace Stage.UI;

/// <summary>
/// One option in the open list of a <see cref="DropDown"/>. Its look is told that it is on when it is the chosen one, and hovered
/// when it is the highlighted one: mouse and keys move the same highlight.
/// </summary>
public sealed class DropDownRow : Selectable, IOnClick
{
    private OpenList? list;
    private int index;

    public DropDownRow() => Navigation = new Navigation(NavigationMode.None);

    protected override bool SelectsItself => false;

    public override void OnPointerEnter(PointerEventData pointer)
    {
        base.OnPointerEnter(pointer);

        // A row that keys have scrolled under a resting mouse is not what the player is after.
        if (pointer.Delta != Vector2.Zero || !Devices.IsSteeringByKeys)
            list?.Highlight(index);
    }

    public void OnClick(PointerEventData pointer)
    {
        if (Accepts(pointer))
            list?.DropDown.Choose(index);
    }

    internal void Show(OpenList openList, int optionIndex)
    {
        (list, index) = (openList, optionIndex);
        if (GetBelow<Label>(includeInactive: true) is { } label)
            (label.IsRaw, label.Text) = (true, list.DropDown.Options[index]);
    }

    protected override ControlState FindState() =>
        base.FindState() with { IsHovered = list?.Highlighted == index, IsOn = list?.DropDown.Value == index };
}
