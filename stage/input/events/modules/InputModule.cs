namespace Stage.Events;

/// <summary>
/// One way to read the player's input, beside the <see cref="Events.EventSystem"/>. In each frame all enabled modules update; the
/// first that wants to becomes current; and the current one processes, unless it only just became so.
/// </summary>
public abstract class InputModule : Component
{
    /// <summary>While none wants to be current and none is, the first supported one is made so.</summary>
    public virtual bool IsSupported => true;

    protected EventSystem EventSystem => field = field.OrNone() ?? Get<EventSystem>()
        ?? throw new InvalidOperationException($"{this} needs an {nameof(Events.EventSystem)} on its object.");

    public virtual void UpdateModule()
    {
    }

    public virtual bool ShouldActivateModule() => false;

    public virtual void ActivateModule()
    {
    }

    /// <summary>Another module takes over, or the event system is deactivated.</summary>
    public virtual void DeactivateModule()
    {
    }

    /// <summary>Sends the events of this frame.</summary>
    public abstract void Process();

    /// <inheritdoc cref="EventSystem.IsPointerOverObject"/>
    public virtual bool IsPointerOverObject(int pointerId) => false;
}
