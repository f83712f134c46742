using Stage;
using zyv.core.data;

namespace zyv.core;

/// <summary>Beside the <see cref="RendererManager"/>: draws what was asked for.</summary>
public interface IRenderProvider
{
    /// <summary>The room that the composition would take if it were drawn like that.</summary>
    Bounds GetBoundsForData(DataComposition data, VisibilityConfiguration config);

    /// <summary>Once in every frame.</summary>
    void ApplyDataToRenderers(Dictionary<DataComposition, VisibilityConfiguration> map);
}
