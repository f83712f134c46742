using Networking.selection.messages;
using Networking.selection.targetinformation;
using Vesk.utils.ids;
using zyv.core.session;

namespace zyv.core.match.selection;

/// <summary>Decides which node asks for each part of a request, and where the answer goes.</summary>
public interface ISelectionNodeFactory
{
    ISelectionRoot GetSelection(SelectionMessage message);

    /// <summary>A step, with the subsequent ones chained below it.</summary>
    TargetInfoNode GetSelection(
        TargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent, IEnumerable<TargetInformation>? subsequent);

    /// <summary>The choice among the actions of one entity.</summary>
    IActionSelection GetSelection(
        IReadOnlyDictionary<SelectableAction, TargetInformation[]> actions, ISelectionRoot root, ISelectionNode parent);

    /// <summary>The choice of targets for one source of a multiple selection.</summary>
    MultipleTargetInformationNode GetSelection(MultipleTargetInformation info, EntityID source, ISelectionRoot root, ISelectionNode parent);

    ISessionWriter SessionWriter { get; }
}
