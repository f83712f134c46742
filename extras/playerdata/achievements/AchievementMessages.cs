using products.rewards;
using Vesk.attributes;
using Vesk.json;
using Vesk.json.events;
using zyv.core.achievements.serialization;

namespace zyv.core.achievements.messages;

/// <summary>Asks for all achievements, and how far the player is with them.</summary>
public class GetAchievements : NetworkMessageEvent;

/// <summary>Asks for the achievements of the day.</summary>
public class GetDailyQuests : NetworkMessageEvent;

/// <summary>All achievements, and how far the player is with them.</summary>
public class ListAchievements : NetworkMessageEvent
{
    [JsonName("achievements")] public AchievementProgress[] Achievements = [];
}

/// <summary>How far the player is with an achievement.</summary>
public class AchievementProgress : NetworkMessageEvent
{
    [JsonName("achievement")] public SerializableAchievement? Achievement;
    [JsonName("activations")] public int Activations;
    [JsonName("activationsNeeded")] public int ActivationsNeeded;
    [JsonName("activatedDttm")] public long ActivatedDttm;
}

/// <summary>The player has earned an achievement.</summary>
public class AchievementCompleted : NetworkMessageEvent, IHasRewards
{
    [JsonName("achievement")] public SerializableAchievement? Achievement;

    public RewardDefinition[]? Rewards => Achievement?.Attributes.GetAttribute(CoreAttributes.Rewards).Value;
}
