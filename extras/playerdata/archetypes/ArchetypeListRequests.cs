using Vesk.json;
using Vesk.json.events;

namespace ArchetypeCommands;

/// <summary>Asks for all archetypes, unless the client's copy is still right.</summary>
public class GetProtobufAllArchetypesList : NetworkMessageEvent
{
    /// <summary>Of the client's copy.</summary>
    [JsonName("checksum")] public string? Checksum;
}

/// <summary>Asks for one list of archetypes, unless the client's copy is still right.</summary>
public class GetProtobufArchetypesList : NetworkMessageEvent
{
    [JsonName("key")] public string? key;
    [JsonName("checksum")] public string? checksum;
}

/// <summary>Asks for several lists of archetypes at once.</summary>
public class GetProtobufArchetypesLists : NetworkMessageEvent
{
    /// <summary>By the list's key, the checksum of the client's copy.</summary>
    [JsonName("keyedChecksums")] public Dictionary<string, string> keyedChecksums = [];
}
