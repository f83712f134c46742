using Vesk.json;

namespace Services;

/// <summary>Adds up the progress that a player has made on all devices.</summary>
internal sealed class ChallengeService
{
    /// <summary>To win one, ten and fifty games online. No game reports these: only we know who has won.</summary>
    private static readonly int[] onlineWins = [1010, 1011, 1012];

    private readonly Dictionary<(Account Player, string Client), Progress> progress = [];

    public void Open(Door door)
    {
        door.Get("/challenge/v1/progress", request => JSON.ToJSON(new Envelope { Name = "SyncChallenges", Value = Of(request).ToMessage() }));
        door.Post("/challenge/v1/progress", Sync);
    }

    public void AddOnlineWin(Account player)
    {
        foreach (var challenge in onlineWins)
            Of(player, StandIn.Game).Add(challenge, 1);
    }

    private string Sync(Request request)
    {
        var total = Of(request);
        var gain = request.Body<Envelope>().Value ?? throw new Refusal(400, "There is no progress in the body.");
        foreach (var count in gain.Counts ?? [])
            total.Add(count.ID, count.Value);
        total.Level = gain.Level;
        return "";
    }

    private Progress Of(Request request) => Of(request.Player, request.Query("client"));

    private Progress Of(Account player, string client) =>
        progress.TryGetValue((player, client), out var found) ? found : progress[(player, client)] = new Progress();

    private sealed class Progress
    {
        public Dictionary<int, int> Counts { get; } = [];

        public int Level { get; set; }

        public void Add(int challenge, int gain) => Counts[challenge] = Counts.GetValueOrDefault(challenge) + gain;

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
