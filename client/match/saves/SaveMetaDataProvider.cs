using Stage;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.preferences;
using static zyv.core.match.SaveFolder;

namespace zyv.core.match;

/// <summary>
/// Keeps the games that are played on this device, so that they outlive the program: a file for each, and one list of
/// them all. Call <see cref="Init"/> before anything else, and everything on the main thread.
/// </summary>
public sealed partial class SaveMetaDataProvider : Component
{
    private SaveFolder folder = null!;
    private GameMetaData? gameData;

    /// <summary>The stored list couldn't be read. It may be sound, so this run leaves it alone.</summary>
    private bool isListOutOfReach;

    /// <summary>The disk has refused the list as it stands.</summary>
    private bool isListBehind;

    public GameMetaData GameData => gameData ?? throw new InvalidOperationException($"The saved games are unknown before {nameof(Init)}.");

    public void Init()
    {
        folder = new SaveFolder();
        var found = folder.Read<GameMetaData>(folder.ListFile, list => list.IsWhole, out var stored);
        isListOutOfReach = found == Found.DiskError;
        // On a full disk, games that ended have lost their files but not their entries.
        gameData = stored?.Only(HasFile) ?? GameMetaData.Fresh();
        ListStrayGames();
        if (stored is null)
            WriteList(gameData);
    }

    public bool HasUnsavedGames => refused.Values.Any(WouldBeMissed);

    /// <summary>
    /// The disk has refused the newest state of that game, which now goes on from memory and would be lost with the program. Every few
    /// seconds the disk is asked again.
    /// </summary>
    public bool IsUnsaved(GameID id) => refused.TryGetValue(id, out var request) && WouldBeMissed(request);

    /// <summary>Seat 0 is the person at the device while nobody is logged in. The empty GUID where there is no such seat.</summary>
    public Guid GetOfflineGuid(int index) => gameData?.OfflineAccounts?.ElementAtOrDefault(index) ?? Guid.Empty;

    public List<SaveMetaData> GetGames() => [.. GameData.MatchData.Values];

    public SaveMetaData? GetSaveForGame(GameID pGame) => GameData.MatchData.GetValueOrDefault(pGame);

    public SaveMetaData? GetMetaDataForScenarioKey(string? scenarioKey) => First(entry => entry.scenarioKey == scenarioKey);

    public SaveMetaData? GetMetaDataForScenarioKeyAndMatchType(string? scenarioKey, string? matchType) =>
        First(entry => entry.scenarioKey == scenarioKey && entry.matchType == matchType);

    public SaveMetaData? GetFirstMatchOfType(MatchType matchType) => First(entry => entry.matchType == matchType.ToString());

    public bool HasGameContainingScenarioKey(string? scenarioKey) => GetMetaDataForScenarioKey(scenarioKey) is not null;

    public bool HasGameContainingScenarioKey(string? scenarioKey, out string? filename)
    {
        filename = GetMetaDataForScenarioKey(scenarioKey)?.GetSaveFileName();
        return filename is not null;
    }

    public SaveData? GetFirstGame() => First(_ => true) is { } entry ? LoadDataFromMeta(entry) : null;

    public SaveData? GetGameContainingScenarioKey(string? scenKey) =>
        GetMetaDataForScenarioKey(scenKey) is { } entry ? LoadDataFromMeta(entry) : null;

    /// <summary>
    /// None when the game can't be read. If its file is gone or damaged, it leaves the list; after an error of the disk
    /// it stays there. A state that is still on its way to the disk goes before the file.
    /// </summary>
    public SaveData? LoadDataFromMeta(SaveMetaData svd, bool legacyFileName = false)
    {
        if (NotYetStored(svd.gameID!) is { } newest)
            return newest.DeepCopy();

        var file = folder.FileOf(svd.GetSaveFileName());
        var legacyFile = folder.LegacyFileOf(svd.GetLegacySaveFileName());
        if ((legacyFileName || Prefs.SupportLegacySaveFiles.Get()) && !File.Exists(file) && File.Exists(legacyFile))
            folder.Rename(legacyFile, file);

        if (ReadGame(file, svd.gameID!, out var game) == Found.Nothing)
            RemoveMetaData(svd.gameID!);
        return game;
    }

    // These four change the list in memory. It is stored with the next save or deletion.
    public void SetData(GameMetaData pData) => gameData = pData;
    public void UpdateData(SaveMetaData pData) => GameData.MatchData[pData.gameID!] = pData;
    public void RemoveMetaData(GameID pID) => GameData.MatchData.Remove(pID);
    public void Clear() => GameData.MatchData.Clear();

    /// <summary>A tutorial always starts anew.</summary>
    private static bool WouldBeMissed(SaveRequest request) => request.Game.matchType != nameof(MatchType.Tutorial);

    private SaveMetaData? First(Func<SaveMetaData, bool> fits) => GameData.MatchData.Values.FirstOrDefault(fits);

    /// <summary>
    /// Finds the games that a damaged list forgot, or that a kill kept out of it. Unlisted, they would be overwritten by
    /// the next game of their kind. Of one that the disk withholds, only the id is known until it can be read.
    /// </summary>
    private void ListStrayGames()
    {
        foreach (var file in folder.AllFiles())
        {
            if (!Guid.TryParse(Path.GetFileNameWithoutExtension(file), out var guid) || Path.GetExtension(file) != ".json")
                continue;

            var id = new GameID(guid);
            if (GetSaveForGame(id)?.matchType is null && ReadGame(file, id, out var game) != Found.Nothing)
                UpdateData(EntryOf(game ?? new SaveData { gameID = id }, []));
        }
    }

    private Found ReadGame(string file, GameID id, out SaveData? game) =>
        folder.Read(file, read => read.gameID == id && read.currentState is not null && read.orderedPlayers?.Contains(null!) != true, out game);

    private bool HasFile(SaveMetaData entry) =>
        File.Exists(folder.FileOf(entry.GetSaveFileName())) || File.Exists(folder.LegacyFileOf(entry.GetLegacySaveFileName()));

    /// <summary>Leaves out the games that are only in memory.</summary>
    private void WriteList(GameMetaData list) => isListBehind = !isListOutOfReach && !folder.Write(folder.ListFile, list.Only(HasFile));

    private static SaveMetaData EntryOf(SaveData game, Dictionary<string, string>? options) => new()
    {
        gameID = game.gameID,
        options = options is null ? null : new(options),
        lastPlayed = game.lastPlayed,
        scenarioKey = game.scenarioKey,
        matchType = game.matchType,
        gameName = "OfflineSaveGame" + (game.orderedPlayers is [_] ? "SoloMode" : ""),
        names = [.. (game.orderedPlayers ?? []).Select(player =>
            new AccountIDUsernameMetadata { accountID = player.AccountID, username = player.ScreenName, metadata = [] })],
    };
}
