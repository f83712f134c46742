/*
 * Gives achievements an identifier type of their own, made from text or a Guid.
 */
using Vesk.utils.ids;

namespace zyv.core.achievements;

/// <summary>Names an achievement.</summary>
public sealed class AchievementID : TypedID
{
    public AchievementID(string id) : base(id) { }
    public AchievementID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new AchievementID(guid);
}
