/*
 * Adapts a text choice inside a chain of steps to the contract that root offers also use, while
 * NumberStep holds the number and builds the response.
 */
using Networking.selection.targetinformation;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>A step that asks for one of several texts.</summary>
public class CustomChoiceInfoNode(
    ISelectionNodeFactory factory, CustomChoiceTargetInformation targetInfo, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
    IEnumerable<TargetInformation>? subsequent, string kind = "")
    : NumberStep(factory, targetInfo, mayCancel, root, parent, subsequent, kind), ICustomChoice
{
    private readonly CustomChoiceTargetInformation targetInfo = targetInfo;

    public IReadOnlyList<LocalizableText> Choices => targetInfo.Choices ?? [];

    public IReadOnlyList<LocalizableText> Titles => targetInfo.Titles ?? [];

    /// <summary>
    /// Required by ICustomChoice; code that takes either kind of choice must check for this class
    /// before reading it.
    /// </summary>
    public EntityID SourceEntity => throw new InvalidOperationException("CustomChoiceInfoNodes don't have source entities");
}
