/*
 * Keeps one running total in memory for each pair of player and client. A device posts what it has
 * gained since its last report, Sync adds that to the total, and a GET returns the sum in the same
 * envelope.
 */
using Vesk.json;

namespace Services;

/// <summary>Adds up the progress that a player has made on all devices.</summary>
internal sealed class ChallengeService
{
    /// <summary>
    /// Account defines no equality of its own, so an entry is found again only with the same
    /// Account instance.
    /// </summary>
    private readonly Dictionary<(Account Player, string Client), Progress> progress = [];

    public void Open(Door door)
    {
        door.Get("/challenge/v1/progress", request => JSON.ToJSON(new Envelope { Name = "SyncChallenges", Value = Of(request).ToMessage() }));
        door.Post("/challenge/v1/progress", Sync);
    }

    private string Sync(Request request)
    {
        var total = Of(request);
        // Refuses before anything is added, so a body without a value leaves the total as it was.
        var gain = request.Body<Envelope>().Value ?? throw new Refusal(400, "There is no progress in the body.");
        // Counts are gains: with 3 stored under an ID, a reported 2 makes 5. An unknown ID starts
        // from 0.
        foreach (var count in gain.Counts ?? [])
            total.Counts[count.ID] = total.Counts.GetValueOrDefault(count.ID) + count.Value;
        // The level is no gain but a state, so the latest report replaces it.
        total.Level = gain.Level;
        return "";
    }

    private Progress Of(Request request)
    {
        var key = (request.Player, request.Query("client"));
        // The first request of a pair, even a GET, stores an empty total, which later calls then
        // share.
        return progress.TryGetValue(key, out var found) ? found : progress[key] = new Progress();
    }

    private sealed class Progress
    {
        public Dictionary<int, int> Counts { get; } = [];

        public int Level { get; set; }

        public Message ToMessage() => new() { Counts = [.. Counts.Select(count => new Count { ID = count.Key, Value = count.Value })], Level = Level };
    }

    private sealed class Envelope
    {
        [JsonName("name")] public string? Name { get; init; }
        [JsonName("value")] public Message? Value { get; init; }
    }

    private sealed class Message
    {
        [JsonName("progress")] public Count[]? Counts { get; init; }
        [JsonName("level")] public int Level { get; init; }
    }

    private sealed class Count
    {
        [JsonName("key")] public int ID { get; init; }
        [JsonName("value")] public int Value { get; init; }
    }
}
