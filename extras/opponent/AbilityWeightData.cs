using Vesk.json;

namespace Vesk.data;

/// <summary>How much a computer player likes an ability, as it stands in a game's data.</summary>
public class AbilityWeightData
{
    [JsonName("ability")] public string? ability;
    [JsonName("weight")] public int weight;

    public override string ToString() => $"[AbilityWeightData ability={ability}, weight={weight}]";
}
