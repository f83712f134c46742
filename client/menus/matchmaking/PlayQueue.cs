using System.Collections;
using marro.matchMaking.enums;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.networking.commands;
using zyv.core.platform.providers;

namespace marro.matchMaking;

/// <summary>Knows in which queues the player waits for an opponent, and which notices of online games each player of this device has seen.</summary>
public sealed class PlayQueue : DataProvider
{
    private const string InQueue = "In Queue";

    /// <summary>Stands for the notice that the game was made. It covers the first turn too.</summary>
    private const int MatchFound = 0;

    private readonly HashSet<string> queues = [];
    private readonly HashSet<(string? Player, GameID? Game, int Turn)> turnPlayed = [];

    /// <summary>Also raised when a change has changed nothing.</summary>
    public event Action? OnQueueUpdated;

    public IReadOnlySet<string> Queues => queues;

    private static bool HasService => Prefs.MatchmakingURL != "";

    public bool ContainsQueue(string queueName) => queues.Contains(queueName);

    /// <summary>The player is in the queue at once, and out again if the service refuses.</summary>
    public void RequestQueueMatch(QueueName queue)
    {
        if (!HasService)
            return;
        var name = queue.ToString();
        AddToQueues(name);
        var entry = new Dictionary<string, string>
        {
            ["queueName"] = name,
            ["clientVersion"] = ClientVersion.Version,
            ["clientPlatform"] = ZYVApplication.platform.ToString(),
        };
        CommandUtil.Execute(Post("addparticipant", JSON.ToJSON(entry)).OrElse(() => RemoveFromQueues(name)));
    }

    public void RequestLeaveQueue(string queueName)
    {
        if (HasService)
            CommandUtil.Execute(Post("removeparticipant", queueName).ThenMaybe(() => RemoveFromQueues(queueName)));
    }

    /// <summary>Asks the service about <see cref="QueueName.PBMTwoPlayer"/>, the only queue that outlasts the program.</summary>
    public IEnumerator RefreshQueueList()
    {
        if (!HasService)
            yield break;
        const string lasting = nameof(QueueName.PBMTwoPlayer);
        var request = Post("isinqueue", lasting);
        yield return request;
        if (request.Status().Failed)
            yield break;

        if (request.Response.Text == InQueue)
            queues.Add(lasting);
        else
            queues.Remove(lasting);
        Initialized = true;
        OnQueueUpdated?.Invoke();
    }

    public void SetupQueueList(IEnumerable<string> queueNames)
    {
        queues.Clear();
        queues.UnionWith(queueNames);
        Initialized = true;
        OnQueueUpdated?.Invoke();
    }

    public void AddToQueues(string queueName)
    {
        queues.Add(queueName);
        OnQueueUpdated?.Invoke();
    }

    public void RemoveFromQueues(string queueName)
    {
        queues.Remove(queueName);
        OnQueueUpdated?.Invoke();
    }

    /// <summary>An offline match needs no queue.</summary>
    public void RequestOfflineMatch() { }

    /// <summary>Whether the player has yet to hear of it. A question that nobody answers leaves it so.</summary>
    public bool IsNews(PBMMatchFound notice) => !IsKnown(notice.GameID, MatchFound) && !IsKnown(notice.GameID, 1);

    /// <inheritdoc cref="IsNews(PBMMatchFound)"/>
    public bool IsNews(PBMTurnReady notice) => !IsKnown(notice.GameID, notice.TurnNumber) && !(notice.TurnNumber == 1 && IsKnown(notice.GameID, MatchFound));

    /// <summary>The player hears of it now. It may come twice, or by two roads, and is news only once.</summary>
    /// <returns>Whether it was news.</returns>
    public bool ReceivedPBMMatchFound(PBMMatchFound notice) => IsNews(notice) && turnPlayed.Add(Own(notice.GameID, MatchFound));

    /// <inheritdoc cref="ReceivedPBMMatchFound"/>
    public bool ReceivedPBMTurnReady(PBMTurnReady notice) => IsNews(notice) && turnPlayed.Add(Own(notice.GameID, notice.TurnNumber));

    /// <summary>The player knows of the game.</summary>
    public void SetTurnPlayed(GameID gameID) => turnPlayed.Add(Own(gameID, MatchFound));

    /// <summary>The player is in the game, so a later notice of it is news again.</summary>
    public void ResetTurnPlayed(GameID gameID) => turnPlayed.Remove(Own(gameID, MatchFound));

    private bool IsKnown(GameID? game, int turn) => turnPlayed.Contains(Own(game, turn));

    /// <remarks>Two players of one device may be in the same game.</remarks>
    private static (string? Player, GameID? Game, int Turn) Own(GameID? game, int turn) => (PlatformProvider.Token?.AccountID, game, turn);

    private static HttpPostRequest Post(string operation, string body) => new(Prefs.MatchmakingURL + operation, body, requestInitializer: static request =>
    {
        TokenHeader.Add(request);
        request.UploadHandler!.ContentType = "text/html; charset=utf-8";
    });
}
