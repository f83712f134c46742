using Stage;
using Vesk.json;
using zyv.core.cacheableMessages.messages;
using zyv.core.sqlite;

namespace zyv.core.cacheableMessages;

/// <summary>
/// Keeps the groups of each table in a file in the player's folder, which is opened when it is first asked. All in it can be
/// had again: after any failure it is deleted, and the server's next answer fills a new one.
/// </summary>
public sealed class DataCacheRepository : Component, IDataCacheRepository, IOnDestroyed
{
    private readonly DataCacheDB database = new();

    public bool Enabled { get; set; } = true;

    public void OnDestroyed() => database.Dispose();

    public void Write(ChecksumDiff checksumDiff, out ErrorInfo error) =>
        Try(checksumDiff.DataType, CacheableDataException.STORAGE_WRITE_ERROR, db => db.Write(checksumDiff), out error);

    public Dictionary<string, string> GetChecksums(string dataType, out ErrorInfo error)
    {
        Dictionary<string, string> checksums = [];
        Try(dataType, CacheableDataException.STORAGE_UNAVAILABLE_ERROR, db => db.ReadChecksums(dataType, checksums), out error);
        return checksums;
    }

    public ChecksumDiff GetCachedDiff(string dataType, out ErrorInfo error)
    {
        List<string> groups = [];
        Try(dataType, CacheableDataException.STORAGE_UNAVAILABLE_ERROR, db => db.ReadGroups(dataType, groups), out error);
        var diff = new ChecksumDiff { DataType = dataType };
        foreach (var text in groups)
        {
            if (JSON.Deserialize<ChecksumDiffInfo>(text) is not { } group)
            {
                // Its checksum would go on telling the server that all is well.
                Clear(dataType, out _);
                error = new CacheableDataException(dataType, $"A group can't be read: {text}", CacheableDataException.CACHED_DATA_FORMAT_ERROR);
                break;
            }
            diff.Groups.Add(group);
        }
        return diff;
    }

    public bool Clear(out ErrorInfo error) =>
        Try("", CacheableDataException.CLEAR_DATA_FAILED_ERROR, static db => db.Clear(), out error);

    public bool Clear(string dataType, out ErrorInfo error) =>
        Try(dataType, CacheableDataException.CLEAR_DATA_FAILED_ERROR, db => db.Clear(dataType), out error);

    private bool Try(string dataType, int errorCode, Action<DataCacheDB> work, out ErrorInfo error)
    {
        error = ErrorInfo.NONE;
        try
        {
            if (!database.Initialized)
                database.Init(new DataCacheConfig(), useExclusiveMode: true);
            work(database);
        }
        catch (SQLiteException failure)
        {
            database.CloseAndDelete();
            error = new CacheableDataException(dataType, failure.Message, errorCode, failure);
        }
        return error.Succeeded;
    }

    private sealed class DataCacheConfig : IDatabaseConfig
    {
        public int SchemaVersion => 1;

        public string DbPath { get; } = Paths.AppDataPath("DataCache.db");

        public string? PrebuiltPath => null;

        /// <summary>Another version of the game may read members that the one which stored the data didn't know, and so left out.</summary>
        public string? PrebuiltVersion { get; } = ClientVersion.Version;
    }
}
