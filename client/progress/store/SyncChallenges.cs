using Vesk.json;
using Vesk.json.events;

namespace offlineChallenges;

/// <summary>From the device, what it has gained since its last sync. From the server, the totals of all devices.</summary>
[ZyvJsonMessage]
public sealed class SyncChallenges(IReadOnlyDictionary<int, int> progress, int level)
{
    [JsonName("progress")] public SyncChallengeData?[]? progress = [.. progress.Select(entry => new SyncChallengeData(entry.Key, entry.Value))];
    [JsonName("level")] public int level = level;
}

/// <summary>The count of the challenge whose id is the key.</summary>
public sealed class SyncChallengeData(int key, int value)
{
    [JsonName("key")] public int key = key;
    [JsonName("value")] public int value = value;
}

/// <summary>A name of the protocol that this client never sends.</summary>
[ZyvJsonMessage]
public sealed class ResetChallenges
{
    [JsonName("progress")] public Dictionary<int, int>? progress;
    [JsonName("level")] public int level;
}

/// <summary>A name of the protocol that this client doesn't wait for: the status of the answer says it all.</summary>
public sealed class SyncChallengesSuccess : NetworkMessageEvent;
