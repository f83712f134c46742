using Networking.selection.messages.outgoing;

namespace Vesk.actions;

/// <summary>Runs the action that belongs to the button in its context. Without such a button it fails.</summary>
/// <param name="responses">One for each button, in their order.</param>
public sealed class CustomChoiceActions(Match m, Action[] responses) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        if (Match.HasAudience)
            yield return new SelectionFinished().SendTo(context, Match);

        var choice = context.GetTarget<int>();
        if (choice < 0 || choice >= responses.Length)
            Succeeded = false;
        else
            yield return responses[choice].WithContext(context);
    }
}
