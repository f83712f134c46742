using Vesk.utils;
using zyv.core.achievements.serialization;
using zyv.core.data;

namespace zyv.core.achievements;

/// <summary>Chooses what a game's achievements are made of.</summary>
public interface IAchievementFactory
{
    AchievementComponent Create(SerializableAchievement achievement);
}

/// <summary>Where a game's achievements come from.</summary>
public interface IAchievementSource : IVersionedModel, IAsyncData, IAchievementFactory
{
    ReadOnlyDictionary<AchievementID, AchievementComponent> All { get; }
}
