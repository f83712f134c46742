/*
 * Asks with a list of texts in a request that sets no forced flag; the inherited ParseResponse
 * then yields the place of the pressed button as the target.
 */
using Networking.selection.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Vesk.context.targetpickers;

/// <summary>Asks a player to press one of several buttons.</summary>
public sealed class SelectedCustomChoice(Match m, bool waitForResponse, params LocalizableText[] buttons) : IntQuestion(m, waitForResponse)
{
    public SelectedCustomChoice(Match m, params LocalizableText[] buttons) : this(m, true, buttons) { }

    /// <summary>
    /// Returns this same picker for chaining; the source is read only when pickTargets builds the
    /// request.
    /// </summary>
    public SelectedCustomChoice WithSource(EntityID eid)
    {
        source = eid;
        return this;
    }

    protected override IEnumerable<Action> pickTargets()
    {
        yield return Ask(new CustomChoiceRequired
        {
            Counter = TakeSelectionCounter(),
            Prompt = Prompt,
            Buttons = buttons,
            Kind = Kind,
            SourceEntity = source,
            Attributes = attributes,
        });
    }
}
