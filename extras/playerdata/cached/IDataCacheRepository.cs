using zyv.core.cacheableMessages.messages;

namespace zyv.core.cacheableMessages;

/// <summary>Where <see cref="CachedDataProvider"/> keeps the groups of each table. It is a service of the scene.</summary>
/// <remarks>Errors carry the codes of <see cref="CacheableDataException"/>.</remarks>
public interface IDataCacheRepository
{
    bool Enabled { get; set; }

    /// <summary>Adds and replaces groups, and removes those that are marked as deleted.</summary>
    void Write(ChecksumDiff checksumDiff, out ErrorInfo error);

    /// <summary>By group.</summary>
    Dictionary<string, string> GetChecksums(string dataType, out ErrorInfo error);

    /// <summary>All groups of a table.</summary>
    ChecksumDiff GetCachedDiff(string dataType, out ErrorInfo error);

    /// <summary>Whether it worked.</summary>
    bool Clear(out ErrorInfo error);

    /// <inheritdoc cref="Clear(out ErrorInfo)"/>
    bool Clear(string dataType, out ErrorInfo error);
}
