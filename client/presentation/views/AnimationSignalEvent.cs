using System.Collections;
using Stage;

namespace marro;

/// <summary>Carries what the clips of a view or an effect announce, by name, to wires and to those who wait.</summary>
public sealed class AnimationSignalEvent : WiredEvent<string>
{
    /// <summary>Listens from its first step on, and ends at the first step after the signal. A destroyed sender ends it too.</summary>
    public IEnumerator WaitFor(string signal, Component sender)
    {
        var listener = new AnimationSignalDelegate(signal);
        Add(listener.Callback);
        try
        {
            while (!listener.signalReceived && sender.IsLive())
                yield return null;
        }
        finally
        {
            Remove(listener.Callback);
        }
    }
}
