using Stage;

namespace zyv.core.animation;

/// <summary>Lets a clip, which reaches only the components beside its animator, set off anything that the scene has wired to a name.</summary>
public class TriggeredEvents : Component
{
    /// <summary>Each name only once.</summary>
    [Authored]
    public List<StringToEvent> triggeredEvents = [];

    public void FireEvents(string triggerName)
    {
        if (triggeredEvents.SingleOrDefault(entry => entry.EventName == triggerName) is { } match)
            match.TriggeredEvent.Raise();
        else
            Log.Warning($"No events found for trigger name: {triggerName}");
    }
}

public class StringToEvent
{
    [Authored] public string EventName = "";
    [Authored] public WiredEvent TriggeredEvent = new();
}
