using marro.src.account;
using ravirorade.keyedLookup;
using Stage;
using tricks.vesk;
using Vesk;
using Vesk.data;
using Vesk.utils.ids;

namespace ravirorade.menus;

/// <summary>The set-ups of games that are played on this device, by their scenario names.</summary>
/// <remarks>It hands out its own entries. Whoever wants to change one works on a clone.</remarks>
public class OfflineMatches<T> : Asset where T : MatchInitData
{
    public KeyedMatchInitDataLookup<T> matches = new();

    public override string Name { get; set; } = "OfflineMatches";

    public bool ContainsEntry(string? key) => Find(key) is not null;

    /// <summary>Ready for play: with an id, with the accounts of whoever is at the device now, and in their language.</summary>
    public T GetMatch(string? key)
    {
        var setup = Find(key) ?? throw new KeyNotFoundException($"Could not find offline match parameters with key: {key}");
        if (setup.gameID is null || setup.gameID == new GameID(Guid.Empty))
            setup.gameID = new GameID(Guid.NewGuid());
        foreach (var (seat, player) in setup.players.Index())
        {
            player.accountID = player.isHuman ? AccountUtils.GetLocalAccountID() : AccountUtils.GetPlayerAccountID(seat);
            if (player.isHuman && setup.clientMatchOptions?.DefaultNameOf(seat) is { Length: > 0 } name)
                player.name = name;
        }
        setup.AddOption(JYGameOptions.MatchType, setup.gameType ?? "");
        setup.AddOption(JYGameOptions.Scenario, setup.scenarioName ?? "");
        return setup;
    }

    public List<T> GetMatchesOfType(string type) => [.. matches.Where(setup => setup.gameType == type).Select(setup => GetMatch(setup.scenarioName))];

    public List<T> GetAllMatches() => [.. matches.Select(setup => GetMatch(setup.scenarioName))];

    /// <summary>A clone of the save's set-up that goes on where the save has stopped.</summary>
    public virtual MatchInitData GetSavedGameMatchInitData(SaveMetaData meta, SaveData save)
    {
        var resumed = GetMatch(ScenarioOf(save.scenarioKey, save.gameID)).Resuming(meta, save);
        ConfigureSavedGameMatchInitDataPlayers(save.orderedPlayers, resumed);
        return resumed;
    }

    public virtual void ConfigureSavedGameMatchInitDataPlayers(List<PlayerInfoSaveData>? orderedPlayers, MatchInitData initData) =>
        initData.SeatAccountsOf(orderedPlayers);

    /// <summary>Early saves name no scenario. Their id tells it.</summary>
    internal string? ScenarioOf(string? savedKey, GameID? savedID) =>
        string.IsNullOrEmpty(savedKey) ? matches.FirstOrDefault(setup => setup.gameID == savedID)?.scenarioName : savedKey;

    private T? Find(string? key) => matches.Entries.FirstOrDefault(entry => entry.Key == key)?.Value;
}

public sealed class TricksOfflineMatches : OfflineMatches<TricksMatchInitData>;
