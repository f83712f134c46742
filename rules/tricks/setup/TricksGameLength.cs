namespace tricks.vesk.enums;

public enum TricksGameLength
{
    Short = 0,
    Normal = 1,
    Long = 2,
}

public static class TricksGameLengthUtils
{
    public static int PointsForGameLength(this TricksGameLength len) => len switch
    {
        TricksGameLength.Short => 16,
        TricksGameLength.Normal => 21,
        TricksGameLength.Long => 35,
        _ => throw new ArgumentOutOfRangeException(nameof(len), len, "There is no such length."),
    };
}
