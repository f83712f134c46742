using Vesk.actions;

namespace Vesk.events;

/// <summary>Remembers what the rules want to do when something happens, so that neither side knows the other.</summary>
public class EventReactor
{
    private readonly Dictionary<Event, List<Action>> _responses = [];

    /// <summary>Whether anything waits for an event at all.</summary>
    public bool IsIdle => _responses.Count == 0;

    public void When(Event evt, Action response)
    {
        if (_responses.TryGetValue(evt, out var responses))
            responses.Add(response);
        else
            _responses.Add(evt, [response]);
    }

    public void Remove(Event evt, Action action)
    {
        if (!_responses.TryGetValue(evt, out var responses))
            return;

        responses.RemoveAll(response => ReferenceEquals(response, action));
        if (responses.Count == 0)
            _responses.Remove(evt);
    }

    /// <summary>
    /// Everything registered for the event as one action. What is registered or removed while it runs counts from the
    /// next firing on.
    /// </summary>
    public virtual Action FireEvent(Event evt)
    {
        List<Action>? reactions = null;
        Match? match = null;
        foreach (var (registered, responses) in _responses)
        {
            if (!registered.FiredBy(evt))
                continue;
            (reactions ??= []).AddRange(responses);
            match = responses[0].Match;
        }
        return reactions is null ? new NoopAction(null!) : reactions.AsAction(match!);
    }
}
