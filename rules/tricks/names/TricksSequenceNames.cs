namespace tricks.vesk;

/// <summary>What the client animates as one movement.</summary>
public static class TricksSequenceNames
{
    public const string TransformCard = "TransformCard";
    public const string AssignTricksWinner = "AssignTricksWinner";
    public const string SortHand = "SortHand";
}
