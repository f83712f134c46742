namespace tricks.vesk;

/// <summary>The effects that the client shows at a card or a pile.</summary>
public static class TricksFXNames
{
    public const string PlayDecree = "PlayDecree";
    public const string TakeTrick = "TakeTrick";
    public const string TransformCard = "TransformCard";
    public const string TransformedBells = "TransformedBells";
    public const string TransformedMoons = "TransformedMoons";
    public const string TransformedKeys = "TransformedKeys";
}
