using Stage;

namespace marro;

/// <summary>Asks the <see cref="PoolManager"/> to keep instances of one template, instead of making and destroying them.</summary>
public sealed class PoolDefinition
{
    [Authored]
    public PoolableItem? Prefab;

    /// <summary>How many are made in advance.</summary>
    [Authored]
    public int PrePoolCount;

    /// <summary>The most free ones that are kept; negative for all.</summary>
    [Authored]
    public int MaxPoolCount = -1;

    public PoolDefinition Clone(PoolableItem template) => new() { Prefab = template, PrePoolCount = PrePoolCount, MaxPoolCount = MaxPoolCount };

    public override string? ToString() => Prefab.IsLive() ? Prefab.Name : base.ToString();
}
