using Stage;

namespace lib.src.util;

/// <summary>Lies in a wire and lets only one of the two values set something off.</summary>
public sealed class TriggerIfTrueOrFalse : Component
{
    [Authored] internal bool whenTrue = true;
    [Authored] internal WiredEvent onTrigger = new();

    public void Event_AttemptTrigger(bool value)
    {
        if (value == whenTrue)
            onTrigger.Raise();
    }
}
