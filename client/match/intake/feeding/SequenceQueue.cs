using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.sequence;

namespace zyv.core.match.tovarin;

/// <summary>Says which sequences must have been played before the next message is taken.</summary>
public interface ISequenceBlockage
{
    bool IsBlocker(SequenceElement sequence);
}

/// <summary>Holds messages until their sequence is complete, and then has it played as one command.</summary>
/// <param name="factory">Makes that command.</param>
/// <param name="commandQueue">Plays it.</param>
/// <param name="blockage">Says whether to wait for it.</param>
/// <param name="messagesToAutoSequence">The types of message that may come without a wrapping.</param>
public class SequenceQueue(
    SequenceCommandFactory factory, ICommandQueue commandQueue, ISequenceBlockage blockage, params Type[] messagesToAutoSequence) : BlockingQueue
{
    private readonly SequenceCommandFactory factory = factory ?? throw new ArgumentNullException(nameof(factory), "CommandFactory can't be null.");
    private readonly ICommandQueue commandQueue = commandQueue ?? throw new ArgumentNullException(nameof(commandQueue), "CommandQueue can't be null.");
    private readonly ISequenceBlockage blockage = blockage ?? throw new ArgumentNullException(nameof(blockage), "SequenceBlockage can't be null.");
    private readonly IReadOnlyList<Type> autoSequenceMessages = [.. messagesToAutoSequence];
    private readonly SequenceParser sequenceParser = new();

    /// <summary>An outermost sequence is complete, and is about to be played.</summary>
    public event Action<SequenceElement>? SequenceGenerated;

    /// <summary>A command that was taken out of the command queue blocks no longer.</summary>
    public override bool Blocking => base.Blocking && commandQueue.Contains(blocker);

    public override void Enqueue(IGameMessage message, out ErrorInfo error)
    {
        if (Blocking)
            throw new InvalidOperationException("Queue is locked.");

        if (message is SequenceMessage wrapped)
            sequenceParser.Enqueue(wrapped, out error);
        else if (autoSequenceMessages.Any(type => type.IsInstanceOfType(message)))
            sequenceParser.Enqueue(new SequenceMessage(SequenceID.Empty, message), out error);
        else
            error = Refusal($"Expected a SequenceMessage but got a {message.GetType()} instead.");

        if (sequenceParser.Count > 1)
            throw new InvalidOperationException($"SequenceParser contains {sequenceParser.Count} SequenceElements");
        if (sequenceParser.Count == 1)
            Play(sequenceParser.Dequeue());
    }

    private void Play(SequenceElement sequence)
    {
        SequenceGenerated?.Invoke(sequence);
        var command = factory.GetCommand(sequence);
        var blocks = blockage.IsBlocker(sequence);
        commandQueue.Enqueue(command);
        if (blocks)
            blocker = command;
    }
}
