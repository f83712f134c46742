/*
 * Keeps one running total per product and player in memory, fed by posted reports or directly
 * through Add. Nothing is ranked in advance: each query sums, sorts and numbers the totals anew in
 * Ranking, then picks the rows to send. A null product means the sum over all products.
 */
using Vesk.json;

namespace Services;

/// <summary>Adds up what the games of the players report, and ranks them by it.</summary>
internal sealed class ScoreboardService
{
    /// <summary>Reported at every login, but worth something only once.</summary>
    private const string Install = "install";

    private const string AllProducts = "all";

    private readonly Dictionary<(string Product, Account Player), int> scores = [];
    private readonly HashSet<(string Product, Account Player)> installed = [];

    public void Open(Door door)
    {
        door.Post("/scoreboard/v1/scores", Report);
        door.Get("/scoreboard/v1/scores", request => Rank(request, null));
        door.Get("/scoreboard/v1/{client}/scores", request => Rank(request, request.Route("client")));
    }

    public void Add(string product, Account player, int delta) => scores[(product, player)] = scores.GetValueOrDefault((product, player)) + delta;

    /// <summary>Players with the same score share a rank.</summary>
    /// <param name="among">With these alone. None for everybody.</param>
    public List<Row> Ranking(string? product, string[]? among = null)
    {
        // Without a list of players, the lifted comparison with false lets everybody through.
        // Equal scores are ordered by name, so that the rows come out in a predictable order.
        var totals = scores.Where(score => (product is null || score.Key.Product == product) && among?.Contains(score.Key.Player.ID) != false)
            .GroupBy(score => score.Key.Player, (player, each) => (Player: player, Score: each.Sum(score => score.Value)))
            .OrderByDescending(total => total.Score).ThenBy(total => total.Player.FullName, StringComparer.Ordinal).ToList();
        // The rank counts only strictly higher scores: 50, 30, 30, 10 get 1, 2, 2, 4.
        return [.. totals.Select(total => new Row(total.Player, total.Score, 1 + totals.Count(other => other.Score > total.Score)))];
    }

    private string Report(Request request)
    {
        var (player, product) = (request.Player, request.Query("product"));
        var delta = request.Number("delta");
        // Add returns false for a pair already in the set, so a repeated install changes nothing;
        // other events skip the set and count each time.
        if (request.Query("event") != Install || installed.Add((product, player)))
            Add(product, player, delta);
        return "";
    }

    private string Rank(Request request, string? product)
    {
        var rows = Ranking(product);
        var (top, count) = (request.Number("top"), request.Number("n"));
        // A relative query wins over friends. Friends are ranked among themselves, so their ranks
        // can differ from those in the top rows, and Union merges only rows equal in player, score
        // and rank.
        var wanted = (request.OptionalQuery("relative"), request.OptionalQuery("friends")) switch
        {
            ({ } player, _) => Around(rows, player, count),
            (_, { } friends) => Ranking(product, friends.Split(',')).Take(count),
            _ => rows.Take(count),
        };
        return JSON.ToJSON(new Dictionary<string, object>
        {
            ["game"] = product ?? AllProducts,
            ["scores"] = rows.Take(top).Union(wanted).Select(row => new Dictionary<string, object>
            {
                ["screenname"] = row.Player.FullName, ["score"] = row.Score, ["rank"] = row.Rank,
            }).ToArray(),
        });
    }

    /// <summary>That player in the middle, as far as there are enough on both sides.</summary>
    private static IEnumerable<Row> Around(List<Row> rows, string player, int count)
    {
        var place = rows.FindIndex(row => row.Player.ID == player);
        // With 10 rows and a count of 5, place 9 would start at 7 but is held to 5, giving the
        // last five. The inner Max keeps Clamp's upper bound from falling below 0, which would
        // throw.
        return place < 0 ? [] : rows.Skip(Math.Clamp(place - (count / 2), 0, Math.Max(0, rows.Count - count))).Take(count);
    }

    public sealed record Row(Account Player, int Score, int Rank);
}
