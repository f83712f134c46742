/*
 * Keeps a rank together with the response that earned it, and sends that response as the answer to
 * a custom choice.
 */
using zyv.core.match.messages.outgoing;

namespace Vesk.entities.ai;

/// <summary>Presses one of several buttons; the first, unless told otherwise.</summary>
public class AIChoiceCustom(AbilityDefinition ability, AIChoiceContext context, int rank) : AIChoice(context, rank)
{
    public int response { get; private set; }

    public void UpdateChoice(int val, int res)
    {
        // On a tie the earlier response stays: at rank 10, (10, 2) changes nothing, while (11, 2)
        // sets both.
        if (rank < val)
            (rank, response) = (val, res);
    }

    public void SetSelection(int val) => response = val;

    public override void SendResponse() =>
        Send(new GameCustomChoice(context.selection.GameID, response, context.selection.Counter));

    public override string ToString() => $"{ability.Name} => {colorNumber(rank)} response:{response}";
}
