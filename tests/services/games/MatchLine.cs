using System.Globalization;
using System.Text.Json;
using Networking.service;
using Vesk.json;

namespace Services;

/// <summary>
/// One player's connection to a match. Frames are raw, or begin with their number; none means anything before the player has
/// joined, and none that can't be read ever does.
/// </summary>
internal sealed class MatchLine(MatchHost host, Line line) : ILineOwner
{
    private const int ShortestTag = 8;

    private HostedGame? game;
    private Seat? seat;

    /// <summary>False again when the player has taken the seat from somewhere else.</summary>
    private bool HasSeat => seat?.IsHeldBy(line) ?? false;

    public void Hear(string frame)
    {
        var tag = frame[..^frame.AsSpan().TrimStart("0123456789").Length];
        var text = frame[tag.Length..];
        if (!TryRead(text, out var message))
            return;

        if (message is JoinGameSession join)
            Join(join.GameSessionID, join.PlayerSessionID, join.Token, continues: false);
        else if (message is ReJoinGameSession rejoin)
            Join(rejoin.GameSessionID, rejoin.PlayerSessionID, rejoin.Token, rejoin.FastReconnect);
        else if (!HasSeat)
            return;
        else if (tag == "")
            HearRaw(message);
        else if (tag.Length >= ShortestTag && int.TryParse(tag, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            seat!.HearInTurn(number, tag, message, each => game!.Write(seat, each));
    }

    public void HangUp()
    {
        if (!HasSeat)
            return;
        seat!.Disconnect();
        TellOthers(hasCome: false);
    }

    private void HearRaw(object? message)
    {
        switch (message)
        {
            case PingMsg:
                seat!.AnswerPing();
                break;
            case AckMsg confirmation:
                seat!.Confirmed(confirmation.Counter);
                break;
            case LeaveWithoutResigningSession:
                seat!.Leave();
                TellOthers(hasCome: false);
                break;
            default:
                game!.Write(seat!, message);
                break;
        }
    }

    /// <param name="continues">Whether the client still has its table, and wants only what it has missed.</param>
    private void Join(string? gameSession, string? playerSession, string? token, bool continues)
    {
        // A frame that comes twice must not start the counters twice.
        if (seat is not null)
            return;
        if (host.Find(gameSession, token) is not var (itsGame, itsSeat) || !itsSeat.Admits(playerSession, continues) || (itsGame.IsOver && !continues))
        {
            line.Say(MatchHost.Refuse("This is not your seat."));
            return;
        }

        (game, seat) = (itsGame, itsSeat);
        if (continues)
        {
            seat.Retake(line);
            game.WelcomeBack(seat);
        }
        else
        {
            seat.Take(line, playerSession!);
            game.Welcome(seat);
            foreach (var other in game.Seats.Where(other => other != seat && other.IsConnected))
                seat.Tell(JSON.ToJSON(Arrival(other)));
        }
        TellOthers(hasCome: true);
    }

    private void TellOthers(bool hasCome) => game!.TellOthers(seat!, hasCome
        ? Arrival(seat!)
        : new GameSessionLeft { PlayerAccountID = seat!.AccountID, PlayerScreenName = seat.Player.ScreenName });

    private static GameSessionJoined Arrival(Seat seat) => new() { PlayerAccountID = seat.AccountID, PlayerScreenName = seat.Player.ScreenName };

    /// <summary>A message that only newer clients know reads as none, and must still be confirmed.</summary>
    private static bool TryRead(string text, out object? message)
    {
        if (JSON.TryDeserialize(text, out message) && message is not null)
            return true;
        try
        {
            using var _ = JsonDocument.Parse(text);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
