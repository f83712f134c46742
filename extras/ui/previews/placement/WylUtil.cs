using Stage;

namespace zyv.core.ui.wyl;

/// <summary>Where a preview goes: the offsets have their say in turn, and the bounds have the last word.</summary>
public static class WylUtil
{
    /// <param name="outerBounds">A content that is too large for them is centred on them.</param>
    public static Vector2 GetAdjustedWylContentPosition(
        IWylContent content, Vector2 contentScreenPosition, IWylSource source, ScreenRect? outerBounds, IReadOnlyList<IWylContentPositionOffsetSource>? offsetSources)
    {
        var position = contentScreenPosition;
        for (var i = 0; i < offsetSources?.Count; i++)
        {
            if (offsetSources[i].enabled)
                offsetSources[i].OffsetContentScreenPosition(content, source, ref position);
        }

        if (outerBounds is { } bounds)
            position -= ZELUUtil.GetScreenRectOutOfBoundsDimensions(content.GetScreenAreaOccupiedAtRootPosition(position), bounds, overExtendFailsSilently: true);
        return position;
    }

    /// <inheritdoc cref="GetAdjustedWylContentPosition"/>
    public static void SetAndAdjustContentPosition(
        IWylContent content, Vector2 contentScreenPosition, IWylSource source, ScreenRect? outerBounds, IReadOnlyList<IWylContentPositionOffsetSource>? offsetSources) =>
        content.SetRootScreenPosition(GetAdjustedWylContentPosition(content, contentScreenPosition, source, outerBounds, offsetSources));
}
