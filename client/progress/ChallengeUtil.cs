using offlineChallenges;
using offlineChallenges.events;
using zyv.core;

namespace vorn.src.challenges;

/// <summary>Which of the prepared matches were won, by their scenario names, such as "Challenge01".</summary>
public static class ChallengeUtil
{
    private static OfflineChallenges Store => Finder.FindOrThrow<OfflineChallenges>();

    public static bool HasCompletedChallenge(string? scenarioName) => Store.IsChallengeComplete(scenarioName);

    /// <summary>It counts in any kind of match, and commits all else that the match has brought.</summary>
    public static void MarkChallengeComplete(string? scenarioName)
    {
        var store = Store;
        new CampaignGameFinishedEvent(youWon: true, scenarioName).FireWithoutCheck();
        new SaveProgressEvent().FireWithoutCheck();
        store.ActiveChallenges.FirstOrDefault(challenge => challenge.Name == scenarioName)?.MarkProgressAsChecked();

        // The next match loads the progress anew, and would lock again what this has opened.
        store.SaveProgress();
        store.TryToSyncProgressWithServer();
    }

    /// <summary>For debugging.</summary>
    public static void MarkAllChallengesComplete()
    {
        var store = Store;
        foreach (var challenge in store.ActiveChallenges)
        {
            new CampaignGameFinishedEvent(youWon: true, challenge.Name).FireWithoutCheck();
            challenge.MarkProgressAsChecked();
        }
        new SaveProgressEvent().FireWithoutCheck();
        store.TryToSyncProgressWithServer();
    }
}
