/*
 * Unwraps each message, passes it to the ISelectionModel, and runs a command if it opens or ends a
 * choice. While the model isn't initialized, all but the state and the start of its wrapping
 * sequence is refused. The command stays in the inherited blocker, so callers must wait until
 * Blocking is false before the next Enqueue.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.messages;
using Vesk.messages.sequence;
using zyv.core.commands;

namespace zyv.core.match.tovarin;

/// <summary>Makes the commands that open and end an offer.</summary>
public interface ISelectionCommandParser
{
    Command GetCommand(SelectionMessage message);

    Command GetCommand(SelectionFinished message);
}

/// <summary>Opens and ends the player's choices. It blocks while it does so, not while the player thinks.</summary>
public class SelectionQueue(ISelectionModel model, CommandExecutor executor, ISelectionCommandParser commands) : BlockingQueue
{
    private readonly ISelectionModel model = model ?? throw new ArgumentNullException(nameof(model), "SelectionModel can't be null.");
    private readonly CommandExecutor executor = executor ?? throw new ArgumentNullException(nameof(executor), "CommandExecutor can't be null.");
    private readonly ISelectionCommandParser commands = commands ?? throw new ArgumentNullException(nameof(commands), "CommandParser can't be null.");

    public override void Enqueue(IGameMessage message, out ErrorInfo error)
    {
        if (Blocking)
            throw new InvalidOperationException($"Selection queue is locked by {blocker}, cannot enqueue {message}.");

        error = ErrorInfo.NONE;
        // A wrapper with nothing inside stands for itself, so inner is null only if the message
        // is.
        var inner = (message as SequenceMessage)?.Msg ?? message;
        if (inner is SerializedGameState state)
            model.Initialize(state);
        else if (model.Initialized)
            Take(inner);
        else if (inner is not StartSequence { Name: Tovarin.StateSequence })
            error = Refusal($"SerializedGameState expected. Got '{(inner is StartSequence start ? start.Name : inner.GetType())}' instead.");
    }

    private void Take(IGameMessage message)
    {
        model.Apply(message);
        // Any other type sets the blocker to null, so the queue is free again at once. The model
        // has already applied the message when its command is made.
        blocker = message switch
        {
            SelectionMessage request => commands.GetCommand(request),
            SelectionFinished end => commands.GetCommand(end),
            _ => null,
        };
        if (blocker is not null)
            executor.Execute(blocker);
    }
}
