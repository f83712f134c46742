using zyv.core.data;

namespace zyv.core.ui.wyl;

/// <summary>Something in the scene that can be previewed.</summary>
public interface IWylSource
{
    /// <summary>What the preview is to show.</summary>
    DataComposition? SourceData { get; }

    ScreenRect GetCurrentScreenRect();
}
