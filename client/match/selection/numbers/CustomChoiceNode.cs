/*
 * Supplies the texts, source and kind of a button offer from its request, while NumberRoot keeps
 * the chosen number and answers with it, or with -1 when there is none.
 */
using Networking.selection.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>An offer of buttons with texts. Cancelling presses none.</summary>
public class CustomChoiceNode(CustomChoiceRequired message, ISelectionNodeFactory factory) : NumberRoot(message, factory), ICustomChoice
{
    private readonly CustomChoiceRequired message = message;

    public IReadOnlyList<LocalizableText> Choices => message.Buttons ?? [];

    public EntityID? SourceEntity => message.SourceEntity;

    protected override string? GetKind() => message.Kind;
}
