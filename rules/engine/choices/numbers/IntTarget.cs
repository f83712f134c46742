using Networking.selection.messages;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>Asks a player for a number from <paramref name="min"/> to <paramref name="amount"/>.</summary>
/// <remarks>Each run takes a number of its own for the request, even if it was given one.</remarks>
public sealed class IntTarget(int amount, Match m, int min, bool forced, bool waitForResponse) : IntQuestion(m, waitForResponse)
{
    public IntTarget WithSource(EntityID eid)
    {
        source = eid;
        return this;
    }

    protected override IEnumerable<Action> pickTargets()
    {
        selectionCounter = Match.GetNextSelectionCounter();
        yield return Ask(new IntChoiceRequired
        {
            Counter = selectionCounter.Value,
            Prompt = Prompt,
            amount = amount,
            min = min,
            forced = forced,
            Kind = Kind,
            SourceEntity = source,
            Attributes = attributes,
        });
    }
}
