using zyv.core.data;

namespace ravirorade.data;

/// <summary>A player's place in a ranking.</summary>
public sealed class LeaderboardScoreData(int rank, int points, bool isLocalPlayer) : DataComponent
{
    public int Rank => rank;

    public int Points => points;

    public bool IsLocalPlayer => isLocalPlayer;
}
