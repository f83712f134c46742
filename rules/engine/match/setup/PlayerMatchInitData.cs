/*
 * Describes one seat, built from a name, a computer player's data, another seat or a saved player.
 * Field initializers run before each constructor body, so whatever a constructor leaves alone
 * keeps its default: a person, with empty metadata and a new AccountID.
 */
using Utils;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>One seat of a match: a person, unless it says otherwise.</summary>
[Serializable]
public class PlayerMatchInitData
{
    [JsonName("name")] public string? name;
    [JsonName("isHuman")] public bool isHuman = true;
    [JsonName("aiLevel")] public int aiLevel;
    [JsonName("metadata")] public Dictionary<string, string>? metadata = [];
    [JsonName("accountID")] public AccountID accountID = new();

    public PlayerMatchInitData() { }
    public PlayerMatchInitData(string n) => name = n;

    public PlayerMatchInitData(string n, AccountID aid)
    {
        name = n;
        accountID = aid;
    }

    /// <summary>A computer player.</summary>
    public PlayerMatchInitData(int ail, AccountID? aiAccountId, string? aiName)
    {
        isHuman = false;
        aiLevel = ail;
        accountID = aiAccountId ?? accountID;
        name = aiName;
    }

    public PlayerMatchInitData(PlayerMatchInitData other)
    {
        name = other.name;
        isHuman = other.isHuman;
        aiLevel = other.aiLevel;
        accountID = other.accountID;
        // The copy gets its own map, so later AddMetadata calls on one seat don't show in the
        // other. A null map becomes an empty one.
        if (other.metadata is not null)
            metadata = new Dictionary<string, string>(other.metadata);
    }

    public PlayerMatchInitData(PlayerInfoSaveData saveData)
    {
        name = saveData.ScreenName;
        isHuman = saveData.IsHuman;
        aiLevel = saveData.AILevel;
        accountID = saveData.AccountID ?? accountID;
    }

    /// <summary>
    /// The copy constructor of MatchInitData calls this for each seat; a derived class must
    /// override it, or its copies lose their type and extra fields.
    /// </summary>
    public virtual PlayerMatchInitData Clone() => new(this);

    public void AddMetadata(string key, string value) => (metadata ??= [])[key] = value;

    public override string ToString() =>
        $"PlayerMatchInitData({accountID}, {name}, {isHuman}, {aiLevel}, {StringUtil.JoinString(metadata, ", ")})";
}
