using System.Collections;
using marro.src.account;
using offlineChallenges;
using platformCore.scoreboard;
using ravirorade.menus.commands;
using ravirorade.utils;
using tricks.vesk.networking;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Ends a card game: when the books are closed, the last summary opens over the table until the player leaves.</summary>
[method: MessageCommandConstructor]
public sealed class TricksGameResultsCommand(TricksGameResults message) : GameResultsCommand(message)
{
    /// <summary>The rules praise the winner of a game that is laid out again for its results, too, and of one that was called off.</summary>
    protected override bool WasJustPlayed => base.WasJustPlayed && !EndOfGamePrompt.IsCachedFor(optionsData) && !WasCalledOff;

    private bool WasCalledOff => !optionsData.IsOfflineMatch && message.WasCalledOff;

    protected override IEnumerator runGameResultsFlow(DataComposition data)
    {
        CloseTheBooks();

        // Who reads the results here need not find them among the own games.
        if ((WasJustPlayed || WasCalledOff) && !optionsData.IsOfflineMatch)
            CommandUtil.Execute(new ResignCasualGame(message.GameID!, notifyOnFailure: false));
        if (WasCalledOff)
        {
            yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, CalledOffGame.NewMessage(message));
            EndOfGamePromptBehaviour.LeadToTheMenus(optionsData);
            yield break;
        }
        if (WasJustPlayed && !optionsData.IsOfflineMatch)
            TellTheScoreboard();
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, new EndOfGamePrompt(message.results ?? [], optionsData)
        {
            BeganAt = message.saveData?.createdAt ?? 0,
            Earned = Earned,
        });
    }

    /// <summary>Those of an online game: a win counts for as many as have played, a defeat for one fewer.</summary>
    public static int PointsForRankings(IReadOnlyCollection<TricksGameResultsEntry> results)
    {
        var hasWon = results.Any(static entry => entry.didWin && entry.accountID == AccountUtils.GetLocalAccountID());
        return Math.Max(0, hasWon ? results.Count : results.Count - 1);
    }

    /// <summary>The summary doesn't wait for the answer.</summary>
    private void TellTheScoreboard() =>
        CommandUtil.Execute(new RecordScoreboardEvent(
            "match",
            PointsForRankings(message.results ?? []),
            ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey),
            Prefs.PlatformScoreboardURL,
            ZOVConstants.PlatformClient,
            flushWhenDone: true));
}
