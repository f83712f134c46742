namespace zyv.core.input.compositeModule;

/// <summary>Tells a tool which kind of strategy a text names. Nothing reads it while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StrategySearchStringAttribute(Type strategyType) : Attribute
{
    public Type StrategyType { get; } = strategyType.IsAssignableTo(typeof(ISearchableStrategy))
        ? strategyType
        : throw new InvalidOperationException(
            $"StrategySearchStringAttribute cannot be used with type {strategyType} because it is not a searchable strategy type.");
}
