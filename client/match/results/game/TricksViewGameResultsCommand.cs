using System.Collections;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using tricks.vesk;
using tricks.vesk.networking;
using Vesk.data;
using zyv.core.commands;

namespace tricks.match;

/// <summary>
/// Shows the last summary of a game that ended earlier: its final state is laid out as a local match, which is over at once.
/// It ends without waiting for that.
/// </summary>
public sealed class TricksViewGameResultsCommand(TricksGameResults gameResults) : Command
{
    private const int ComputerLevel = 1;

    /// <summary>What the game has brought, if it counts only now.</summary>
    public GameGains? Gains { get; init; }

    /// <summary>Those that the game was played with, if they are known: friends may ask each other for a rematch here, too.</summary>
    public IDictionary<string, string>? Options { get; init; }

    protected override IEnumerator execute()
    {
        if (gameResults is not { results: { } results, saveData: { } save })
            throw new InvalidOperationException("These results can't be shown: they lack their entries or the game's last save.");

        var setup = new TricksMatchInitData((gameResults.GameID ?? save.gameID)!)
        {
            tricksPlayers = [],
            saveData = save,
            gameState = save.currentState,
            currentTurnPlayer = save.activePlayer,
            gameType = ZOVMatchTypes.SoloType,
            isReported = false,
            options = Options is null ? [] : new(Options),
        };
        setup.AddOption(JYGameOptions.MatchType, ZOVMatchTypes.SoloType);
        foreach (var seat in results.Select(SeatOf))
        {
            setup.tricksPlayers.Add(seat);
            setup.players.Add(seat);
        }

        EndOfGamePrompt.Cache(results, save, Gains);
        CommandUtil.Execute(new PlayOfflineMatch(setup));
        yield break;
    }

    private static TricksPlayerMatchInitData SeatOf(TricksGameResultsEntry entry) => entry.accountID == AccountUtils.GetLocalAccountID()
        ? new(entry.playerName ?? "", entry.accountID!)
        : new(ComputerLevel, entry.accountID, entry.playerName);
}
