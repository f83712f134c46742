using Vesk.json;
using Vesk.json.events;

namespace zyv.core.cacheableMessages.messages;

/// <summary>Asks for a table of which the client may hold some groups already. The server sends what is new.</summary>
public abstract class CacheableDataRequest : NetworkMessageEvent
{
    /// <summary>The checksum of each group that is held. None where nothing is ever kept, and the whole table must come at once.</summary>
    [JsonName("optionalChecksums")] public Dictionary<string, string>? Checksums;

    protected CacheableDataRequest() => Checksums = Finder.TryFind<CachedDataProvider>()?.GetChecksums(DataType);

    /// <summary>The server's name for the table. It is read before the constructor of a derived class has run.</summary>
    public abstract string DataType { get; }
}
