using System.Collections;
using analytics;
using marro;
using marro.src.account;
using offlineChallenges;
using ravirorade.data;
using ravirorade.match.behaviours;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Stage;
using Vesk.utils.localization;
using vorn.analytics;
using vorn.analytics.messages;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

/// <summary>
/// Closes a finished game: what it has achieved is kept, its save is deleted, and over the menus a list shows who has won. A game
/// with a screen of its own for that registers a command for its own kind of results.
/// </summary>
[method: MessageCommandConstructor]
public class GameResultsCommand(ZOVGameResults gameResults) : Command
{
    protected GameOptionsData optionsData = null!;

    /// <summary>None for the results of a game that is not on the table.</summary>
    private DataComposition? matchData;

    /// <summary>What was still to achieve before this game counted, and how much of it the player had seen.</summary>
    private Dictionary<ChallengeDefinition, int> seenBefore = [];

    private VornLevel? levelBefore;

    /// <summary>False where the player only looks back at a game. What was counted meanwhile is then dropped.</summary>
    protected virtual bool WasJustPlayed => matchData is not null;

    /// <summary>What this game has completed, once the books are closed.</summary>
    protected List<ChallengeDefinition> Earned { get; } = [];

    /// <summary>The level that it has brought, if that is a new one.</summary>
    protected VornLevel? NewLevel { get; private set; }

    private static VornLevel? CurrentLevel => Finder.TryFind<LevelUtil>()?.GetCurrentLevel();

    protected override IEnumerator execute()
    {
        matchData = Finder.TryFind<ZOVMatchHub>()?.MatchData;
        optionsData = matchData?.GetOne<GameOptionsData>() ?? new GameOptionsData(ZOVMatchTypes.CasualType, null);

        // Whoever gave up is on the way out already.
        if (!optionsData.Resigned)
            yield return runGameResultsFlow(configureGameResultsPromptData());
    }

    protected virtual IEnumerator runGameResultsFlow(DataComposition data)
    {
        CloseTheBooks();

        // Both run on the executor, since this command may be on the table's queue and end with that.
        var change = new ChangeScene(SceneNames.Menus, forced: true);
        CommandUtil.Execute(change.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.PlaymatOutro), rimsOnBackOrder: true));
        CommandUtil.Execute(ShowAfter(change, new GameResultsPrompt(data)));
        AnalyticsManager.LogAnalyticsMessage(new AnalyticsOfflineGameResults(gameResults, optionsData));
        while (!change.Completed)
            yield return null;
    }

    /// <summary>
    /// The progress is on the disk before the save leaves it: a crash in between must not cost the win. An error is logged and the
    /// save stays, but what follows goes on, for it is the only way off the table.
    /// </summary>
    protected void CloseTheBooks()
    {
        try
        {
            if (!WasJustPlayed)
                new RevertProgressEvent().Fire();

            // Now, since the store takes six that are completed at once for those of another device, and checks them unseen.
            seenBefore = Finder.FindOrThrow<OfflineChallenges>().ActiveChallenges.ToDictionary(challenge => challenge, challenge => challenge.LastCheckedProgress);
            levelBefore = CurrentLevel;
            CreditChallenge();
            updateAchievements();
            Finder.TryFind<VeskMatch>()?.DeleteSaveGame();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    /// <summary>Commits what the game has brought, and accepts it as seen.</summary>
    protected virtual void updateAchievements()
    {
        new SaveProgressEvent().Fire();

        var store = Finder.FindOrThrow<OfflineChallenges>();
        foreach (var (challenge, seen) in seenBefore.Where(entry => entry.Key.Progress > entry.Value && !Earned.Contains(entry.Key)))
        {
            Log.Info($"{challenge.GetType().Name} increased from {seen} to {challenge.Progress} out of {challenge.Required}");
            challenge.MarkProgressAsChecked();
            if (!challenge.LastCheckedProgressCompleted)
                continue;
            Earned.Add(challenge);
            AnalyticsSingleton.getManager().logAnalyticsMessage(new AnalyticsChallengeComplete(challenge, game: ""));
            ChallengeAchievements.UnlockAchievement(challenge);
        }
        NoteNewLevel();
        store.SaveProgress();
        store.TryToSyncProgressWithServer();
    }

    protected virtual DataComposition configureGameResultsPromptData()
    {
        var data = new DataComposition(optionsData.Clone(), new BasicDescription(new LocalizableText("prompts.gameresults.title")));
        foreach (var entry in gameResults.Entries)
            data.Add(new GameResultsPlayerData(entry.PlayerName?.ID.AsPlayerName(), entry.Winner, entry.AccountID));
        return data;
    }

    /// <summary>It is told to the server too, and lays its tray on the next table.</summary>
    private void NoteNewLevel()
    {
        if (CurrentLevel is not { } level || level.Level <= levelBefore?.Level)
            return;
        NewLevel = level;
        Prefs.SetLastAccountInt(Challenges.TrayKey, level.Level);
    }

    private void CreditChallenge()
    {
        if (!optionsData.IsChallenge || !gameResults.Entries.Any(entry => entry.Winner && entry.AccountID == AccountUtils.GetLocalAccountID()))
            return;

        var scenario = optionsData.GetOne<BasicName>().Name;
        if (ChallengeUtil.HasCompletedChallenge(scenario))
            return;
        ChallengeUtil.MarkChallengeComplete(scenario);
        Earned.AddRange(Finder.FindOrThrow<OfflineChallenges>().Challenges.Where(challenge => challenge.Name == scenario));
    }

    private static IEnumerator ShowAfter(Command change, GameResultsPrompt prompt)
    {
        while (!change.Completed)
            yield return null;
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt);
    }
}
