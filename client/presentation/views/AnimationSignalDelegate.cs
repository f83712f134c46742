namespace marro;

/// <summary>Listens to an <see cref="AnimationSignalEvent"/> and remembers that one signal has come.</summary>
public sealed class AnimationSignalDelegate(string signal)
{
    public bool signalReceived { get; private set; }

    public void Callback(string s) => signalReceived |= s == signal;
}
