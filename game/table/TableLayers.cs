namespace Tricks.Table;

/// <summary>The sorting orders under the table's camera, from the bottom up. Panels and the large card lie on an overlay, above all.</summary>
internal static class TableLayers
{
    public const int Lacquer = -1;
    public const int Cards = 0;
    public const int OnCards = 1;

    /// <summary>The night behind a large card.</summary>
    public const int Veil = 2;

    public const int OwnHand = 3;
}
