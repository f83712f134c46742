using Stage;

namespace ravirorade.wyl;

/// <summary>Tells on which side of a pointer there is room for a preview.</summary>
internal static class RoomOnScreen
{
    /// <summary>Beside the pointer, away from a border that is near; between the borders, to the wider side.</summary>
    /// <param name="margin">How far a border reaches in, as a fraction of the screen's width and height.</param>
    /// <returns>1 for right and up, -1 for left and down. Near the upper or the lower border alone, x is 0.</returns>
    public static Vector2 DirectionFrom(Vector2 pointer, float margin)
    {
        var (x, y) = pointer / Host.Current.ScreenSize;
        var (across, up) = (AwayFromBorder(x, margin), AwayFromBorder(y, margin));
        if (across == 0 && up == 0)
            across = x <= 0.5f ? 1 : -1;
        return new Vector2(across, up);
    }

    private static float AwayFromBorder(float place, float margin) => place < margin ? 1 : place > 1 - margin ? -1 : 0;
}
