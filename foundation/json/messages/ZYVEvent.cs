namespace Vesk.json.events;

/// <summary>
/// Whatever the event bus carries, messages from other machines included. An event belongs to the one who sent it
/// first: to send it on from elsewhere, take a copy with <see cref="CloneWithNewSource"/>.
/// </summary>
public abstract class ZYVEvent
{
    protected object? source;

    /// <summary>The object that sent the event. It can be set once.</summary>
    public virtual object? Source
    {
        get => source;
        set
        {
            if (source is not null)
                throw new InvalidOperationException("Source is already set!");
            source = value;
        }
    }

    public ZYVEvent CloneWithNewSource()
    {
        var copy = (ZYVEvent)MemberwiseClone();
        copy.source = null;
        return copy;
    }
}
