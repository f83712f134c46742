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

    /// <summary>False where the player only looks back at a game. What was counted meanwhile is then dropped.</summary>
    protected virtual bool WasJustPlayed => matchData is not null;

    /// <summary>Known once the books are closed.</summary>
    protected GameGains? Gains { get; private set; }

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
            Gains = new GameGains();
            CreditChallenge(Gains);
            updateAchievements();
            Finder.TryFind<VeskMatch>()?.DeleteSaveGame();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    /// <summary>Commits what the game has brought, and accepts it as seen.</summary>
    protected virtual void updateAchievements() => Gains!.Commit();

    protected virtual DataComposition configureGameResultsPromptData()
    {
        var data = new DataComposition(optionsData.Clone(), new BasicDescription(new LocalizableText("prompts.gameresults.title")));
        foreach (var entry in gameResults.Entries)
            data.Add(new GameResultsPlayerData(entry.PlayerName?.ID.AsPlayerName(), entry.Winner, entry.AccountID));
        return data;
    }

    private void CreditChallenge(GameGains gains)
    {
        if (!optionsData.IsChallenge || !gameResults.Entries.Any(entry => entry.Winner && entry.AccountID == AccountUtils.GetLocalAccountID()))
            return;

        var scenario = optionsData.GetOne<BasicName>().Name;
        if (ChallengeUtil.HasCompletedChallenge(scenario))
            return;
        ChallengeUtil.MarkChallengeComplete(scenario);
        gains.Achievements.AddRange(Finder.FindOrThrow<OfflineChallenges>().Challenges.Where(challenge => challenge.Name == scenario));
    }

    private static IEnumerator ShowAfter(Command change, GameResultsPrompt prompt)
    {
        while (!change.Completed)
            yield return null;
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt);
    }
}
