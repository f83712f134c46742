/*
 * Serves one lobby connection, from registration to hanging up. A token that names an account sets
 * the player and adds the line to those present; from then on a frame is offered to the daily
 * message first and otherwise obeyed as a command. Commands that can fail return a reason, which
 * is sent as one kind of failure message.
 */
using lobbychat.networkmessages;
using Networking.lobby;
using Networking.lobby.responses;
using Vesk.json;
using Vesk.json.events;

namespace Services;

/// <summary>One player's connection to the lobby. Nothing counts before the player has shown a token.</summary>
internal sealed class LobbyLine(LobbyService lobby, Line line) : ILineOwner
{
    /// <summary>None until then.</summary>
    public Account? Player { get; private set; }

    public void Say(NetworkMessageEvent message) => line.Say(JSON.ToJSON(message));

    public void Hear(string frame)
    {
        var message = JSON.Deserialize(frame);
        if (message is RegisterLobbyUser visitor)
            Register(visitor);
        else if (Player is not null && lobby.DailyMessage.AnswerTo(frame) is { } answer)
            line.Say(answer);
        else if (Player is not null)
            Obey(Player, message);
    }

    public void HangUp() => lobby.Leave(this);

    private void Register(RegisterLobbyUser visitor)
    {
        // A second registration is ignored, so a line can't change its player or be listed as
        // present twice.
        if (Player is not null)
            return;
        try
        {
            Player = lobby.Accounts.Owner(visitor.Token);
        }
        catch (Refusal)
        {
            // The line is cut before it has been added to those present, so no broadcast reaches
            // it.
            line.Cut();
            return;
        }
        // Player must be set before this, because the lobby reads it from each present line
        // without checking for null.
        lobby.Arrive(this);
        Say(new LobbyUserRegistered());
    }

    private void Obey(Account player, object? message)
    {
        string? refusal = null;
        switch (message)
        {
            case GetLobbyGames:
                Say(lobby.ListFor(player));
                break;
            case CreateLobbyGame wanted:
                refusal = lobby.Create(player, wanted);
                break;
            case JoinLobbyGame join:
                refusal = lobby.Join(player, join.GameID, join.Password);
                break;
            case LeaveLobbyGame leave:
                lobby.GiveUpSeat(player, leave.GameID);
                break;
            case StartLobbyGameEarly:
                // A table has two seats, and with both taken the game has begun already.
                break;
            case UpdateLobbyGamePlayerMetadata:
                // No screen shows what players tell of themselves.
                Say(new LobbyGamePlayerMetadataUpdated());
                break;
            case GetLobbyChat:
                Say(lobby.Chat);
                break;
            case AddLobbyChat { Message: { } words }:
                lobby.Say(player, words);
                break;
            // The boards are asked only about what no earlier case took. If they return null too,
            // the message gets no answer.
            case var query when lobby.Boards.AnswerTo(query, player) is { } answer:
                Say(answer);
                break;
        }
        if (refusal is not null)
            Say(LobbyService.Refusal(refusal));
    }
}
