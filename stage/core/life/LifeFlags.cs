namespace Stage;

/// <summary>How far a component has come in its life, and in which lists of the frame it stands.</summary>
[Flags]
internal enum LifeFlags : ushort
{
    None = 0,
    /// <summary>A wake that is under way will create and activate it in its turn.</summary>
    Waking = 1 << 0,
    Created = 1 << 1,
    Activated = 1 << 2,
    Arriving = 1 << 3,
    Started = 1 << 4,
    /// <summary>Takes part in the steps of the frame.</summary>
    InFrame = 1 << 5,
    ListedForFixedStep = 1 << 6,
    ListedForFrame = 1 << 7,
    ListedForAnimation = 1 << 8,
    ListedForLateStep = 1 << 9,
    /// <summary>Waits for its destruction: still live, but no longer started.</summary>
    Doomed = 1 << 10,
    Dying = 1 << 11,
    ToldDestroyed = 1 << 12,
    /// <summary>Has been told that its authored values are there.</summary>
    Loaded = 1 << 13,
    /// <summary>Has served as a template, and was checked for values that its copies lose.</summary>
    Copied = 1 << 14,
}
