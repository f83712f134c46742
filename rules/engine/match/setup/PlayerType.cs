/*
 * Holds one player's account, client platform and version, score and AI difficulty, copied from
 * the constructor into mutable public fields, each with an explicit JSON name that equals the
 * field's own name.
 */
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.data;

/// <summary>A player as the analytics of a game describe it.</summary>
[Serializable]
public class PlayerType(
    AccountID acctID, bool isAI, string clientPlatform, string clientVersion, int score, int aiDifficulty)
{
    [JsonName("acctID")] public AccountID acctID = acctID;
    [JsonName("isAI")] public bool isAI = isAI;
    [JsonName("clientPlatform")] public string clientPlatform = clientPlatform;
    [JsonName("clientVersion")] public string clientVersion = clientVersion;
    [JsonName("score")] public int score = score;
    [JsonName("aiDifficulty")] public int aiDifficulty = aiDifficulty;
}
