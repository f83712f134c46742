/*
 * Holds the fixed description of an achievement and passes for its attributes, which can be
 * enumerated or had by conversion.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.data;

namespace zyv.core.achievements;

/// <summary>What an achievement is called and what it brings. How far the player is stands in its <see cref="status.AchievementStatus"/>.</summary>
public class AchievementComponent(AchievementID achievementID, LocalizableText? name, ReadOnlyAttributes attributes) : DataComponent, IEnumerable<IAttribute>
{
    /// <summary>
    /// The conversion below reads the attributes of another instance, which a field allows and a
    /// bare constructor parameter doesn't.
    /// </summary>
    private readonly ReadOnlyAttributes attributes = attributes;

    public AchievementID AchievementID => achievementID;

    public LocalizableText? Name => name;

    [return: NotNullIfNotNull(nameof(achievement))]
    public static implicit operator DataComposition?(AchievementComponent? achievement) => achievement?.Composition;

    /// <summary>
    /// A null achievement converts to null instead of throwing.
    /// </summary>
    [return: NotNullIfNotNull(nameof(achievement))]
    public static implicit operator ReadOnlyAttributes?(AchievementComponent? achievement) => achievement?.attributes;

    public override DataComponent Clone() => new AchievementComponent(AchievementID, Name, attributes);

    public virtual IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();

    /// <summary>
    /// Goes through the virtual method, so an override changes both ways of enumerating.
    /// </summary>
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
