using System.Collections;
using marro;
using marro.matchMaking.commands;
using Networking.game;
using ravirorade.match.commands;
using Vesk.json;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.match.commands;

/// <summary>
/// Joins a match for any game that has a <see cref="MatchProvider"/>. A refusal may only mean that the match has moved, so the
/// service is asked for it again, a few times.
/// </summary>
/// <param name="retries">How often this has just been tried in vain.</param>
public sealed class JoinOnlineMatchCommand(ZYVGameSession gameSession, bool isRejoin, string scenarioID, int retries) : FailableCommand
{
    private const int MostRetries = 4;
    private const int BadRequest = 400;
    private const float PauseAfterBadRequest = 5;

    private readonly MatchModel matchModel = MatchModel.Find();

    public bool IsRejoin => isRejoin;

    protected override IEnumerator execute()
    {
        var request = new GameServiceRequest($"createplayersession?gameSessionID={Uri.EscapeDataString(gameSession.GameSessionID ?? "")}");
        yield return request;
        var seat = request.Status().Succeeded ? JSON.Deserialize<ZYVPlayerSession>(request.Response.Text) : null;
        if (seat?.PlayerSessionId is null)
        {
            Outcome = request.Status().Failed ? request.Status() : new InvalidOperationException("The game service gave the player no seat.");
            yield return Retry(delay: request.Response.Code == BadRequest ? PauseAfterBadRequest : 0);
            yield break;
        }

        var session = seat.GameSession is { GameID: not null } known ? known : gameSession;
        var metadata = GenericJoin.AboutThisPlayer();
        var opening = new OpenGameSession(session, matchModel.socketGameID, isRejoin
            ? GameSessionDoor.ReJoin(session, seat.PlayerSessionId, metadata, fastReconnect: false)
            : GameSessionDoor.Join(session, seat.PlayerSessionId, metadata));
        yield return opening;
        Outcome = opening.Status();
        if (Outcome.Failed)
            yield break;

        if (!GenericJoin.IsRefused(opening.Socket!))
        {
            CommandUtil.Execute(new StartOnlineLobbyMatch(session, seat.PlayerSessionId, opening.Socket!, sm: null, scenarioID));
            yield break;
        }
        Outcome = OnlineStartErrors.HostAway;
        yield return Retry(delay: 0);
    }

    /// <summary>Asks the service for the match again, unless that has failed often enough: then the failure stays.</summary>
    private IEnumerator Retry(float delay)
    {
        if (retries >= MostRetries)
            yield break;
        var again = new PlayAsyncTurnCommand(gameSession.GameID!, matchModel.socketGameID.ToLowerInvariant(), retries + 1);
        yield return again.DelayFor(delay).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
        Outcome = again.Status();
    }
}
