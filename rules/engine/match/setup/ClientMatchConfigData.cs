using Vesk.json;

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
