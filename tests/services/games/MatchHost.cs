using Networking.game;
using Networking.service;
using Vesk.json;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>Lets players sit down at their games. Each connection leads to one seat.</summary>
internal sealed class MatchHost(AccountBook accounts, GameBook games)
{
    public void Open(Door door) => door.Socket("match", "/{client}", Refuse("Out of order."), line => new MatchLine(this, line));

    /// <summary>The first frame of a connection that leads nowhere.</summary>
    public static string Refuse(string reason) => "00000000" + JSON.ToJSON(new JoinGameError { Error = reason });

    /// <summary>None for whoever has no business there.</summary>
    public (HostedGame Game, Seat Seat)? Find(string? gameSession, string? token)
    {
        try
        {
            var player = accounts.Owner(JSON.Deserialize<PlatformToken>(token));
            var game = games.Find(new ZYVGameSession { GameSessionID = gameSession }.GameID);
            return game?.SeatOf(player) is { } seat ? (game, seat) : null;
        }
        catch (Refusal)
        {
            return null;
        }
    }
}
