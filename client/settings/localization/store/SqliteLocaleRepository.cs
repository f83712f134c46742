/*
 * Writes releases in two transactions: first the texts of all releases, then, if that succeeded,
 * one checksum for each release. InTransaction wraps both steps and reduces begin, write and
 * commit to a single ErrorInfo. GetChecksums reads back what the second step stored, and Clear
 * drops it. All of this works on the one database that the component creates and disposes of when
 * it is destroyed.
 */
using localization;
using Stage;
using zyv.core.localization;

namespace zyv.core.sqlite.localization.provider;

/// <summary>Stores the texts that a server sends. Whoever wants that opens <see cref="localeDB"/> before they arrive.</summary>
public sealed class SqliteLocaleRepository : Component, ILocaleRepository, IOnDestroyed
{
    public LocalizationDB localeDB { get; } = new();

    public void OnDestroyed() => localeDB.Dispose();

    public void Write(Dictionary<string, LocalizationRelease> releases) => Write(releases, out _);

    /// <summary>After any failure no checksum is stored, so that the server sends all these releases again.</summary>
    public void Write(Dictionary<string, LocalizationRelease> releases, out ErrorInfo error)
    {
        error = ErrorInfo.NONE;
        if (releases.Count == 0)
            return;

        GC.Collect();
        error = InTransaction(() => WriteTexts(releases.Values), "SqliteLocaleRepository.Write, unable to start setpairs transaction!");
        if (error.Succeeded)
        {
            // Runs only once the texts are committed: a checksum stored without its texts would
            // tell the server that they are already here.
            error = InTransaction(() => WriteChecksums(releases), "SqliteLocaleRepository.write, unable to start checksum transaction");
            if (localeDB.Initialized)
                localeDB.Vacuum();
            localeDB.FreeMemory();
        }
        GC.Collect();
    }

    public Dictionary<string, string> GetChecksums() => GetChecksums(out _);

    public Dictionary<string, string> GetChecksums(out ErrorInfo error)
    {
        var checksums = localeDB.GetChecksums(out var result);
        error = localeDB.LocalizationErrors.GetErrorInfo(result);
        return checksums;
    }

    public void SetChecksums(IEnumerable<KeyValuePair<string, string>> checksums, out ErrorInfo error)
    {
        localeDB.SetChecksums(checksums, out var result);
        error = localeDB.LocalizationErrors.GetErrorInfo(result);
    }

    /// <summary>Forgets the checksums and keeps the texts.</summary>
    public void Clear() => localeDB.Clear();

    private ErrorInfo WriteTexts(IEnumerable<LocalizationRelease> releases)
    {
        var firstError = ErrorInfo.NONE;
        // A file that proves corrupt is closed on the spot.
        foreach (var release in releases.TakeWhile(_ => localeDB.Initialized))
        {
            localeDB.SetPairs(TextLocalization.LocEnumerator(release.LocalizationList ?? []), out var error);
            // A failed release does not stop the later ones. If the first of two fails and the
            // second succeeds, the second's texts are stored, yet the first's error is returned
            // and no checksums follow.
            if (firstError.Succeeded)
                firstError = error;
        }
        return firstError;
    }

    private ErrorInfo WriteChecksums(Dictionary<string, LocalizationRelease> releases)
    {
        SetChecksums(releases.Select(static release => KeyValuePair.Create(release.Key, release.Value.Md5!)), out var error);
        return error;
    }

    private ErrorInfo InTransaction(Func<ErrorInfo> write, string complaint)
    {
        if (!localeDB.BeginTransaction())
        {
            Log.Error(complaint);
            return ResultErrorCodes.RESULT_ERROR;
        }

        ErrorInfo error;
        var commit = SQLiteResult.OK;
        try
        {
            error = write();
        }
        finally
        {
            // Commits even when the write failed or threw, so that rows already stored are kept
            // and the transaction is not left open. If the database was closed meanwhile, this is
            // skipped and commit stays OK.
            if (localeDB.Initialized)
                commit = localeDB.Commit();
        }
        // The write's own error goes first; the commit's result counts only when the write had
        // none.
        return error.Failed ? error : localeDB.LocalizationErrors.GetErrorInfo(commit);
    }
}
