namespace zyv.core.alerts;

/// <summary>Something that the player must confirm.</summary>
public abstract class Alert
{
    public abstract LocalizedString Message { get; }

    /// <summary>The button's label.</summary>
    public abstract LocalizedString Confirm { get; }
}
