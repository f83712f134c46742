using Networking.selection.targetresponse;

namespace Vesk.context.targetpickers;

/// <summary>
/// The steps of a player's answer, for several actions that each take what concerns them: first the price, then the ability.
/// </summary>
public sealed class TargetResponseQueue(IEnumerable<TargetResponse> responses)
{
    private readonly Queue<TargetResponse> queue = new(responses);

    public TargetResponseQueue(params TargetResponse[] responses) : this(responses.AsEnumerable()) { }

    public bool HasNext() => queue.Count > 0;

    /// <summary>Takes the next step, and returns none if it is of another kind.</summary>
    public T? Dequeue<T>() where T : TargetResponse => queue.Dequeue() as T;
    public T? Peek<T>() where T : TargetResponse => queue.Peek() as T;
}
