using System.Collections;

namespace offlineChallenges;

// The server holds a total for each challenge. Each device sends what it has added, and takes over what the others have.
public abstract partial class OfflineChallenges
{
    /// <summary>What is on its way to the server, and whose it is.</summary>
    private (string Account, Dictionary<int, int> Deltas)? sending;

    private bool isSyncDue;

    public bool IsSyncing => sending is not null;

    /// <summary>Takes over what other devices have added to the server's totals. Nothing is saved.</summary>
    /// <param name="sync">None if the server didn't tell.</param>
    public void LoadFromDictionary(SyncChallenges? sync)
    {
        LoadProgress();
        foreach (var total in sync?.progress ?? [])
        {
            if (total is null || !tableByID.TryGetValue(total.key, out var challenge))
                continue;
            challenge.CombineProgress(total.value);

            // Or the others' gain would go back to the server as ours.
            challenge.GetModel().LastSyncedProgress = Math.Max(challenge.LastSyncedProgress, total.value);
        }
    }

    /// <summary>Sends what the server lacks, after the sync that may be running. If that fails, the next sync sends it.</summary>
    public void TryToSyncProgressWithServer()
    {
        isSyncDue = IsSyncing;
        if (isSyncDue)
            return;

        foreach (var achievement in Challenges.Where(challenge => challenge.LastCheckedProgressCompleted && challenge.HasTag(SteamAchievement)))
            AttemptAchievementCompletion(achievement);
        var deltas = Challenges
            .Where(challenge => challenge.Progress > challenge.LastSyncedProgress)
            .ToDictionary(challenge => challenge.ChallengeID, challenge => challenge.Progress - challenge.LastSyncedProgress);
        if (deltas.Count > 0 || GetServerLevel() != GetLevel())
            StartRoutine(Sync(deltas));
    }

    /// <summary>The server has taken the deltas of the running sync. What was gained since is still to be sent.</summary>
    public void SyncSucceeded()
    {
        if (sending is not var (account, deltas))
            return;

        if (account == LastAccount)
        {
            model.MarkAsSent(deltas);
        }
        else if (ChallengesModel.Read(account + ProgressPrefKey) is { } senders)
        {
            senders.MarkAsSent(deltas);
            senders.Write(account + ProgressPrefKey);
        }
        SaveProgress();
    }

    /// <summary>Only while no other is running.</summary>
    protected IEnumerator Sync(Dictionary<int, int> deltas)
    {
        sending = (LastAccount, deltas);
        try
        {
            yield return SendSyncChallengesToServer(deltas, GetLevel());
        }
        finally
        {
            sending = null;
        }
        if (isSyncDue)
            TryToSyncProgressWithServer();
    }
}
