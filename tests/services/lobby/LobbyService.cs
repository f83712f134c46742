/*
 * Keeps the lobby in memory: the lines present, the games that wait and the latest chat. Requests
 * change these lists, and those present are then told, each with a message made for the receiver.
 * A game enters with Create, and Join fills it and lets it begin, which hands it to the game book
 * and takes it off the waiting list. It also goes when nobody sits there any more. Create and Join
 * return a reason when they refuse, and null when they succeed.
 */
using lobbychat.data;
using Networking.lobby;
using Networking.lobby.chat.responses;
using Networking.lobby.responses;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace Services;

/// <summary>Where players open games for others to join. A game begins as soon as its last seat is taken, also while a player is away.</summary>
internal sealed class LobbyService(AccountBook accounts, GameBook games, LeaderBoards boards, DailyMessage dailyMessage, TimeProvider time)
{
    private const int MostChat = 50;

    private readonly List<LobbyLine> present = [];
    private readonly List<PendingGame> waiting = [];
    private readonly List<ChatMessage> chat = [];

    public AccountBook Accounts => accounts;

    public LeaderBoards Boards => boards;

    public DailyMessage DailyMessage => dailyMessage;

    public LobbyChatMessages Chat => new() { Messages = [.. chat] };

    /// <param name="player">For whom it is meant.</param>
    public LobbyGameList ListFor(Account player) => new() { Games = [.. waiting.Select(game => game.Describe(player))] };

    public void Open(Door door) => door.Socket("lobby", "/lobby/{client}", JSON.ToJSON(Refusal("playonline.error.closed")), line => new LobbyLine(this, line));

    /// <summary>
    /// The line must have its Player by now, since TellAll and Begin rely on it.
    /// </summary>
    public void Arrive(LobbyLine line) => present.Add(line);

    /// <summary>The player's seats stay taken.</summary>
    public void Leave(LobbyLine line) => present.Remove(line);

    /// <returns>Why not, if it is refused.</returns>
    public string? Create(Account player, CreateLobbyGame wanted)
    {
        // Only games for two people pass, so the first who joins fills the game.
        if (wanted is not { NumberOfPlayers: 2, NumberOfAIPlayers: 0 })
            return "playonline.error.unplayable";
        if (games.HasTooMany(player))
            return "playonline.error.maximum";

        var game = new PendingGame(player, wanted);
        waiting.Add(game);
        TellAll(receiver => new LobbyGameAdded { GameSession = game.Describe(receiver), Account = PendingGame.Introduce(player) });
        return null;
    }

    /// <inheritdoc cref="Create"/>
    public string? Join(Account player, GameID? gameID, string? password)
    {
        // Whoever sits there already is refused like one who asks for an unknown game, so nobody
        // can fill both seats alone.
        if (waiting.Find(game => game.ID == gameID) is not { } game || game.Players.Contains(player))
            return "playonline.error.gone";
        if (!game.Accepts(password))
            return "playonline.error.password";
        if (games.HasTooMany(player))
            return "playonline.error.maximum";

        game.Players.Add(player);
        // This goes out before Begin, so those present hear of the second player first, then the
        // players of the start, then all of the removal.
        TellAll(receiver => new LobbyJoined { GameSession = game.Describe(receiver), Account = PendingGame.Introduce(player) });
        if (game.IsFull)
            Begin(game);
        return null;
    }

    public void GiveUpSeat(Account player, GameID? gameID)
    {
        // Remove both checks and changes: it returns false for a player who has no seat there, and
        // then nobody is told.
        if (waiting.Find(game => game.ID == gameID) is not { } game || !game.Players.Remove(player))
            return;
        TellAll(_ => new LobbyLeft { GameID = game.ID, Account = new AccountIDUsername { accountID = new AccountID(player.ID), username = player.ScreenName } });
        if (game.Players.Count == 0)
            Remove(game);
    }

    /// <summary>Who says it and when is ours to know.</summary>
    public void Say(Account player, ChatMessage line)
    {
        // With 50 messages kept, the oldest goes before the new one comes, so the list stays at
        // 50.
        if (chat.Count == MostChat)
            chat.RemoveAt(0);
        chat.Add(new ChatMessage
        {
            Timestamp = time.GetUtcNow().ToUnixTimeMilliseconds(),
            AccountID = new AccountID(player.ID),
            ScreenName = player.FullName,
            Metadata = line.Metadata,
            Message = line.Message,
            Game = line.Game,
        });
        TellAll(_ => new LobbyChatMessageAdded { Message = chat[^1] });
    }

    public static LobbyJoinFailed Refusal(string reason) => new() { Message = reason };

    /// <summary>
    /// All devices of its players hear of it. Nobody here knows on which of them a player sits at another table, so such a player finds a
    /// notice as well.
    /// </summary>
    private void Begin(PendingGame game)
    {
        // Counts as coming who has a line in the lobby and no connected seat in another game. This
        // is worked out before the new game exists, so its own seats play no part.
        var coming = game.Players.FindAll(player => present.Exists(line => line.Player == player) && !games.Of(player).Any(each => each.Seat.IsConnected));
        // The match keeps the ID that the game had in the lobby.
        var session = games.SessionOf(games.Begin(game.Players, game.Options, coming, id: game.ID));
        foreach (var line in present.FindAll(line => game.Players.Contains(line.Player!)))
            line.Say(new LobbyGameStarted { GameSession = session });
        Remove(game);
    }

    private void Remove(PendingGame game)
    {
        waiting.Remove(game);
        TellAll(_ => new LobbyGameRemoved { GameID = game.ID });
    }

    private void TellAll(Func<Account, NetworkMessageEvent> message)
    {
        // The message is built once for each line, because a description depends on its reader.
        // Nothing called here may add or remove a line, or the loop would throw.
        foreach (var line in present)
            line.Say(message(line.Player!));
    }
}
