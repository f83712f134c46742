using System.Collections;
using Stage;

namespace zyv.core;

/// <summary>
/// Asks its subscribers one after another, in the order in which they subscribed, until one denies the request.
/// A subscriber that fails has no say: the log tells, and the next one is asked.
/// </summary>
public abstract class SubscribableEndorser<T> : Component, IEndorser<T> where T : Request
{
    private readonly List<IRequestHandler<T>> handlers = [];

    public void Subscribe(IRequestHandler<T> handler)
    {
        if (!handlers.Contains(handler))
            handlers.Add(handler);
    }

    public void Unsubscribe(IRequestHandler<T> handler) => handlers.Remove(handler);

    public virtual Routine Endorse(T request)
    {
        ArgumentNullException.ThrowIfNull(request);
        return StartRoutine(endorse(request));
    }

    protected virtual IEnumerator endorse(T request)
    {
        foreach (var handler in handlers.ToList())
        {
            yield return Ask(handler, request);
            if (request.Denied)
                yield break;
        }
    }

    // An enumerator of its own, so that whatever fails in it ends only this question.
    private static IEnumerator Ask(IRequestHandler<T> handler, T request)
    {
        yield return handler.Handle(request);
    }
}
