using Vesk.utils;
using zyv.core.data;

namespace ravirorade.data;

/// <summary>The rankings as rows: one list of everybody, one of friends.</summary>
public sealed class LeaderboardsData : DataComponent, IVersionedModel
{
    public VersionedList<DataComposition> AllRanks { get; } = [];

    public VersionedList<DataComposition> FriendRanks { get; } = [];

    public ulong Version => AllRanks.Version + FriendRanks.Version;
}
