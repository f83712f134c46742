using System.Collections;
using Stage;

namespace offlineChallenges;

/// <summary>
/// Counts what the player achieves, keeps it on this device for each account, and adds it up with that of other devices.
/// It lives for the whole run, and reads nothing until somebody asks.
/// </summary>
/// <remarks>What a game brings counts only once a <see cref="SaveProgressEvent"/> has committed it.</remarks>
public abstract partial class OfflineChallenges : Component
{
    /// <summary>Of the challenges with this tag, only one is active at a time.</summary>
    public const string Special = "Special";

    /// <summary>A challenge with this tag is an achievement on the platform, too.</summary>
    public const string SteamAchievement = "SteamAchievement";

    internal const string GooglePlayPrefix = "GooglePlay-";

    protected readonly WiredEvent challengeCompleted = new();

    private ChallengeDefinition[]? table;
    private Dictionary<int, ChallengeDefinition> tableByID = [];

    /// <summary>All of them, in the table's order.</summary>
    public IReadOnlyList<ChallengeDefinition> Challenges
    {
        get
        {
            EnsureLoaded();
            return table;
        }
    }

    public IReadOnlyDictionary<int, ChallengeDefinition> ChallengesByID
    {
        get
        {
            EnsureLoaded();
            return tableByID;
        }
    }

    /// <summary>How many are complete and were accepted as seen.</summary>
    public int CompletedChallenges => Challenges.Count(challenge => challenge.LastCheckedProgressCompleted);

    /// <summary>Whether the match that is being played counts.</summary>
    public abstract bool ChallengesActive { get; }

    /// <summary>Raised at every event, for each active challenge that has enough committed progress.</summary>
    public abstract WiredEvent ChallengeCompleted { get; }

    /// <summary>Those that count events now. Reading it may save, and it follows changes that are made meanwhile.</summary>
    public abstract IEnumerable<ChallengeDefinition> ActiveChallenges { get; }

    /// <summary>The tag that ties a challenge to that achievement of the platform.</summary>
    public static string StaticAndroidAchievement(string id) => GooglePlayPrefix + id;

    /// <inheritdoc cref="StaticAndroidAchievement"/>
    public string AndroidAchievement(string id) => StaticAndroidAchievement(id);

    public bool IsChallengeComplete(string? name) => Challenges.Any(challenge => challenge.LastCheckedProgressCompleted && challenge.Name == name);

    /// <param name="bypassCheck">It counts even in a match that doesn't.</param>
    public void FireEvent(Event happened, bool bypassCheck)
    {
        if (!bypassCheck && !ChallengesActive)
            return;

        EnsureLoaded();
        foreach (var challenge in ActiveChallenges)
        {
            challenge.Process(happened);
            if (challenge.Completed)
                challengeCompleted.Raise();
            if (happened is SaveProgressEvent)
                challenge.Save();
            else if (happened is RevertProgressEvent)
                challenge.Revert();
        }
        foreach (var watcher in complexEvents.Of(currentGame))
            watcher.Process(happened);

        if (happened is SaveProgressEvent)
            SaveProgress();
    }

    public void MarkAllProgressAsChecked()
    {
        foreach (var challenge in Challenges)
            challenge.MarkProgressAsChecked();
        SaveProgress();
    }

    /// <summary>For debugging. Both positions count from 1 and are included.</summary>
    public void CheatChallengeProgress(int progress, int start, int end)
    {
        foreach (var challenge in Challenges.Take(end).Skip(start - 1))
            challenge.LoadProgress(Math.Clamp(progress, 0, challenge.Required));
        SaveProgress();
    }

    public abstract int NumberOfChallengesActive();

    /// <summary>The level that the server is told.</summary>
    public abstract int GetLevel();

    /// <summary>The level that the server knows.</summary>
    public abstract int GetServerLevel();

    /// <summary>New ones at each call: every game has its own.</summary>
    protected abstract IEnumerable<ComplexEvent> InitialComplexEvents();

    /// <summary>The table of challenges: the same objects at each call.</summary>
    protected abstract ChallengeDefinition[] Queue();

    /// <summary>Called when another account logs in than the last one.</summary>
    protected virtual void WipeChallengeRelatedAccountIndependentPrefs()
    {
    }

    /// <summary>Tells the platform of a completed challenge that is an achievement there. It may know already.</summary>
    protected abstract void AttemptAchievementCompletion(ChallengeDefinition challenge);

    /// <summary>Calls <see cref="SyncSucceeded"/> before it ends, if the server has taken the deltas.</summary>
    protected abstract IEnumerator SendSyncChallengesToServer(IReadOnlyDictionary<int, int> deltas, int level);
}
