namespace marro;

/// <summary>Who decides where a card is, when several ask at once: the highest layer.</summary>
public static class MoveLayers
{
    /// <summary>The card's own, for when nobody asks.</summary>
    public const int None = -1;

    /// <summary>Its slot in a pile.</summary>
    public const int Default = 0;

    /// <summary>A pile shifts it, to make room or to close a gap.</summary>
    public const int SecondaryMove = 1;

    public const int GamepadMovement = 2;

    /// <summary>It flies.</summary>
    public const int Moving = 3;

    public const int ClickAndDrag = 4;

    /// <summary>It is lifted into the magnified preview.</summary>
    public const int Wyl = 5;

    /// <summary>A preview of a path hides it.</summary>
    public const int Hidden = 6;
}
