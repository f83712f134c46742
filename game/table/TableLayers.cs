namespace Tricks.Table;

/// <summary>The sorting orders under the table's camera, from the bottom up. Panels and the large card lie on an overlay, above all.</summary>
internal static class TableLayers
{
    public const int Lacquer = -2;

    /// <summary>A card that slides under the deck, or under the card that has beaten it.</summary>
    public const int UnderCards = -1;

    public const int Cards = 0;
    public const int OnCards = 1;
    public const int OwnHand = 2;
    public const int Flying = 3;

    /// <summary>Cards fly below it: it is read while they do.</summary>
    public const int Prompt = 4;

    /// <summary>The night of a lesson.</summary>
    public const int Veil = 5;

    /// <summary>What a lesson speaks of, or asks for.</summary>
    public const int Hinted = 6;

    public const int Dragged = 7;
}
