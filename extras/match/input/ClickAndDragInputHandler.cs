using Stage;
using zyv.core.match;

namespace jy;

/// <summary>Tells the table's input driver what a press on its object means: it stops there, or it is a click on the entity behind it.</summary>
public sealed class ClickAndDragInputHandler : Component
{
    [Authored] private readonly ClickEvent onClick = new();
    [Authored] private bool isBlocker;

    public bool IsBlocker { get => isBlocker; init => isBlocker = value; }

    public ClickEvent OnClick => onClick;

    public sealed class ClickEvent : WiredEvent<EntityComponent>;
}
