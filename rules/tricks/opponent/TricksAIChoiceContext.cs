using Networking.selection.messages;
using Vesk.entities.ai;

namespace tricks.vesk.ai;

/// <summary>One decision of a player of the card game.</summary>
public sealed class TricksAIChoiceContext(TricksMatch match, TricksPlayer player, SelectionMessage selection) : AIChoiceContext(match, selection)
{
    public TricksPlayer player { get; } = player;
}
