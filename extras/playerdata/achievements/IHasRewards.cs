namespace products.rewards;

/// <summary>Brings the player something.</summary>
public interface IHasRewards
{
    RewardDefinition[]? Rewards { get; }
}
