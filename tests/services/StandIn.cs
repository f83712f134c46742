using System.Collections.Concurrent;
using System.IO.Pipelines;
using System.Net;
using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Networking.game;
using Services.Wires;
using tricks.vesk;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>
/// Stands in for the game's services: accounts and all that hangs on them, over real connections, on this machine alone and
/// with all state in memory. It lives in the process of a test, or by itself for developers.
/// </summary>
/// <remarks>All members may be called from any thread.</remarks>
public sealed class StandIn : IDisposable
{
    /// <summary>What the game is called by its services.</summary>
    internal const string Game = "tricks";

    /// <summary>The same at the end of a websocket's address.</summary>
    internal static readonly string GameInAddresses = $"{char.ToUpperInvariant(Game[0])}{Game[1..]}";

    private readonly WebApplication program;
    private readonly AccountBook accounts = new();
    private readonly TextWriter console;
    private readonly Mail mail;
    private readonly ScoreboardService scoreboards = new();
    private readonly NotificationService notifications = new();
    private readonly AnalyticsService analytics = new();
    private readonly NewsService news = new();
    private readonly ContentService content = new();
    private readonly MoreGames moreGames = new();
    private readonly DailyMessage dailyMessage;
    private readonly SocialService social;
    private readonly GameBook games;
    private readonly CasualQueue casualQueue;
    private readonly Door door;
    private readonly List<Peer> peers = [];
    private readonly ConcurrentQueue<Exception> mistakes = [];

    /// <summary>Whether a test's clock waits for what is on its way here. It mustn't where other processes come, whose ends nobody sees.</summary>
    private readonly bool isWatched;

    /// <param name="port">0 for any that is free.</param>
    /// <param name="time">What a slow service waits on: the clock of a test, or none for the real one.</param>
    /// <param name="console">Takes the e-mails, and what goes wrong in here.</param>
    public StandIn(int port = 0, TimeProvider? time = null, TextWriter? console = null)
    {
        isWatched = time is not null;
        time ??= TimeProvider.System;
        this.console = console ?? TextWriter.Null;
        mail = new Mail(this.console);
        social = new SocialService(accounts, time);
        dailyMessage = new DailyMessage(time);
        TricksStartUp.Run();

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddRoutingCore();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options => options.Listen(IPAddress.Loopback, port, Watch));
        program = builder.Build();
        program.Use(NoteMistakes);
        program.UseRouting();
        program.UseWebSockets(new() { KeepAliveInterval = Timeout.InfiniteTimeSpan });
        program.UseEndpoints(_ => { });

        door = new Door(program, accounts, time);
        games = new GameBook(new GameNotices(notifications), new TurnContext(door.Turn), time);
        new AccountService(accounts, mail, time).Open(door);
        scoreboards.Open(door);
        notifications.Open(door);
        new ChallengeService().Open(door);
        analytics.Open(door);
        news.Open(door);
        content.Open(door);
        moreGames.Open(door);
        dailyMessage.Open(door);
        social.Open(door);
        new GameService(accounts, social, games).Open(door);
        new MatchHost(accounts, games).Open(door);
        new LobbyService(accounts, games, new LeaderBoards(scoreboards), dailyMessage, time).Open(door);
        new MatchmakingService(games).Open(door);
        casualQueue = new CasualQueue(games);
        casualQueue.Open(door);

        // Awaited work of a test's own thread goes on only in frames.
        Task.Run(() => program.StartAsync()).GetAwaiter().GetResult();
        Address = new Uri(program.Urls.Single());
        games.Port = Address.Port;
    }

    public Uri Address { get; }

    /// <summary>
    /// How late a service answers that is <see cref="Fault.Slow"/>: longer than any limit of the game, unless a test says otherwise. With
    /// <see cref="Timeout.InfiniteTimeSpan"/> it never hears what it is asked.
    /// </summary>
    public TimeSpan Slowness
    {
        get => door.Slowness;
        set => door.Slowness = value;
    }

    /// <summary>The points that end every game from now on, whatever length the players choose. None leaves it to them.</summary>
    public int? Goal
    {
        get => InTurn(() => games.Goal);
        set => InTurn(() => games.Goal = value);
    }

    /// <summary>All e-mails so far, the oldest first.</summary>
    public IReadOnlyList<string> Mails => InTurn(() => mail.Sent.ToArray());

    /// <summary>The bodies of all that games have reported so far, the oldest first.</summary>
    public IReadOnlyList<string> Events => InTurn(() => analytics.Events.ToArray());

    /// <summary>The JSON of all that players have written to the makers, the oldest first.</summary>
    public IReadOnlyList<string> Letters => InTurn(() => notifications.Letters.ToArray());

    /// <summary>What "game.cfg" has to say for the game to find us.</summary>
    public IReadOnlyDictionary<string, string> Configuration => new Dictionary<string, string>
    {
        ["PlatformAuthURL"] = $"http://{Address.Authority}",
        ["PlatformScoreboardURL"] = $"http://{Address.Authority}",
        ["NotificationURL"] = $"http://{Address.Authority}/notifications/v1/",
        ["ChallengeURL"] = $"http://{Address.Authority}/challenge/v1/",
        // Also asked at the game's start, to find out whether there is a network.
        ["GameURL"] = $"http://{Address.Authority}/game/v1/",
        ["SocialService"] = $"ws://{Address.Authority}/social/",
        ["LobbyURL"] = $"ws://{Address.Authority}/lobby/",
        ["MatchmakingURL"] = $"http://{Address.Authority}/matchmaking/v1/",
        ["AnalyticsURL"] = $"http://{Address.Authority}/prod/analytics/v1/collector",
        ["DuzaRozuvURL"] = $"http://{Address.Authority}/news/v1/",
        ["DuzaRozuvImageURL"] = $"http://{Address.Authority}/news/{{0}}",
        ["versionURL"] = $"http://{Address.Authority}/content/",
        ["BroadcastingVersionURL"] = $"http://{Address.Authority}/content/{{0}}/manifest.json",
        ["BroadcastingAssetURL"] = $"http://{Address.Authority}/content/{{0}}/assets.zip",
        ["BroadcastingLocalizationURL"] = $"http://{Address.Authority}/content/{{0}}/localization.zip",
    };

    /// <summary>The JSON of the news feed. It begins with a sample, whose pictures are there.</summary>
    public string News
    {
        get => InTurn(() => news.Feed);
        set => InTurn(() => news.Feed = value);
    }

    /// <summary>The names of all pictures that the news server was asked for, the oldest first.</summary>
    public IReadOnlyList<string> PicturesAsked => InTurn(() => news.PicturesAsked.ToArray());

    /// <summary>The JSON of the makers' other games. It begins with a sample, whose pictures are there.</summary>
    public string Catalog
    {
        get => InTurn(() => moreGames.Catalog);
        set => InTurn(() => moreGames.Catalog = value);
    }

    /// <summary>None for a day without one.</summary>
    public string? MessageOfTheDay
    {
        get => InTurn(() => dailyMessage.Text);
        set => InTurn(() => dailyMessage.Text = value);
    }

    /// <summary>The names of the bundles that the content server has given out, and "manifest" in between; the oldest first.</summary>
    public IReadOnlyList<string> Downloads => InTurn(() => content.Downloads.ToArray());

    /// <summary>Registers a player past the game.</summary>
    public Account AddAccount(string email, string password, string screenName) => InTurn(() => accounts.Add(email, password, screenName));

    /// <param name="name">An e-mail address, or a full name such as "Ada+1001".</param>
    public Account? FindAccount(string name) => InTurn(() => accounts.ByName(name));

    /// <summary>Registers another player, who then comes online.</summary>
    public Peer AddPeer(string screenName) => AddPeer(AddAccount($"{screenName.ToLowerInvariant()}@example.org", "peer123", screenName));

    /// <summary>A player comes online, perhaps on one device more.</summary>
    public Peer AddPeer(Account account)
    {
        var peer = new Peer(
            account, TokenOf(account), new Uri(Configuration["SocialService"] + GameInAddresses), new Uri(Configuration["LobbyURL"] + GameInAddresses),
            id => InTurn(() => FindSeat(account, id)));
        peers.Add(peer);
        return peer;
    }

    /// <summary>For a test that needs a login, but not the way to it.</summary>
    public PlatformToken TokenOf(Account account) => InTurn(() => accounts.Sign(account, DateTimeOffset.UnixEpoch, Address.Host));

    /// <summary>From now on nobody is known by a token of before, as after a long time. Connections that are open stay.</summary>
    public void EndLogins() => InTurn(accounts.EndLogins);

    /// <summary>Makes friends of them before they come online.</summary>
    public void Befriend(Account one, Account other) => InTurn(() => social.Relations.Befriend(one, other, social.Now));

    /// <summary>Puts a file on the news server's shelf of pictures.</summary>
    public void AddPicture(string name, byte[] content) => InTurn(() => news.AddPicture(name, content));

    public void AddScore(Account player, int points) => InTurn(() => scoreboards.Add(Game, player, points));

    /// <param name="payload">The JSON of the message that the notice is about.</param>
    public void Notify(Account player, string payload) => InTurn(() => notifications.Add(player, Game, payload));

    /// <summary>The player has seen all notices on another device, and answered their questions with a "later".</summary>
    public void SeeNotices(Account player) => InTurn(() => notifications.Forget(player));

    /// <summary>
    /// Begins a match of the two, as a lobby or a challenge would. The one who opens it is believed to come; the other gets a notice.
    /// </summary>
    /// <param name="options">Such as "victoryScore", or "matchType" = "Live" for a game against the clock.</param>
    /// <param name="seed">The same one deals the same cards.</param>
    /// <returns>What the game gets from the service, to go to the table with.</returns>
    public ZYVGameSession BeginGame(Account opener, Account other, Dictionary<string, string>? options = null, int? seed = null) =>
        InTurn(() => games.SessionOf(games.Begin([opener, other], options ?? [], present: [opener], seed)));

    /// <summary>Takes any opponent for a casual game.</summary>
    public void QueueUp(Account player) => InTurn(() => casualQueue.Join(player));

    /// <summary>Whether the player has a game that isn't over.</summary>
    public bool IsPlaying(Account player) => InTurn(() => games.Of(player).Any(each => !each.Game.IsOver));

    /// <summary>Whether it is that player's turn at a table where the player sits.</summary>
    public bool Awaits(Account player) => InTurn(() => games.Of(player).Any(each => each.Seat.IsConnected && each.Game.Asks(each.Seat)));

    /// <summary>Says it to the player at the table of that game.</summary>
    public void Tell(Account player, GameID game, NetworkMessageEvent message) => InTurn(() => games.Find(game)!.SeatOf(player)!.Tell(JSON.ToJSON(message)));

    /// <summary>As a match host that is restarted: it ends all connections, and everybody needs a new seat.</summary>
    public void ForgetSeats() => InTurn(games.ForgetSeats);

    /// <summary>The table as the host has it.</summary>
    public SerializedGameState TableOf(GameID game) => InTurn(() => games.Find(game)?.Snapshot()) ?? throw new ArgumentException($"There is no game {game}.");

    /// <summary>Puts a bundle on the content server, in the place of an earlier version.</summary>
    /// <param name="bundle">"assets" or "localization".</param>
    public void Publish(string bundle, params (string Name, byte[] Content)[] files) => InTurn(() => content.Publish(bundle, files));

    public void Withdraw(string bundle) => InTurn(() => content.Withdraw(bundle));

    /// <param name="endpoints">By the last part of their addresses, such as "userpassauth". None means all.</param>
    public void Break(Fault fault, params string[] endpoints) => door.Break(fault, endpoints);

    /// <summary>Lets an endpoint answer with that error, whoever asks.</summary>
    public void Refuse(string endpoint, int status, string body = "") => door.Refuse(endpoint, new Refusal(status, body));

    /// <summary>Lets the frames of that websocket travel by another road, on all connections that are opened from now on.</summary>
    public void Reroute(string endpoint, IRoad road) => door.Reroute(endpoint, road);

    /// <summary>From now on everything works again.</summary>
    public void Mend() => door.Mend();

    /// <summary>How many requests have come for that endpoint, whatever they got.</summary>
    public int VisitsTo(string endpoint) => door.VisitsTo(endpoint);

    /// <summary>Cuts all connections, and fails if a service of ours did: its tests may have passed for the wrong reason.</summary>
    public void Dispose()
    {
        peers.ForEach(peer => peer.Dispose());
        Task.Run(async () =>
        {
            await program.StopAsync(new CancellationToken(canceled: true));
            await program.DisposeAsync();
        }).GetAwaiter().GetResult();
        if (!mistakes.IsEmpty)
            throw new AggregateException("The stand-in services have a fault of their own.", mistakes);
    }

    internal void WaitForEnd() => program.WaitForShutdown();

    private ZYVPlayerSession FindSeat(Account player, GameID? id)
    {
        var (game, seat) = games.Of(player).LastOrDefault(each => id is null || each.Game.ID == id);
        return game is null ? throw new ArgumentException($"{player.FullName} has no game {id}. Call {nameof(BeginGame)} first.") : games.Invite(game, seat);
    }

    private T InTurn<T>(Func<T> work)
    {
        lock (door.Turn)
            return work();
    }

    private void InTurn(Action work)
    {
        lock (door.Turn)
            work();
    }

    private async Task NoteMistakes(HttpContext context, RequestDelegate handle)
    {
        try
        {
            await handle(context);
        }
        catch (Exception exception) when (exception is not (IOException or OperationCanceledException or WebSocketException))
        {
            mistakes.Enqueue(exception);
            console.WriteLine(exception);
            throw;
        }
    }

    private void Watch(ListenOptions options) => options.Use(next => async connection =>
    {
        var transport = connection.Transport;
        await using var watched = Wire.AtServer(transport.Input.AsStream(), transport.Output.AsStream(), connection.RemoteEndPoint, connection.LocalEndPoint, out var wire, isWatched);
        connection.Items[typeof(Wire)] = wire;
        connection.Transport = new WatchedTransport(PipeReader.Create(watched), PipeWriter.Create(watched));
        await next(connection);
    });

    private sealed record WatchedTransport(PipeReader Input, PipeWriter Output) : IDuplexPipe;
}
