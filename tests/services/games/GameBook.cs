using System.Globalization;
using Networking.game;
using ravirorade.vesk.data;
using tricks.vesk;
using Vesk.data;
using Vesk.utils.ids;

namespace Services;

/// <summary>All games that were begun, until both players have done with them. Those that were called off stay, since somebody may still ask why.</summary>
internal sealed class GameBook(GameNotices notices, TurnContext turn, TimeProvider time)
{
    /// <summary>As many as a player may have at once.</summary>
    private const int MostGames = 5;

    private const string SessionPrefix = "match-";

    private readonly List<HostedGame> games = [];

    /// <summary>Where the match host listens.</summary>
    public int Port { get; set; }

    /// <summary>The points that end a new game, instead of those that its options name.</summary>
    public int? Goal { get; set; }

    /// <param name="options">As the player who opens the game has chosen them, such as "victoryScore".</param>
    /// <param name="present">Players who come by themselves. The others get a notice.</param>
    /// <param name="seed">The same one deals the same cards.</param>
    /// <param name="id">None for a new one.</param>
    public HostedGame Begin(
        IReadOnlyList<Account> players, Dictionary<string, string> options, IReadOnlyCollection<Account> present, int? seed = null, GameID? id = null)
    {
        var setup = new TricksMatchInitData(id ?? new GameID());
        foreach (var player in players)
            setup.AddTricksPlayer(new TricksPlayerMatchInitData(player.ScreenName, new AccountID(player.ID)));
        foreach (var (key, value) in options)
            setup.AddOption(key, value);
        // Without a type the rules take the game for one against the computer.
        setup.gameType = setup.options!.TryAdd(JYGameOptions.MatchType, ZOVMatchTypes.CasualType) ? ZOVMatchTypes.CasualType : options[JYGameOptions.MatchType];
        setup.AddOption(JYGameOptions.CreatorID, players[0].ID);
        if (int.TryParse(options.GetValueOrDefault(TricksGameOptions.VictoryScore), CultureInfo.InvariantCulture, out var score))
            setup.victoryScore = score;
        setup.victoryScore = Goal ?? setup.victoryScore;
        setup.randomSeed = seed ?? setup.randomSeed;

        var game = new HostedGame(setup, players, notices, turn, time);
        games.Add(game);
        game.Start(present);
        return game;
    }

    public HostedGame? Find(GameID? id) => id is null ? null : games.Find(game => game.ID == id);

    /// <summary>The games in the player's list, the oldest first.</summary>
    public IEnumerable<(HostedGame Game, Seat Seat)> Of(Account player) =>
        from game in games
        let seat = game.SeatOf(player)
        where seat is { IsCleared: false }
        select (game, seat);

    /// <summary>A finished game stays in the list until its result has been seen, but keeps nobody from a new one.</summary>
    public bool HasTooMany(Account player) => Of(player).Count(each => !each.Game.IsOver) >= MostGames;

    public void Clear(HostedGame game, Seat seat)
    {
        seat.IsCleared = true;
        notices.Withdraw(seat.Player, game.ID);
        if (game.Seats.All(each => each.IsCleared) && game.Results?.WasCalledOff != true)
            games.Remove(game);
    }

    public void ForgetSeats()
    {
        foreach (var seat in games.SelectMany(game => game.Seats))
            seat.Clear();
    }

    /// <summary>What a client needs to find the game's table.</summary>
    public ZYVGameSession SessionOf(HostedGame game) => new()
    {
        GameSessionID = SessionPrefix + game.ID,
        CreatorID = game.Seats[0].AccountID,
        MaximumPlayerSessionCount = game.Seats.Count,
        CurrentPlayerSessionCount = game.Seats.Count(seat => seat.IsConnected),
        IPAddress = "127.0.0.1",
        Port = Port,
        GameProperties =
        [
            .. game.Options.Select(option => new ZYVGameProperty { Key = option.Key, Value = option.Value }),
            new ZYVGameProperty { Key = "Secure", Value = "false" },
            new ZYVGameProperty { Key = "LiveGame", Value = game.Match.IsLive ? "true" : "false" },
        ],
    };

    public ZYVPlayerSession Invite(HostedGame game, Seat seat) => new() { PlayerSessionId = seat.NewPlayerSession(), GameSession = SessionOf(game) };
}
