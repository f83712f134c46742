namespace tricks.vesk.enums;

/// <summary>How a player wins. Three or five treasures are enough, whatever the names say.</summary>
public enum TricksWinCondition
{
    Standard = 0,
    AlsoRequire5Treasures = 1,
    AlsoRequire7Treasures = 2,
    AlsoOpponentEarned0Points = 3,
    AlsoNeedOneHumbleRound = 4,
}
