/*
 * Maps the HTTP endpoints by which a client starts, lists, inspects, joins and resigns games. Door
 * runs each handler while it holds its Turn, so the handlers share the GameBook without locks of
 * their own. Most find their game through Running or Find, which look only at the asking player's
 * own list. What can't be done is thrown as a Refusal, which Door turns into the status and body
 * of the answer.
 */
using Networking.game;
using Vesk;
using Vesk.data;
using Vesk.json;
using Vesk.utils.ids;

namespace Services;

/// <summary>Answers what clients ask about their games between two sittings. The games themselves are played at the <see cref="MatchHost"/>.</summary>
internal sealed class GameService(AccountBook accounts, SocialService social, GameBook games)
{
    public void Open(Door door)
    {
        door.Get("/game/v1/version", static _ => "\"1.0\"");
        door.Get("/game/v1/startfriendgame", StartFriendGame);
        door.Get("/game/v1/createplayersession", CreatePlayerSession);
        door.Get("/game/v1/playturn", request => JSON.ToJSON(games.SessionOf(Running(request).Game)));
        door.Get("/game/v1/getgames", request => JSON.ToJSON(games.Of(request.Player).Select(each => Describe(each.Game, each.Seat)).ToList()));
        door.Get("/game/v1/gamestate", GetState);
        door.Get("/game/v1/isplayerstillactiveingame", CheckActive);
        door.Get("/game/v1/checkforreconnectablelivegame", FindLiveGame);
        door.Get("/game/v1/resignfromgame", Resign);
    }

    private string StartFriendGame(Request request)
    {
        var player = request.Player;
        // Account IDs come as one text, so "a,b" would name two friends beside the player who
        // asks.
        if (request.Query("accounts").Contains(','))
            throw new Refusal(400, "A game has two seats.");
        var friend = accounts.ByID(request.Query("accounts")) ?? throw Because(400, "dialogmessages.addfriend.accountnotfound");
        if (!social.Relations.AreFriends(player, friend))
            throw Because(403, "friends.game.strangers");
        // Only the player who asks is counted, not the friend, and finished games don't count.
        if (games.HasTooMany(player))
            throw Because(403, "playonline.error.maximum");

        // Without the parameter the options start empty. A JSON null is refused.
        var options = JSON.Deserialize<Dictionary<string, string>>(request.OptionalQuery("gameOptions") ?? "{}") ?? throw new Refusal(400, "The options can't be read.");
        // Set after the client's options are read, so that these two win over whatever it sent.
        options[JYGameOptions.FriendGame] = "True";
        options[JYGameOptions.GameType] = "FriendChallenge";
        // The player who asks comes first and so becomes the game's creator. Only the friend gets
        // a notice, since the other is named as present.
        return JSON.ToJSON(games.SessionOf(games.Begin([player, friend], options, present: [player])));
    }

    private string CreatePlayerSession(Request request)
    {
        // The client sends back the session ID that SessionOf made, "match-" and the game's ID,
        // and the session object gives the game's ID from it.
        var id = new ZYVGameSession { GameSessionID = request.Query("gameSessionID") }.GameID;
        var (game, seat) = Running(request.Player, id);
        return JSON.ToJSON(games.Invite(game, seat));
    }

    private string GetState(Request request)
    {
        var (game, seat) = Running(request);
        return JSON.ToJSON(new Dictionary<string, object?>
        {
            ["gameID"] = game.ID,
            ["players"] = game.Players,
            ["currentlyWaitingOnPlayer"] = WaitingFor(game, seat),
            ["lastMove"] = game.LastMove,
            ["gameType"] = game.Match.MatchType,
            ["options"] = game.Options,
            ["gameState"] = game.Snapshot(),
        });
    }

    /// <summary>Who has been asked for a game may still look at the question, and hears why it is no longer one.</summary>
    private string CheckActive(Request request)
    {
        var player = request.Player;
        // Searches all games instead of the player's list: calling a game off clears the seat of a
        // friend who hasn't come, so Running would only say that there is no such game. Whoever
        // called it off gets that plain answer.
        if (games.Find(GameOf(request)) is { Results.WasCalledOff: true } game && game.SeatOf(player) is { } seat && seat.AccountID != game.Match.ResigningAccountID)
            throw Because(404, "multiplayer.calledoff");
        // Called for its refusal alone. An empty answer means that the game still runs.
        Running(request);
        return "";
    }

    private string FindLiveGame(Request request)
    {
        // The list is the oldest first, so of several live games the oldest is offered.
        foreach (var (game, seat) in games.Of(request.Player))
        {
            if (game.Match.IsLive && !game.IsOver)
                return JSON.ToJSON(games.Invite(game, seat));
        }
        throw new Refusal(404, "There is none.");
    }

    private string Resign(Request request)
    {
        // Uses Find, not Running, because a finished game can be taken off the list this way too.
        // Asking again gets a 404, since the seat is cleared by then.
        var (game, seat) = Find(request.Player, GameOf(request));
        if (!game.IsOver)
            game.Write(seat, new vorn.src.matchMaking.messages.ResignPBMGame(game.ID));
        // Comes after the resignation, because Clear looks at the results: a game that was called
        // off stays in the book even when both seats are cleared.
        games.Clear(game, seat);
        return "";
    }

    private (HostedGame Game, Seat Seat) Running(Request request) => Running(request.Player, GameOf(request));

    /// <exception cref="Refusal">With the status by which clients know that a game has ended.</exception>
    private (HostedGame Game, Seat Seat) Running(Account player, GameID? id) => Find(player, id) is { Game.IsOver: false } found
        ? found
        : throw new Refusal(404, "The game is over.");

    /// <summary>
    /// Goes through the player's list, so a game of others or one the player has cleared is refused
    /// like one that doesn't exist.
    /// </summary>
    private (HostedGame Game, Seat Seat) Find(Account player, GameID? id)
    {
        foreach (var each in games.Of(player))
        {
            if (each.Game.ID == id)
                return each;
        }
        throw new Refusal(404, "The player has no such game.");
    }

    /// <summary>
    /// An ID that is no GUID becomes null, which matches no game and ends as a 404. A missing one
    /// is refused with 400 by Query.
    /// </summary>
    private static GameID? GameOf(Request request) => Guid.TryParse(request.Query("gameID"), out var id) ? new GameID(id) : null;

    /// <summary>
    /// The same game looks different to each player, since activePlayer depends on the seat. Once
    /// it is over nobody is asked any more: activePlayer is null, selectionPlayers is empty and
    /// gameResults is filled.
    /// </summary>
    private static SaveMetaData Describe(HostedGame game, Seat seat) => new()
    {
        gameID = game.ID,
        options = game.Options,
        names = game.Players,
        activePlayer = WaitingFor(game, seat),
        selectionPlayers = [.. game.Seats.Where(game.Asks).Select(each => each.AccountID)],
        turnNumber = game.Match.RawTurnNumber(),
        createdAt = game.CreatedAt,
        lastMove = game.LastMove,
        lastPlayed = game.LastMove,
        gameName = game.Options.GetValueOrDefault("name"),
        gameResults = game.IsOver ? JSON.ToJSON(game.Results) : null,
        matchType = game.Match.MatchType,
    };

    /// <summary>A Gift asks both players, and a list names only one: whoever looks at it.</summary>
    private static AccountID? WaitingFor(HostedGame game, Seat seat) => (game.Asks(seat) ? seat : game.Seats.FirstOrDefault(game.Asks))?.AccountID;

    /// <param name="reason">The key of a text for the player.</param>
    private static Refusal Because(int status, string reason) => new(status, JSON.ToJSON(new Dictionary<string, string> { ["error"] = reason }));
}
