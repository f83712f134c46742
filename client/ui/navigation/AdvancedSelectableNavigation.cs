using Stage;
using Stage.Events;
using Stage.UI;

namespace zyv.core.input.ui.selectable.advancedNavigation;

/// <summary>Where one direction leads from a control.</summary>
public sealed class DirectionalNavigationData
{
    /// <summary>The first that can be selected is taken.</summary>
    [Authored]
    public List<Selectable> TargetSelectables = [];

    /// <summary>Without it, the selection stays when no target can be selected.</summary>
    [Authored]
    public bool FallbackToAutomaticSearchBehaviour = true;
}

/// <summary>Beside a control whose neighbours can't be told from where they lie.</summary>
public sealed class AdvancedSelectableNavigation : Component
{
    /// <summary>For a card that can't be played, but may be looked at.</summary>
    [Authored]
    public bool AllowSelectionWhenNoninteractable;

    /// <summary>The search for a neighbour begins here, instead of at the control's centre.</summary>
    [Authored]
    public Transform? SourceSelectionCenter;

    [Authored] public readonly DirectionalNavigationData NavigateLeft = new();
    [Authored] public readonly DirectionalNavigationData NavigateRight = new();
    [Authored] public readonly DirectionalNavigationData NavigateUp = new();
    [Authored] public readonly DirectionalNavigationData NavigateDown = new();

    public Selectable? Selectable => Get<Selectable>();

    public DirectionalNavigationData GetNavDataByDirection(MoveDirection navDirection) => navDirection switch
    {
        MoveDirection.Left => NavigateLeft,
        MoveDirection.Up => NavigateUp,
        MoveDirection.Right => NavigateRight,
        MoveDirection.Down => NavigateDown,
        _ => throw new ArgumentOutOfRangeException(nameof(navDirection), navDirection, "Only left, up, right and down lead anywhere."),
    };
}
