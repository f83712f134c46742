/*
 * Builds the plain core components straight from the data it is given and keeps no state, so one
 * instance can serve all four factory interfaces.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.abilities;
using zyv.core.achievements;
using zyv.core.achievements.serialization;
using zyv.core.archetypes;
using zyv.core.deck;

namespace zyv.core;

/// <summary>For a game that adds nothing of its own to its decks, archetypes, abilities and achievements.</summary>
public sealed class PlayerDataFactory : IDeckFactory, IArchetypeFactory, IAbilityFactory, IAchievementFactory
{
    public DeckComponent Create(SerializableDeck deck) => new(deck);

    public ArchetypeComponent Create(ArchetypeID archetypeID, MutableAttributes attributes) => new(archetypeID, attributes);

    public AbilityComponent Create(AbilityID abilityID, ReadOnlyAttributes attributes) => new(abilityID, attributes);

    /// <summary>
    /// The ID is the only part checked here: without one an ArgumentException is thrown before a
    /// component exists, while the name is handed on as it is.
    /// </summary>
    public AchievementComponent Create(SerializableAchievement achievement) => new(
        achievement.AchievementID ?? throw new ArgumentException("The achievement has no ID.", nameof(achievement)),
        achievement.Name,
        achievement.Attributes);
}
