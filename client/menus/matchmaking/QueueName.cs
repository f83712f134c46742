namespace marro.matchMaking.enums;

/// <summary>A queue for players who take any opponent. Servers know it by its name, not by its number.</summary>
public enum QueueName
{
    MarroSinglePlayer = 0,
    MarroOneVsOne = 1,
    MarroCasualOneVsOne = 2,
    PBMTwoPlayer = 3,
    PBMThreePlayer = 4,
    PBMFourPlayer = 5,
    PBMTwoPlayerExpansion = 6,
    PBMThreePlayerExpansion = 7,
    PBMFourPlayerExpansion = 8,
}

public static class QueueNameUtil
{
    public static bool IsPvP(QueueName queue) => queue == QueueName.MarroOneVsOne;

    public static bool IsPvP(QueueName? queue) => queue is { } known && IsPvP(known);
}
