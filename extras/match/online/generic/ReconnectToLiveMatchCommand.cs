using System.Collections;
using marro.src.account;
using Networking.game;
using ravirorade.match.commands;
using Vesk.json;
using Vesk.messages;
using zyv.core.commands;

namespace zyv.core.match.commands;

/// <summary>Takes up a seat that the player has already, in the same way as <see cref="JoinOnlineMatchCommand"/>, but only once.</summary>
public sealed class ReconnectToLiveMatchCommand(ZYVPlayerSession playerGameSession, string scenarioID) : FailableCommand
{
    private readonly MatchModel matchModel = MatchModel.Find();

    protected override IEnumerator execute()
    {
        var (session, seat) = (playerGameSession.GameSession!, playerGameSession.PlayerSessionId!);
        var opening = new OpenGameSession(
            session, matchModel.socketGameID, GameSessionDoor.ReJoin(session, seat, KnownMetadata(session) ?? GenericJoin.AboutThisPlayer(), fastReconnect: false));
        yield return opening;
        Outcome = opening.Status();
        if (Outcome.Failed)
            yield break;

        if (GenericJoin.IsRefused(opening.Socket!))
            Outcome = OnlineStartErrors.HostAway;
        else
            CommandUtil.Execute(new StartOnlineLobbyMatch(session, seat, opening.Socket!, sm: null, scenarioID));
    }

    /// <summary>What the player has told of themselves when the match was found.</summary>
    private static Dictionary<string, string>? KnownMetadata(ZYVGameSession session)
    {
        var player = AccountUtils.GetLocalAccountID();
        return JSON.Deserialize<List<AccountIDUsernameMetadata>>(session.GameSessionData)?.Find(slot => slot.accountID == player)?.metadata;
    }
}
