/*
 * Pairs players who name the same queue. One list holds all queues as pairs of player and name;
 * whoever finds an entry with the same name takes it out and begins a game with its player, and
 * whoever finds none waits.
 */
using Vesk.json;

namespace Services;

/// <summary>Finds an opponent for whoever has queued up. Both find a notice of their game.</summary>
internal sealed class MatchmakingService(GameBook games)
{
    private readonly List<(Account Player, string Queue)> waiting = [];

    public void Open(Door door)
    {
        door.Post("/matchmaking/v1/addparticipant", Join);
        door.Post("/matchmaking/v1/removeparticipant", request =>
        {
            waiting.Remove((request.Player, request.Text));
            return "";
        });
        door.Post("/matchmaking/v1/isinqueue", request => waiting.Contains((request.Player, request.Text)) ? "In Queue" : "Not In Queue");
    }

    private string Join(Request request)
    {
        var (player, queue) = (request.Player, request.Body<Entry>().Queue ?? throw new Refusal(400, "\"queueName\" is missing."));
        // This must come before the search, or a player who asks twice would be paired with
        // themselves.
        if (waiting.Contains((player, queue)))
            return "";

        var opponent = waiting.Find(entry => entry.Queue == queue);
        // Find returns a default tuple when nobody waits, so a null player means no opponent.
        if (opponent.Player is null)
        {
            waiting.Add((player, queue));
            return "";
        }
        waiting.Remove(opponent);
        games.Begin([opponent.Player, player], [], present: []);
        return "";
    }

    private sealed class Entry
    {
        [JsonName("queueName")] public string? Queue { get; init; }
    }
}
