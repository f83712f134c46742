/*
 * Lets the AI profile answer a selection, and falls back to a default random choice on the same
 * context if the profile throws.
 */
using Networking.selection.messages;
using tricks.vesk.ai;
using Vesk;

namespace tricks.vesk;

// How the player answers without a person.
public sealed partial class TricksPlayer
{
    protected override void Decide(SelectionMessage selection, Match m)
    {
        var context = new TricksAIChoiceContext(match, this, selection);
        try
        {
            aiProfile.MakeChoice(selection, context);
        }
        catch (Exception exception)
        {
            Logging.Debug.LogError($"Caught error trying to SelectFrom {selection} with prompt {selection.Prompt}");
            Logging.Debug.LogError($"Error is {exception.GetType()}: {exception.Message}");
            Logging.Debug.LogError($"    with {match.GetThread(MatchThread.MAIN_THREAD).DebugInfo()}");
            Logging.Debug.LogError(exception.StackTrace);
            // The exception ends here once logged, so a failing profile still leads to a choice.
            // What this call itself throws is not caught.
            DefaultRandomChoice(selection, context);
        }
    }
}
