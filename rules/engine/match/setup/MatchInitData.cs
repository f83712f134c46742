using Vesk.data.matchinitdata;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>
/// What a match is started from: players, options and, for a resumed game, where to go on. A game derives its own.
/// </summary>
/// <remarks>Every copy gets a fresh seed. To repeat a game, set the seed on the very record that is configured.</remarks>
[Serializable]
public class MatchInitData
{
    [JsonName("gameID")] public GameID? gameID;

    /// <summary>Who is to move in a resumed game.</summary>
    [JsonName("currentTurnPlayer")] public AccountID? currentTurnPlayer;
    [JsonName("options")] public Dictionary<string, string>? options = [];

    /// <summary>In seat order.</summary>
    [JsonName("players")] public List<PlayerMatchInitData> players = [];

    /// <summary>The state to go on from; none for a new game.</summary>
    [JsonName("gameState")] public SerializedGameState? gameState;

    /// <summary>Unix time in milliseconds.</summary>
    [JsonName("createdAt")] public long createdAt;
    [JsonName("saveData")] public SaveData? saveData;
    [JsonName("scenarioName")] public string? scenarioName;
    [JsonName("gameType")] public string? gameType;
    [JsonName("ClientConfig")] public ClientMatchConfigData? clientMatchOptions;
    [JsonName("Difficulty")] public string? difficulty;
    [JsonName("Category")] public string? category;
    [JsonName("Description")] public string? description;

    /// <summary>0 seeds by the clock.</summary>
    public int randomSeed = Environment.TickCount;

    /// <summary>Goes with the analytics of games played offline.</summary>
    public string? deviceUniqueIdentifier;

    /// <summary>Whether the analytics hear of the game. Not if it is only laid out again to show how it has ended.</summary>
    public bool isReported = true;

    public MatchInitData() { }
    public MatchInitData(GameID gid) => gameID = gid;

    public MatchInitData(MatchInitData other)
    {
        gameID = other.gameID;
        currentTurnPlayer = other.currentTurnPlayer;
        gameState = other.gameState;
        createdAt = other.createdAt;
        saveData = other.saveData;
        gameType = other.gameType;
        difficulty = other.difficulty;
        category = other.category;
        description = other.description;
        if (other.options is not null)
            options = new Dictionary<string, string>(other.options);
        players.AddRange(other.players.Select(player => player.Clone()));
        scenarioName = other.scenarioName;
        if (other.clientMatchOptions is not null)
            clientMatchOptions = ClientMatchConfigData.Clone(other.clientMatchOptions);
        deviceUniqueIdentifier = other.deviceUniqueIdentifier;
        isReported = other.isReported;
    }

    public virtual MatchInitData Clone() => new(this);

    public void AddPlayer(PlayerMatchInitData p) => players.Add(p);
    public void AddOption(string key, string val) => (options ??= [])[key] = val;
    public string ValueForOption(string key, string defaultValue) => options?.GetValueOrDefault(key) ?? defaultValue;

    public virtual AccountID[] GetHumanAccountIDs() => getAccountIDs(true);
    public virtual AccountID[] GetAIAccountIDs() => getAccountIDs(false);

    protected virtual AccountID[] getAccountIDs(bool isHuman) =>
        [.. players.Where(player => player.isHuman == isHuman).Select(player => player.accountID)];

    /// <summary>The record as it goes to the match. A game's record may complete itself here.</summary>
    public virtual MatchInitData Finalize() => this;
}
