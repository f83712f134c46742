using Vesk;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.match;

/// <summary>The list of saved games, with the little that menus show of each, so that they need not read the games.</summary>
public sealed class GameMetaData
{
    private const int Seats = 4;

    /// <summary>Who plays while nobody is logged in: first the person at the device, then the other seats.</summary>
    [JsonName("offlineIDs")] public Guid[]? OfflineAccounts;

    [JsonName("gamesMeta")] public Dictionary<GameID, SaveMetaData> MatchData = [];

    /// <summary>No two seats of a game may have the same account.</summary>
    internal bool IsWhole => OfflineAccounts is { Length: > 0 } && OfflineAccounts.Distinct().Count() == OfflineAccounts.Length
        && MatchData?.All(entry => entry.Value?.gameID == entry.Key) == true;

    internal static GameMetaData Fresh() => new() { OfflineAccounts = [.. Enumerable.Range(0, Seats).Select(_ => Guid.NewGuid())] };

    /// <summary>A list that another thread may write while this one changes.</summary>
    internal GameMetaData CopyWith(SaveMetaData entry) =>
        new() { OfflineAccounts = OfflineAccounts, MatchData = new(MatchData) { [entry.gameID!] = entry } };

    internal GameMetaData Only(Func<SaveMetaData, bool> fits) =>
        new() { OfflineAccounts = OfflineAccounts, MatchData = new(MatchData.Where(entry => fits(entry.Value))) };
}
