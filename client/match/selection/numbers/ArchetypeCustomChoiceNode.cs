using Networking.selection.messages;
using Vesk.attributes;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>An offer of buttons that look like cards. It is forced unless the request says that it isn't.</summary>
public class ArchetypeCustomChoiceNode(ArchetypeCustomChoiceRequired message, ISelectionNodeFactory factory)
    : NumberRoot(message ?? throw new ArgumentNullException(nameof(message)), factory), IArchetypeCustomChoice
{
    private readonly ArchetypeCustomChoiceRequired message = message;

    public EntityID? SourceEntity => message.SourceEntity;

    public IReadOnlyList<ReadOnlyAttributes>? Buttons { get; } = message?.Buttons?.ConvertAll(button => button.AsReadOnly);

    public override bool MayCancel => message.forced is false;

    protected override string? GetKind() => message.Kind;
}
