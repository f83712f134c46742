using System.Collections;
using Networking.game;
using ravirorade.match.commands;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Hands an online game's session to the match model, for games that rejoin by it.</summary>
/// <param name="client">The name by which the servers know the game. Empty for this one.</param>
public sealed class PlayAsyncTurnCommand(GameID gameID, string client, int retries) : FailableCommand
{
    /// <summary>There after the service has answered.</summary>
    public ZYVGameSession? GameSession { get; private set; }

    public string Client { get; } = client == "" ? ClientVersion.Client : client;

    protected override IEnumerator execute()
    {
        var request = new GameServiceRequest($"playturn?gameID={gameID}&client={Uri.EscapeDataString(Client)}");
        yield return request;
        Outcome = request.Status();
        if (Outcome.Failed)
            yield break;

        GameSession = JSON.Deserialize<ZYVGameSession>(request.Response.Text);
        if (GameSession?.GameID is null)
        {
            Outcome = new InvalidOperationException("The game service named no game session.");
            yield break;
        }
        var rejoining = MatchModel.Find().ReJoinOnlineMatch(GameSession, retries);
        yield return rejoining;
        Outcome = rejoining.Status();
    }
}
