using Vesk.json;

namespace products.rewards;

/// <summary>One reward, as an achievement or a draft grants it.</summary>
[TypeHinting("name")]
public abstract class RewardDefinition
{
    [JsonName("rewardType")] public string? RewardType;
    [JsonName("rewardAmount")] public int RewardAmount;

    /// <summary>Chooses how the reward is presented.</summary>
    [JsonName("flavor")] public string? Flavor;

    public override string ToString() => FormattableString.Invariant(
        $"[RewardDefinition] Type {GetType().Name}, RewardType {RewardType}, Amount {RewardAmount}, Flavor {Flavor}");
}

/// <summary>Grants nothing.</summary>
public sealed class NoReward : RewardDefinition;
