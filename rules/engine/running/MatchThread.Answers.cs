using System.Text;
using Networking.selection.messages;
using Vesk.entities;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk;

// The answers that the rules wait for, by the counter of the request.
public sealed partial class MatchThread
{
    private readonly AnswerTable pendingResponses = new();
    private int lastResponse;

    /// <summary>One awaited answer: pending until it is given, then kept until the rules take it.</summary>
    /// <param name="request">What was asked, so that the answer can be checked; none when nobody keeps it.</param>
    public sealed class ResponseInfo(int counter, PlayerEntity? playerEntity, SelectionMessage? request)
    {
        private static readonly object Taken = new();

        private object? response;

        public int Counter => counter;
        public PlayerEntity? PlayerEntity => playerEntity;
        [JsonName("player")] public AccountID? AccountID => playerEntity?.AccountID;
        [JsonName("request")] public SelectionMessage? Request => request;
        [JsonName("response")] public object? ResponseMessage => IsTaken ? null : Volatile.Read(ref response);

        public bool IsPending => Volatile.Read(ref response) is null;
        internal bool IsTaken => Volatile.Read(ref response) == Taken;
        internal ResponseInfo? Older { get; set; }

        /// <summary>Of two answers that race, exactly one is given.</summary>
        internal bool Answer(object message) => Interlocked.CompareExchange(ref response, message, null) is null;

        /// <summary>Ends the entry, whether or not the answer is there.</summary>
        internal object? Take()
        {
            var taken = Interlocked.Exchange(ref response, Taken);
            return taken == Taken ? null : taken;
        }
    }

    /// <summary>Gives the answer if this counter is awaited.</summary>
    public bool ConsumeCounter(int counter, object message)
    {
        if (pendingResponses.Find(counter) is not { } awaited || !awaited.Answer(message))
            return false;
        lastResponse = counter;
        return true;
    }

    public bool HasPendingResponses() => pendingResponses.All.Any(response => response.IsPending);
    public bool HasPendingResponse(int selectionCounter) => FindPending(selectionCounter) is not null;

    internal ResponseInfo? FindPending(int selectionCounter) =>
        pendingResponses.Find(selectionCounter) is { IsPending: true } pending ? pending : null;

    public PlayerEntity? GetPlayerEntityForCounter(int selectionCounter) => pendingResponses.Find(selectionCounter)?.PlayerEntity;

    /// <summary>Takes the answer out of the table. While it is still pending, that gives it up.</summary>
    public object? GetResponse(int selectionCounter) => pendingResponses.Find(selectionCounter)?.Take();

    public object? GetLastResponse() => GetResponse(lastResponse);

    /// <summary>Awaits this answer of the player in place of every other.</summary>
    public void ForcePendingResponse(SelectionMessage selection, PlayerEntity player)
    {
        foreach (var response in pendingResponses.All)
        {
            if (response.PlayerEntity?.AccountID == player.AccountID)
                response.Take();
        }
        pendingResponses.Add(new ResponseInfo(selection.Counter, player, selection));
    }

    /// <summary>-1 when this very entity isn't asked anything.</summary>
    public int GetCounterForPlayerEntity(PlayerEntity player) =>
        pendingResponses.All.FirstOrDefault(response => response.PlayerEntity == player)?.Counter ?? -1;

    /// <summary>A counter that no request in the table has: the given one, or the next above them all.</summary>
    internal int FreeCounter(int wanted) => pendingResponses.FreeCounter(wanted);

    public string DumpPendingResponses()
    {
        var text = new StringBuilder();
        foreach (var response in pendingResponses.All)
            text.Append($"(counter: {response.Counter}, responseInfo: {JSON.ToJSON(response)})");
        return text.ToString();
    }
}
