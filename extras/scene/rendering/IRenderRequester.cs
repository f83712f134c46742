using zyv.core.data;

namespace zyv.core;

/// <summary>Wants compositions drawn. What it writes, a higher layer may overwrite.</summary>
public interface IRenderRequester
{
    /// <summary>Must stay the same while it is registered.</summary>
    int Layer { get; }

    void UpdateCards(Dictionary<DataComposition, VisibilityConfiguration> map);
}
