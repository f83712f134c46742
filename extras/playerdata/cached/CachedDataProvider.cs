/*
 * Stands between the session and the local store. A ChecksumDiff is assembled from its parts,
 * written to the store, and delivered as one merged message; a ChecksumMatch delivers what is
 * stored. OnCreated subscribes to the session and OnDestroyed unsubscribes. Failures go through
 * Report, and a table that couldn't be stored or read isn't delivered.
 */
using Stage;
using zyv.core.cacheableMessages.messages;
using zyv.core.errorInfo;
using zyv.core.session;

namespace zyv.core.cacheableMessages;

/// <summary>
/// Spares the server from sending a large table again and again: it sends only the groups that have changed, and listeners
/// hear the whole table as one message, as if all of it had just come.
/// </summary>
/// <remarks>It needs a <see cref="SessionProvider"/> and an <see cref="IDataCacheRepository"/>, which must be there first.</remarks>
public sealed class CachedDataProvider : Component, IOnCreated, IOnDestroyed
{
    /// <summary>By table, a place for each part that the server has announced.</summary>
    private readonly Dictionary<string, ChecksumDiff?[]> pendingMessages = [];
    private SessionProvider? session;
    private IDataCacheRepository dataCache = null!;

    /// <summary>Without one, errors are logged.</summary>
    public IHandleErrorInfo? ErrorHandler { get; set; }

    public void OnCreated()
    {
        dataCache = Finder.FindOrThrow<IDataCacheRepository>();
        session = Finder.FindOrThrow<SessionProvider>();
        session.AddListener<ChecksumDiff>(onChecksumDiff);
        session.AddListener<ChecksumMatch>(onChecksumMatch);
        session.AddListener<GetChecksummedDataError>(onChecksummedDataError);
        session.AddListener<SessionProvider.Disconnected>(onDisconnected);
    }

    public void OnDestroyed()
    {
        // The session is still null if OnCreated failed to find one of its services.
        session?.RemoveListener<ChecksumDiff>(onChecksumDiff);
        session?.RemoveListener<ChecksumMatch>(onChecksumMatch);
        session?.RemoveListener<GetChecksummedDataError>(onChecksummedDataError);
        session?.RemoveListener<SessionProvider.Disconnected>(onDisconnected);
    }

    /// <summary>The checksum of each group that is held. None while nothing is to be kept.</summary>
    public Dictionary<string, string>? GetChecksums(string dataType)
    {
        // Null says that nothing is kept, which differs from an empty dictionary, where the store
        // is in use but holds no group of this table.
        if (!dataCache.Enabled)
            return null;
        var checksums = dataCache.GetChecksums(dataType, out var error);
        Report(error);
        return checksums;
    }

    private void onChecksumDiff(ChecksumDiff message)
    {
        if (Assemble(message) is not { } diff)
            return;
        // A separate copy for listeners. The diff itself keeps its deletion marks, because Write
        // needs them to remove rows.
        var renewed = WithoutDeleted(diff);
        if (!dataCache.Enabled)
        {
            Deliver(renewed);
            return;
        }

        // Must be read before Write, which adds the diff's own groups and would hide what was held
        // until now.
        var held = dataCache.GetChecksums(diff.DataType, out var error);
        if (error.Succeeded)
            dataCache.Write(diff, out error);
        if (error.Failed)
        {
            Report(error);
            return;
        }

        var checksums = ChecksumDiffUtil.GetChecksums(diff);
        // If the diff names each group that was held, it is the whole table and the store needn't
        // be read. With a and b held, a diff of b and c leaves a out, so the table is read back as
        // a, b and c. A diff of a, b and c is delivered directly. Deleted groups count as named.
        var table = held.Keys.All(checksums.ContainsKey) ? renewed : ReadTable(diff.DataType);
        DeliverUnlessEmpty(table, CacheableDataException.CHECKSUM_DIFF_STORAGE_READ_ERROR, "Cache read empty after write");
    }

    private void onChecksumMatch(ChecksumMatch message)
    {
        if (!dataCache.Enabled)
        {
            Raise(message.DataType, CacheableDataException.STORAGE_UNAVAILABLE_ERROR, "Received ChecksumMatch while data cache is disabled");
            return;
        }
        var table = ReadTable(message.DataType);
        DeliverUnlessEmpty(table, CacheableDataException.CHECKSUM_MATCH_STORAGE_READ_ERROR, "Checksum matched but stored data was empty");
    }

    private void onChecksummedDataError(GetChecksummedDataError message) =>
        Raise(message.DataType, CacheableDataException.SERVER_RESPONSE_ERROR, message.Reason);

    /// <summary>What is missing will never come, and must not mix with the answer to the next request.</summary>
    private void onDisconnected() => pendingMessages.Clear();

    /// <summary>None as long as parts are missing.</summary>
    private ChecksumDiff? Assemble(ChecksumDiff message)
    {
        var dataType = message.DataType;
        // A message of several parts is stored first and goes on only when it fills the last gap.
        // XOfY of [0, 2] means three parts, so two calls end here and the third continues.
        if (ChecksumDiffUtil.ExpectedMessages(message) > 1 && !IsLastOfParts(message))
            return null;
        // A single message with nothing pending for its table needs no joining. The last of
        // several parts does find its array here, since IsLastOfParts has just stored it.
        if (!pendingMessages.TryGetValue(dataType, out var parts))
            return message;

        var whole = new ChecksumDiff { DataType = dataType };
        foreach (var part in parts)
        {
            if (part is null)
            {
                Raise(dataType, CacheableDataException.MULTIPART_MESSAGE_MISSING, "Missing multi-part ChecksumDiff");
                return null;
            }
            // Joins by part number, not by arrival, so for a group found in two parts the higher
            // number wins. Deletion marks must survive here for the store, which is why ApplyDiff
            // won't do.
            ChecksumDiffUtil.Supersede(whole, part);
        }
        pendingMessages.Remove(dataType);
        return whole;
    }

    private bool IsLastOfParts(ChecksumDiff message)
    {
        var parts = pendingMessages.GetValueOrDefault(message.DataType) ?? new ChecksumDiff?[ChecksumDiffUtil.ExpectedMessages(message)];
        // A reference into the array, so that the assignment below fills the slot itself.
        ref var place = ref parts[ChecksumDiffUtil.MessageIndex(message)];
        // A duplicate is reported but not dropped: it takes the place of the earlier part.
        if (place is not null)
            Raise(message.DataType, CacheableDataException.MULTIPART_MESSAGE_DUPLICATED, "Duplicate ChecksumDiff received from server");
        place = message;
        pendingMessages[message.DataType] = parts;
        return !parts.Contains(null);
    }

    private static ChecksumDiff WithoutDeleted(ChecksumDiff diff)
    {
        var rest = new ChecksumDiff { DataType = diff.DataType };
        // Applying the diff to an empty table copies its groups and then removes the deleted ones,
        // without changing the diff.
        ChecksumDiffUtil.ApplyDiff(rest, diff);
        return rest;
    }

    /// <summary>None after an error.</summary>
    private ChecksumDiff? ReadTable(string dataType)
    {
        var table = dataCache.GetCachedDiff(dataType, out var error);
        Report(error);
        // Null keeps DeliverUnlessEmpty silent, so a failed read isn't reported a second time as
        // an empty table.
        return error.Succeeded ? table : null;
    }

    private void DeliverUnlessEmpty(ChecksumDiff? table, int errorCode, string complaint)
    {
        // An empty table can't be delivered, because GetMergedMessage throws without a group. Null
        // means that the error has been reported already.
        if (table is { Groups.Count: 0 })
            Raise(table.DataType, errorCode, complaint);
        else if (table is not null)
            Deliver(table);
    }

    private void Deliver(ChecksumDiff table) => session!.DispatchOfflineMessage(ChecksumDiffUtil.GetMergedMessage(table), sanitize: false);

    private void Raise(string dataType, int errorCode, string? message) => Report(new CacheableDataException(dataType, message, errorCode));

    /// <summary>
    /// Takes successful results too and ignores them, so callers can pass on an error without
    /// checking it.
    /// </summary>
    private void Report(ErrorInfo error)
    {
        if (error.Succeeded)
            return;
        if (ErrorHandler is not null)
            ErrorHandler.Handle(error);
        else
            Log.Error($"Unhandled CachedData error: {error}");
    }
}
