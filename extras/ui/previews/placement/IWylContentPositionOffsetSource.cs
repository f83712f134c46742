using Stage;

namespace zyv.core.ui.wyl;

/// <summary>On or below a controller: shifts the content from the middle of its source.</summary>
public interface IWylContentPositionOffsetSource
{
    bool enabled { get; set; }

    /// <param name="contentScreenPosition">In pixels, as the offsets before this one have left it.</param>
    void OffsetContentScreenPosition(IWylContent content, IWylSource source, ref Vector2 contentScreenPosition);
}
