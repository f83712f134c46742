using System.Collections;
using Networking.game;
using Stage;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.commands;

namespace ravirorade.match.commands;

/// <summary>
/// Asks the game service whether all or none of a game's players sit at its table, for one who has just lost a seat there. Without an
/// answer, neither is known.
/// </summary>
internal sealed class CountPlayersAtTable(GameID gameID) : Command
{
    /// <summary>In seconds. Nobody need wait long for what is only a hint.</summary>
    private const int LongestAnswer = 5;

    /// <summary>In seconds. Until then the service may still count the seat that was lost.</summary>
    private const float SecondsUntilSure = 1;

    public GameID GameID => gameID;

    public bool IsFull { get; private set; }

    /// <summary>Nobody sits there, or the service refuses to lead there. Then the player reads why on the way back.</summary>
    public bool IsEmpty { get; private set; }

    protected override IEnumerator execute()
    {
        yield return Ask();
        if (!IsFull)
            yield break;
        yield return Wait.RealSeconds(SecondsUntilSure);
        yield return Ask();
    }

    private IEnumerator Ask()
    {
        var request = new GameServiceRequest(ZOVPlayTurnCommand.QuestionFor(gameID), timeout: LongestAnswer) { LogsErrors = false };
        yield return request;
        (IsFull, IsEmpty) = (false, false);
        if (request.Status().Failed)
        {
            IsEmpty = !request.Response.IsUnanswered;
            yield break;
        }
        if (JSON.Deserialize<ZYVGameSession>(request.Response.Text) is not { MaximumPlayerSessionCount: > 0 } session)
            yield break;
        IsFull = session.CurrentPlayerSessionCount >= session.MaximumPlayerSessionCount;
        IsEmpty = session.CurrentPlayerSessionCount == 0;
    }
}
