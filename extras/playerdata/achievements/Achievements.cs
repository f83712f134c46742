/*
 * Passes each call on to the source given to SetSource, so callers needn't know which one is in
 * use. Until then only Initialized can be read, and the other forwarding members throw.
 */
using Stage;
using Vesk.utils;
using zyv.core.achievements.serialization;
using zyv.core.data;

namespace zyv.core.achievements;

/// <summary>Where a scene finds the game's achievements, whatever source they come from.</summary>
public class Achievements : Component, IAsyncData, IVersionedModel
{
    private IAchievementSource? source;

    public ReadOnlyDictionary<AchievementID, AchievementComponent> All => Source.All;

    /// <summary>
    /// Reads the field rather than Source, so that asking before SetSource gives false instead of
    /// an exception.
    /// </summary>
    public bool Initialized => source?.Initialized ?? false;

    public ulong Version => Source.Version;

    private IAchievementSource Source => source ?? throw new InvalidOperationException("Source not set");

    public static Achievements Find() => Finder.FindOrThrow<Achievements>();

    public void SetSource(IAchievementSource newSource) => source = newSource;

    public AchievementComponent Create(SerializableAchievement achievement) => Source.Create(achievement);

    public void Request() => Source.Request();
}
