using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.achievements.status;

/// <summary>How far the player is with an achievement.</summary>
public sealed class AchievementStatus(MutableAchievementStatus source) : IVersionedModel
{
    public AchievementComponent Achievement => source.Achievement;

    /// <summary>What <see cref="Current"/> was before its last change.</summary>
    public int Previous => source.Previous;

    public int Current => source.Current;

    /// <summary>What completes it.</summary>
    public int Max => source.Max;

    public ulong Version => source.Version;

    public bool IsCompleted() => Current >= Max;
}

/// <summary>The side of an <see cref="AchievementStatus"/> that the source of the player's progress writes.</summary>
public sealed class MutableAchievementStatus : VersionedModel
{
    public MutableAchievementStatus(AchievementComponent achievement, int current, int max) =>
        (Achievement, Current, Max) = (achievement, current, max);

    public AchievementComponent Achievement { get; }

    /// <inheritdoc cref="AchievementStatus.Previous"/>
    public int Previous { get; private set; }

    public int Current
    {
        get;
        set
        {
            if (field == value)
                return;
            Previous = field;
            field = value;
            markDirty();
        }
    }

    /// <inheritdoc cref="AchievementStatus.Max"/>
    public int Max
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    public AchievementStatus AsReadOnly => field ??= new(this);

    [return: NotNullIfNotNull(nameof(status))]
    public static implicit operator AchievementStatus?(MutableAchievementStatus? status) => status?.AsReadOnly;
}
