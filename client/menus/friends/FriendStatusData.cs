using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.data;

/// <summary>What the player of a row is to us: somebody who has been asked or asks, or a friend with or without this game.</summary>
public sealed class FriendStatusData(FriendStatuses status) : DataComponent
{
    public FriendStatuses Status => status;

    public override string ToString() => $"{nameof(FriendStatusData)}: Status = {status}";
}
