using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>A node that is answered by choosing one of an entity's actions.</summary>
public interface IActionSelection : ISelectionNode
{
    AbilityID? SelectedAbility { get; }

    /// <summary>Empty once one is chosen.</summary>
    IEnumerable<SelectableAction> AvailableAbilities { get; }

    void Select(AbilityID selection);

    void Unselect();

    /// <summary>The first step of that action, if it has one.</summary>
    ISelectionNode? PeekNode(AbilityID abilityID);
}
