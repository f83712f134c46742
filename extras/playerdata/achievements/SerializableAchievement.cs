/*
 * Maps an achievement's JSON members to fields; ID and name may be null, while the attributes
 * start out as an empty set.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.localization;

namespace zyv.core.achievements.serialization;

/// <summary>An achievement as it is sent.</summary>
public class SerializableAchievement
{
    [JsonName("achievementID")] public AchievementID? AchievementID;
    [JsonName("name")] public LocalizableText? Name;
    [JsonName("attributes")] public ReadOnlyAttributes Attributes = new();
}
