/*
 * Turns session messages into the achievement table and the player's statuses. Request sends one
 * GetAchievements, and the list that answers fills both this source's dictionary and
 * AchievementStatuses. Progress and completion messages then touch only the statuses. A disconnect
 * empties everything, so that Request can ask again.
 */
using Vesk.utils;
using zyv.core.achievements.messages;
using zyv.core.achievements.serialization;
using zyv.core.achievements.status;
using zyv.core.data;
using zyv.core.session;

namespace zyv.core.achievements;

/// <summary>Has the achievements from the game server, and the player's progress with them, as long as the session lasts.</summary>
/// <remarks>It hears only while somebody holds it: hand it to <see cref="Achievements.SetSource"/>.</remarks>
public sealed class TrellAchievementsSource : VersionedModel, IAchievementSource
{
    private readonly AchievementStatuses statuses;
    private readonly SessionProvider sessionProvider;
    private readonly IAchievementFactory achievementFactory;
    private readonly Dictionary<AchievementID, AchievementComponent> achievements = [];
    private bool loading;

    public TrellAchievementsSource(AchievementStatuses statuses, SessionProvider sessionProvider, IAchievementFactory achievementFactory)
    {
        this.statuses = statuses;
        this.sessionProvider = sessionProvider;
        this.achievementFactory = achievementFactory;
        All = new(achievements);
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
        sessionProvider.AddListener<ListAchievements>(onListAchievements);
        sessionProvider.AddListener<AchievementProgress>(onAchievementProgress);
        sessionProvider.AddListener<AchievementCompleted>(onAchievementCompleted);
    }

    public ReadOnlyDictionary<AchievementID, AchievementComponent> All { get; }

    public bool Initialized { get; private set; }

    public void Request()
    {
        // Does nothing while an answer is awaited or the table is there, so callers may ask as
        // often as they like.
        if (Initialized || loading)
            return;
        sessionProvider.Write(new GetAchievements());
        // Set only after Write has returned: if it throws, the next Request tries again.
        loading = true;
    }

    public AchievementComponent Create(SerializableAchievement achievement) => achievementFactory.Create(achievement);

    private void onDisconnected()
    {
        achievements.Clear();
        statuses.Clear();
        Initialized = false;
        loading = false;
        markDirty();
    }

    /// <summary>A second list replaces the first.</summary>
    private void onListAchievements(ListAchievements message)
    {
        loading = false;
        // The new table is built completely before the old one is touched. A duplicate ID makes
        // ToDictionary throw, and the old achievements and statuses then stay as they were.
        var progress = message.Achievements
            .Select(listed => new MutableAchievementStatus(Create(listed.Achievement!), listed.Activations, listed.ActivationsNeeded))
            .ToDictionary(static status => status.Achievement.AchievementID);

        achievements.Clear();
        foreach (var (id, status) in progress)
            achievements.Add(id, status.Achievement);
        // Initialize refuses a table that is already initialized, so a second list needs this
        // first.
        statuses.Clear();
        statuses.Initialize(progress);
        Initialized = true;
        markDirty();
    }

    /// <summary>
    /// Activations is the new total, not an increment: it replaces Current. Before the first list
    /// has come, the statuses throw.
    /// </summary>
    private void onAchievementProgress(AchievementProgress message) =>
        statuses.ProgressAchievement(message.Achievement!.AchievementID!, message.Activations);

    private void onAchievementCompleted(AchievementCompleted message) => statuses.CompleteAchievement(message.Achievement!.AchievementID!);
}
