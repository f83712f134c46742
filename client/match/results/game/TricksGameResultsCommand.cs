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
    /// <summary>The rules praise the winner of a game that is laid out again for its results, too.</summary>
    protected override bool WasJustPlayed => base.WasJustPlayed && !EndOfGamePrompt.IsCachedFor(optionsData);

    protected override IEnumerator runGameResultsFlow(DataComposition data)
    {
        CloseTheBooks();
        if (WasJustPlayed && !optionsData.IsOfflineMatch)
        {
            TellTheScoreboard();

            // Who reads the results here need not find them among the own games.
            CommandUtil.Execute(new ResignCasualGame(message.GameID!, notifyOnFailure: false));
        }
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, new EndOfGamePrompt(message.results ?? [], optionsData));
    }

    /// <summary>A win counts for as many as have played, a defeat for one fewer. The summary doesn't wait for the answer.</summary>
    private void TellTheScoreboard()
    {
        var results = message.results ?? [];
        var hasWon = results.Any(entry => entry.didWin && entry.accountID == AccountUtils.GetLocalAccountID());
        CommandUtil.Execute(new RecordScoreboardEvent(
            "match",
            Math.Max(0, hasWon ? results.Length : results.Length - 1),
            ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey),
            Prefs.PlatformScoreboardURL,
            ZOVConstants.PlatformClient,
            flushWhenDone: true));
    }
}
