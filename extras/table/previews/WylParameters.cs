using Stage;

namespace ravirorade.wyl;

/// <summary>On a view: it can be shown large.</summary>
public sealed class WylParameters : Component
{
    [Authored]
    public WylText WylPrefab { get; set; } = null!;
}
