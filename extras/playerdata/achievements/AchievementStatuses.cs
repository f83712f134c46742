/*
 * Keeps each achievement's progress twice by ID: the writable status, and the read-only view of
 * that same object, which All hands out. Initialize fills both dictionaries once.
 * ProgressAchievement and CompleteAchievement then write to the mutable side, and the views show
 * it at once. Clear must come before a second Initialize, and OnStarted before Request.
 */
using Stage;
using zyv.core.data;

namespace zyv.core.achievements.status;

/// <summary>
/// How far the player is with every achievement. Its version tells when the table comes or goes; progress moves the version of
/// the one <see cref="AchievementStatus"/>.
/// </summary>
public class AchievementStatuses : DataProvider, IAsyncData, IOnStarted
{
    public const string NOT_INITIALIZED = "{0}:{1} not initialized.";
    public const string ALREADY_INITIALIZED = "{0}:{1} already initialized.";

    private readonly Dictionary<AchievementID, MutableAchievementStatus> statuses = [];
    private readonly Dictionary<AchievementID, AchievementStatus> views = [];
    private readonly ReadOnlyDictionary<AchievementID, AchievementStatus> all;
    private Achievements? achievements;

    /// <summary>
    /// The wrapper reads through to views and copies nothing, so whoever keeps All sees it emptied
    /// by Clear and filled again by the next Initialize.
    /// </summary>
    public AchievementStatuses() => all = new(views);

    public ReadOnlyDictionary<AchievementID, AchievementStatus> All
    {
        get
        {
            RequireInitialized();
            return all;
        }
    }

    public static AchievementStatuses Find() => Finder.FindOrThrow<AchievementStatuses>();

    public void OnStarted() => achievements = Achievements.Find();

    public void Initialize(IDictionary<AchievementID, MutableAchievementStatus> data)
    {
        if (Initialized)
            throw Refusal(ALREADY_INITIALIZED);

        // Drops what an earlier call may have left if it threw midway, before Initialized was set.
        Empty();
        foreach (var (id, status) in data)
        {
            statuses.Add(id, status);
            views.Add(id, status.AsReadOnly);
        }
        Initialized = true;
    }

    /// <summary>Makes room for the table of another session.</summary>
    public void Clear()
    {
        Initialized = false;
        Empty();
    }

    public void ProgressAchievement(AchievementID id, int current)
    {
        RequireInitialized();
        statuses[id].Current = current;
    }

    /// <summary>
    /// With Current 3 and Max 10, Current becomes 10 and Previous 3. At Max already, the setter
    /// changes nothing. An unknown ID throws KeyNotFoundException.
    /// </summary>
    public void CompleteAchievement(AchievementID id)
    {
        RequireInitialized();
        statuses[id].Current = statuses[id].Max;
    }

    /// <summary>The progress comes along with the achievements themselves.</summary>
    public void Request() => (achievements ?? throw new InvalidOperationException("The scene has no Achievements component.")).Request();

    private void Empty()
    {
        statuses.Clear();
        views.Clear();
    }

    private void RequireInitialized()
    {
        if (!Initialized)
            throw Refusal(NOT_INITIALIZED);
    }

    private InvalidOperationException Refusal(string text) => new(string.Format(text, GetType().FullName, Name));
}
