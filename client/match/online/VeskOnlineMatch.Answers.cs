using System.Collections;
using Networking.selection.messages;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.match.selection;

namespace zyv.core.match;

// What becomes of an answer that is lost with its table. The player has seen the card accepted, so the table that takes its place gives
// the answer again if its first question is the very same. Any other question means that the host has heard it, or has gone on without it.
public partial class VeskOnlineMatch
{
    /// <summary>The player's last answer, until the host confirms it.</summary>
    internal Answer? UnheardAnswer { get; private set; }

    /// <summary>The player has answered the open question at the table before this one, but must answer it again.</summary>
    public bool IsAnswerLost { get; private set; }

    /// <param name="answer">From the table whose place this one takes.</param>
    internal void Inherit(Answer answer)
    {
        UnheardAnswer = answer with { Counter = null };
        Selection.Get().RegisterResponder<IEntityListSelection>(AnswerIfAskedAgain);
    }

    /// <summary>None for an answer of several steps, which nothing here could repeat.</summary>
    private static Answer? AnswerBeingWritten(string counter) =>
        Finder.TryFind<Selection>() is { OfferMessage: { } question, CurrentChoice: IEntityListSelection { Parent: IIgnoreFirst { IgnoreFirst: true } } step }
            ? new Answer(counter, question, [.. step.PreviousSelections])
            : null;

    private void AnswerIfAskedAgain(IEntityListSelection step)
    {
        var selection = Selection.Get();
        selection.UnregisterResponder<IEntityListSelection>(AnswerIfAskedAgain);

        // The number of a question isn't enough: a host that has lost its last moves may give it to another one.
        if (UnheardAnswer is not { } answer || JSON.ToJSON(answer.Question) != JSON.ToJSON(selection.OfferMessage))
            return;
        if (answer.IsOutdated)
            IsAnswerLost = true;
        else
            StartRoutine(AnswerAgain(step, answer.Picks));
    }

    private static IEnumerator AnswerAgain(IEntityListSelection step, EntityID[] picks)
    {
        // The table must have put the question, or it would go on saying what the opponent did before.
        yield return null;
        if (Selection.Get().CurrentChoice != step || step.PreviousSelections.Count > 0)
            yield break;
        foreach (var pick in picks)
            step.Select(pick);
        step.Root.Advance();
    }

    /// <param name="Counter">Of its message on this connection.</param>
    internal sealed record Answer(string? Counter, SelectionMessage Question, EntityID[] Picks)
    {
        /// <summary>Nobody may give the answer again: the player may have gone on at another device, with another card in mind.</summary>
        public bool IsOutdated { get; set; }
    }
}
