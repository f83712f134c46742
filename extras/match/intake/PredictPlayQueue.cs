using Vesk.messages;
using Vesk.messages.sequence;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.match.selection;
using zyv.core.match.tovarin;

namespace vorn.src.vorn.match;

/// <summary>Holds messages back from the queues after it while the player makes a choice, unless the player has given up. It keeps none.</summary>
public sealed class PredictPlayQueue : ITovarinExecutionQueue
{
    private readonly FlavoredSelectionNodeCommandFactory selectionCommands = Finder.FindOrThrow<FlavoredSelectionNodeCommandFactory>();
    private bool resigned;

    public bool Blocking => !resigned && selectionCommands.InSelection;

    public void Enqueue(IGameMessage message) => resigned |= message is SequenceMessage { Msg: ResignedFromGame };

    public void Enqueue(IGameMessage message, out ErrorInfo error)
    {
        Enqueue(message);
        error = ErrorInfo.NONE;
    }
}
