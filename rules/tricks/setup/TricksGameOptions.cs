namespace tricks.vesk;

/// <summary>Names of options in <see cref="Vesk.MatchInitData.options"/>.</summary>
public static class TricksGameOptions
{
    /// <summary>Seconds that a person gets for one choice.</summary>
    public const string Timers = "Timers";

    /// <summary>For the lists of online games. The rules go by <see cref="TricksMatchInitData.victoryScore"/>.</summary>
    public const string VictoryScore = "victoryScore";
}
