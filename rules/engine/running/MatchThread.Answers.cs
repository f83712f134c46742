using System.Text;
using Networking.selection.messages;
using Vesk.entities;
using Vesk.json;

namespace Vesk;

// The answers that the rules wait for, by the counter of the request.
public sealed partial class MatchThread
{
    private readonly AnswerTable pendingResponses = new();
    private int lastResponse;

    /// <summary>One awaited answer: pending until <see cref="ResponseMessage"/> is there.</summary>
    /// <param name="Request">What was asked, so that the answer can be checked; none when nobody keeps it.</param>
    public readonly record struct ResponseInfo(
        int Counter, PlayerEntity? PlayerEntity, SelectionMessage? Request = null, object? ResponseMessage = null);

    /// <summary>Takes the answer if this counter is awaited. Of two answers that race for it, exactly one is taken.</summary>
    public bool ConsumeCounter(int counter, object message)
    {
        if (!pendingResponses.Answer(counter, message))
            return false;
        lastResponse = counter;
        return true;
    }

    public bool HasPendingResponses() => pendingResponses.HasPending;
    public bool HasPendingResponse(int selectionCounter) => TryGetPending(selectionCounter, out _);

    internal bool TryGetPending(int selectionCounter, out ResponseInfo pending) =>
        pendingResponses.TryGet(selectionCounter, out pending) && pending.ResponseMessage is null;

    public PlayerEntity? GetPlayerEntityForCounter(int selectionCounter) =>
        pendingResponses.TryGet(selectionCounter, out var response) ? response.PlayerEntity : null;

    /// <summary>Takes the answer out of the table. While it is still pending, that gives it up.</summary>
    public object? GetResponse(int selectionCounter) => pendingResponses.Remove(selectionCounter).ResponseMessage;

    public object? GetLastResponse() => GetResponse(lastResponse);

    /// <summary>Awaits this answer of the player in place of every other.</summary>
    public void ForcePendingResponse(SelectionMessage selection, PlayerEntity player)
    {
        foreach (var response in pendingResponses.ToArray())
        {
            if (response.PlayerEntity?.AccountID == player.AccountID)
                pendingResponses.Remove(response.Counter);
        }
        pendingResponses.Set(new ResponseInfo(selection.Counter, player, selection));
    }

    /// <summary>-1 when this very entity isn't asked anything.</summary>
    public int GetCounterForPlayerEntity(PlayerEntity player)
    {
        foreach (var response in pendingResponses.ToArray())
        {
            if (ReferenceEquals(response.PlayerEntity, player))
                return response.Counter;
        }
        return -1;
    }

    /// <summary>A counter that no request in the table has: the given one, or the next above them all.</summary>
    internal int FreeCounter(int wanted) => pendingResponses.FreeCounter(wanted);

    public string DumpPendingResponses()
    {
        var text = new StringBuilder();
        foreach (var response in pendingResponses.ToArray())
            text.Append($"(counter: {response.Counter}, responseInfo: {JSON.ToJSON(response, false)})");
        return text.ToString();
    }
}
