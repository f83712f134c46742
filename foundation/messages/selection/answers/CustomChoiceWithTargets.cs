/*
 * Carries the chosen option and the responses to its steps, with the game and counter of the
 * request being answered.
 */
using Networking.selection.targetresponse;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages.outgoing;

/// <summary>Answers a <see cref="CustomChoiceWithTargetsRequired"/>. Without a selection the player passes.</summary>
[ZyvJsonMessage]
public class CustomChoiceWithTargets : ISelectionCounter
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("counter")] public int Counter;
    /// <summary>
    /// Null passes, whereas an option with an empty array is still a choice.
    /// </summary>
    [JsonName("selection")] public (int Option, TargetResponse[] Responses)? Selection;

    public CustomChoiceWithTargets() { }

    public CustomChoiceWithTargets(GameID? gameID, int counter, (int Option, TargetResponse[] Responses)? selection)
    {
        GameID = gameID;
        Counter = counter;
        Selection = selection;
    }

    public int GetCounter() => Counter;
}
