using analytics;
using offlineChallenges;
using Stage;
using Vesk.utils.localization;
using vorn.analytics.messages;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;

/// <summary>
/// What a finished game brings its player to keep: the achievements that it completes, and perhaps a new level. Make it before the
/// game's progress is committed.
/// </summary>
/// <remarks>The store takes six that are completed at once for those of another device, and checks them unseen. So this remembers what was open.</remarks>
public sealed class GameGains
{
    private readonly Dictionary<ChallengeDefinition, int> seenBefore =
        Finder.FindOrThrow<OfflineChallenges>().ActiveChallenges.ToDictionary(challenge => challenge, challenge => challenge.LastCheckedProgress);

    private readonly VornLevel? levelBefore = CurrentLevel;

    public List<ChallengeDefinition> Achievements { get; } = [];

    /// <summary>None if the game has brought no new one.</summary>
    public VornLevel? NewLevel { get; private set; }

    private static VornLevel? CurrentLevel => Finder.TryFind<LevelUtil>()?.GetCurrentLevel();

    /// <summary>Commits what the game has brought, and accepts it as seen: whoever calls this tells the player.</summary>
    public void Commit()
    {
        new SaveProgressEvent().Fire();

        var store = Finder.FindOrThrow<OfflineChallenges>();
        foreach (var (challenge, seen) in seenBefore.Where(entry => entry.Key.Progress > entry.Value && !Achievements.Contains(entry.Key)))
        {
            Log.Info($"{challenge.GetType().Name} increased from {seen} to {challenge.Progress} out of {challenge.Required}");
            challenge.MarkProgressAsChecked();
            if (!challenge.LastCheckedProgressCompleted)
                continue;
            Achievements.Add(challenge);
            AnalyticsSingleton.getManager().logAnalyticsMessage(new AnalyticsChallengeComplete(challenge, game: ""));
            ChallengeAchievements.UnlockAchievement(challenge);
        }
        NoteNewLevel();
        store.SaveProgress();
        store.TryToSyncProgressWithServer();
    }

    /// <summary>For a message, where no summary shows it. Empty if there is nothing to tell.</summary>
    public string InWords()
    {
        List<string> lines = [];
        if (Achievements.Count > 0)
            lines.Add(L.LT("match.endofgame.achieved", string.Join(", ", Achievements.Select(static row => L.LT($"achievements.{row.ChallengeID}.name")))));
        if (NewLevel is { } level)
            lines.Add(L.LT("level.progression", level.Level, L.LT(level.Title)));
        return string.Join('\n', lines);
    }

    /// <summary>It lays its tray on the next table.</summary>
    private void NoteNewLevel()
    {
        if (CurrentLevel is not { } level || level.Level <= levelBefore?.Level)
            return;
        NewLevel = level;
        Prefs.SetLastAccountInt(Challenges.TrayKey, level.Level);
    }
}
