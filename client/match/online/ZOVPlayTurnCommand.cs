using System.Collections;
using Networking.game;
using ravirorade.utils;
using Stage;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Takes the player back into a running online game of which only the id is known.</summary>
/// <remarks>After a failure, <see cref="ContinueGameFailed"/> tells the player.</remarks>
/// <param name="retry">How often this has just been tried in vain.</param>
/// <param name="matchType">One of <see cref="vesk.data.ZOVMatchTypes"/>.</param>
public sealed class ZOVPlayTurnCommand(GameID gameID, int retry, string matchType) : FailableCommand, ILeadsToTable
{
    /// <summary>Asks again over a short break of the network: whoever comes from a table would otherwise end in the menus.</summary>
    public bool OutlastsBreak { get; init; }

    /// <inheritdoc cref="PlayVeskOnlineMatch.UnheardAnswer"/>
    internal VeskOnlineMatch.Answer? UnheardAnswer { get; init; }

    /// <summary>For the game service, which answers with the <see cref="ZYVGameSession"/> in which the game is played.</summary>
    internal static string QuestionFor(GameID gameID) => $"playturn?gameID={gameID}&client={Uri.EscapeDataString(ZOVConstants.PlatformClient)}";

    protected override IEnumerator execute()
    {
        GameServiceRequest request = null!;
        yield return ShortBreak.Outlast(
            () => request = new GameServiceRequest(QuestionFor(gameID)),
            isBroken: () => OutlastsBreak && request.Response.IsUnanswered);
        request.LogAs("PlayTurn");
        if (request.Status().Failed)
        {
            var isLoginOver = request.EndLoginIfRefused();
            var failure = isLoginOver ? OnlineStartErrors.LoginOver : request.Status();
            Log.Error($"PlayTurnFailed: {failure}");
            var search = new FindMissedResult(gameID, failure);
            yield return search;
            Outcome = search.Status();
            yield break;
        }

        if (JSON.Deserialize<ZYVGameSession>(request.Response.Text) is not { GameID: not null } session)
        {
            Outcome = new InvalidOperationException("The game service named no game session.");
            yield break;
        }
        var start = new PlayVeskOnlineMatch(session, isRejoin: true, matchType, retry) { UnheardAnswer = UnheardAnswer };
        yield return start;
        Outcome = start.Status();
    }
}
