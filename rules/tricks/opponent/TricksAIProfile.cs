using Networking.selection.messages;

namespace tricks.vesk.ai;

/// <summary>Decides for a player of the card game.</summary>
public sealed partial class TricksAIProfile(TricksMatch tricksMatch, TricksPlayer player)
{
    /// <summary>Gives the match an answer to the request.</summary>
    public void MakeChoice(SelectionMessage selection, TricksAIChoiceContext context) => player.DefaultRandomChoice(selection, context);
}
