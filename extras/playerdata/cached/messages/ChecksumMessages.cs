using Vesk.json;
using Vesk.json.events;

namespace zyv.core.cacheableMessages.messages;

/// <summary>The client holds the table as it is now.</summary>
public class ChecksumMatch : NetworkMessageEvent
{
    [JsonName("dataType")] public string DataType = "";
}

/// <summary>The groups of a table that the client lacks, or holds in another state. It may come in several parts.</summary>
public class ChecksumDiff : NetworkMessageEvent
{
    [JsonName("dataType")] public string DataType = "";
    [JsonName("ckSumDiff")] public List<ChecksumDiffInfo> Groups = [];

    /// <summary>The numbers of this part and of the last one, from 0. Read them with <see cref="ChecksumDiffUtil"/>.</summary>
    [JsonName("xOfY")] public int[]? XOfY;
}

/// <summary>One group of a table.</summary>
public class ChecksumDiffInfo
{
    /// <summary>In place of a checksum, it says that the group is gone.</summary>
    public const string Deleted = "Deleted";

    [JsonName("groupKey")] public string GroupKey = "";
    [JsonName("ckSum")] public string Checksum = "";
    [JsonName("newData")] public NetworkMessageEvent? NewData;

    public bool IsDeleted => Checksum == Deleted;
}

/// <summary>The server can't deliver a table.</summary>
public class GetChecksummedDataError : NetworkMessageEvent
{
    [JsonName("dataType")] public string DataType = "";
    [JsonName("reason")] public string? Reason;
}
