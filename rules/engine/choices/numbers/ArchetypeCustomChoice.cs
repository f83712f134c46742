/*
 * Sends the buttons to the player as one request and leaves the answer to IntQuestion, which turns
 * it into the pressed button's place, or into no target when AnswerCheck finds no choice in it.
 */
using Networking.selection.messages;
using Vesk.attributes;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>Asks a player to press one of several buttons that look like cards, each described by attributes.</summary>
public sealed class ArchetypeCustomChoice(Match m, bool forced, List<SerializableAttributes> buttons, bool waitForResponse = true)
    : IntQuestion(m, waitForResponse)
{
    public ArchetypeCustomChoice(Match m, List<SerializableAttributes> buttons) : this(m, true, buttons) { }

    /// <summary>
    /// Changes this picker and returns it; call it before the picker runs, or the request carries
    /// EntityID.Empty.
    /// </summary>
    public ArchetypeCustomChoice WithSource(EntityID eid)
    {
        source = eid;
        return this;
    }

    protected override IEnumerable<Action> pickTargets()
    {
        yield return Ask(new ArchetypeCustomChoiceRequired
        {
            Counter = TakeSelectionCounter(),
            Buttons = buttons,
            SourceEntity = source,
            Prompt = Prompt,
            Kind = Kind,
            forced = forced,
            Attributes = attributes,
        });
    }
}
