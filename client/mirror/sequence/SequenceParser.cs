/*
 * Each message goes through Enqueue, where Objection checks it against the innermost open sequence
 * before anything changes. A start pushes a sequence onto the stack, a stop pops it and makes it
 * an element, and any other message becomes an element at once. Add puts an element into the
 * sequence that is now innermost, or into the queue if none is open, from where Dequeue takes it.
 */
using Stage;
using Vesk.attributes;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace zyv.core.match.sequence;

/// <summary>
/// Puts the stream of a match's messages together into trees, and hands out each when it is complete. A message that doesn't
/// fit is dropped, and what is open stays open.
/// </summary>
public class SequenceParser(bool logging = false)
{
    private readonly Queue<SequenceElement> queue = new();
    private readonly Stack<InProgressSequence> sequences = new();

    /// <summary>How many complete elements wait.</summary>
    public int Count => queue.Count;

    private InProgressSequence? Innermost => sequences.TryPeek(out var top) ? top : null;

    public SequenceElement Dequeue() => queue.Dequeue();

    /// <summary>
    /// Throws for a message that doesn't fit, where the other overload only reports it.
    /// </summary>
    public void Enqueue(SequenceMessage message)
    {
        Enqueue(message, out var error);
        if (error.Exception is { } exception)
            throw exception;
    }

    public void Enqueue(SequenceMessage message, out ErrorInfo error)
    {
        error = ErrorInfo.NONE;
        if (Objection(message) is { } objection)
        {
            error = new() { Code = MatchErrors.SEQUENCE_COULD_NOT_BE_PARSED, Exception = new InvalidOperationException(objection) };
            Log.Warning(objection);
        }
        else if (message.Msg is StartSequence start)
            Open(start);
        else
            Add(message.Msg is StopSequence ? Close() : new SequenceElement(message.Msg));
    }

    /// <summary>
    /// The order of the arms matters: the first stop arm rules out an empty stack, so the second
    /// can read Innermost. A message without an id, or with the empty one, fits anywhere; one with
    /// an id must name the innermost sequence. With B open inside A, a message or a stop for A is
    /// refused until B has stopped.
    /// </summary>
    private string? Objection(SequenceMessage message) => message.Msg switch
    {
        StartSequence => null,
        StopSequence stop when Innermost is null => $"StopSequence for {stop.Name}:{stop.SequenceID} received but no sequences in progress.",
        StopSequence stop when stop.SequenceID != Innermost.SequenceID => $"Unexpected StopSequence: {message} {stop} sequenceID: {message.SequenceID}",
        StopSequence => null,
        _ when message.SequenceID is null || message.SequenceID == SequenceID.Empty || message.SequenceID == Innermost?.SequenceID => null,
        _ => $"SequenceMessage {message.Msg} received before StartSequence: {message.SequenceID}",
    };

    private void Open(StartSequence start)
    {
        sequences.Push(new InProgressSequence(start.SequenceID, start.Name ?? "", start.Attributes));
        if (logging)
            Log.Info($"Starting Sequence: {start.Name}");
    }

    private SequenceElement Close()
    {
        // The pop comes before the caller's Add, so that the closed sequence lands in its parent.
        // Start A, m1, start B, m2, stop B leaves A open with m1 and B; stop A then raises Count
        // from 0 to 1.
        var closed = sequences.Pop();
        if (logging)
            Log.Info($"Ending Sequence: {closed.Name}");
        return new SequenceElement(closed.Export());
    }

    private void Add(SequenceElement element)
    {
        if (Innermost is { } open)
            open.Add(element);
        else
            queue.Enqueue(element);
    }

    private sealed class InProgressSequence(SequenceID? sequenceID, string name, ReadOnlyAttributes? attributes) : List<SequenceElement>
    {
        public SequenceID? SequenceID => sequenceID;

        public string Name => name;

        /// <summary>
        /// The list constructor copies the children, so the result doesn't share this list.
        /// </summary>
        public MatchSequence Export() => new(sequenceID ?? SequenceID.Empty, name, attributes, this);
    }
}
