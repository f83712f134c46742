using Vesk.json;
using Vesk.utils.localization;

namespace Vesk.data.matchinitdata;

/// <summary>How the client offers a kind of match: how many may play, and what must be completed before.</summary>
[Serializable]
public class ClientMatchConfigData
{
    [JsonName("minPlayers")] public int MinPlayers;
    [JsonName("maxPlayers")] public int MaxPlayers;
    [JsonName("minHumanPlayers")] public int MinHumanPlayers;
    [JsonName("maxHumanPlayers")] public int MaxHumanPlayers;
    [JsonName("defaultPlayerNames")] public List<string> DefaultPlayerNames = [];
    [JsonName("prereqScenarios")] public List<string> PrerequisiteScenarios = [];
    [JsonName("ScenarioImage")] public string? ScenarioImage;

    /// <summary>What a person on this seat is called until they choose a name, in the language of the moment. Empty if nothing is given.</summary>
    public string DefaultNameOf(int seat) => L.LT(DefaultPlayerNames.ElementAtOrDefault(seat)) ?? "";

    public static ClientMatchConfigData Clone(ClientMatchConfigData other) => new()
    {
        MinPlayers = other.MinPlayers,
        MaxPlayers = other.MaxPlayers,
        MinHumanPlayers = other.MinHumanPlayers,
        MaxHumanPlayers = other.MaxHumanPlayers,
        DefaultPlayerNames = [.. other.DefaultPlayerNames],
        PrerequisiteScenarios = [.. other.PrerequisiteScenarios],
        ScenarioImage = other.ScenarioImage,
    };
}
