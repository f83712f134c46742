using System.Globalization;
using marro.src.account;
using Vesk;
using Vesk.utils.ids;
using zyv.core.data;

namespace ravirorade.data;

/// <summary>The player's online games, under way or just ended. A game keeps its composition for as long as the service lists it.</summary>
public sealed class ReconnectableGamesData : VersionedDataComponent
{
    private readonly List<DataComposition> games = [];

    /// <summary>Also those that were taken out by hand, so that a list which is older than that doesn't bring them back.</summary>
    private readonly Dictionary<GameID, DataComposition> gamesDict = [];

    public ReconnectableGamesData(IEnumerable<SaveMetaData> entries) => UpdateWith(entries);

    /// <summary>In the order in which they were first seen.</summary>
    public IReadOnlyList<DataComposition> Games => games;

    public void UpdateWith(IEnumerable<SaveMetaData> entries)
    {
        var gone = games.ToHashSet();
        foreach (var entry in entries)
        {
            if (gamesDict.TryGetValue(entry.gameID!, out var known))
            {
                known.GetOne<ReconnectableGameData>().UpdateWith(entry);
                known.GetOne<CurrentTurnPlayerData>().UpdateWith(IsOurTurn(entry), IsOurTurn(entry));
                gone.Remove(known);
                continue;
            }
            games.Add(gamesDict[entry.gameID!] = Describe(entry));
        }

        foreach (var game in gone)
        {
            games.Remove(game);
            gamesDict.Remove(game.GetOne<IDComponent<GameID>>());
        }
        markDirty();
    }

    /// <summary>For a game that the player has done with.</summary>
    public void Remove(DataComposition game)
    {
        games.Remove(game);
        markDirty();
    }

    public override string ToString() =>
        $"{nameof(ReconnectableGameData)}\n{string.Join("\n  ", games.Select(game => game.GetOne<ReconnectableGameData>()))}";

    private static DataComposition Describe(SaveMetaData entry)
    {
        var config = new ZOVMatchConfigData();
        if (ulong.TryParse(entry.options?.GetValueOrDefault(ZOVGameOptions.Timers), CultureInfo.InvariantCulture, out var seconds) && seconds <= TimeSpan.MaxValue.TotalSeconds)
            config.TurnTimer = TimeSpan.FromSeconds(seconds);
        return new DataComposition(
            new IDComponent<GameID>(entry.gameID!),
            new BasicName(entry.gameName),
            new ReconnectableGameData(entry),
            new GameOptionsData(entry.matchType, entry.options),
            config,
            new CurrentTurnPlayerData(IsOurTurn(entry), IsOurTurn(entry)));
    }

    private static bool IsOurTurn(SaveMetaData entry) => entry.myTurn(AccountUtils.GetLocalAccountID());
}
