using System.Collections;
using zyv.core.data;
using zyv.core.networking;

namespace zyv.core.obb;

/// <summary>
/// Sees to it that the expansion file is there, and downloads it if need be. All in one, for a game with a screen of its own for
/// that; <see cref="RaviroradeObbBehaviour"/> is a ready one.
/// </summary>
/// <param name="retryThreshold">From so many failures on, at most 10, each is told to <paramref name="retryCallback"/>.</param>
/// <param name="downloadingCallback">Hears whether a download is under way: no at first, and yes when one begins.</param>
/// <param name="remoteCallback">Without one, the server must be one that the system trusts.</param>
public sealed class AssertOrDownloadObbCommand(
    string url,
    string outPath,
    int retryThreshold,
    Action<ErrorInfo>? retryCallback,
    Action<bool>? downloadingCallback,
    CertificateValidator? remoteCallback,
    bool validateChecksum) : ObbCommand, IHasProgress
{
    private readonly string url = url;
    private readonly string outPath = outPath;
    private readonly int retryThreshold = retryThreshold;
    private readonly Action<ErrorInfo>? retryCallback = retryCallback;
    private readonly Action<bool>? downloadingCallback = downloadingCallback;
    private readonly CertificateValidator? remoteCallback = remoteCallback;
    private readonly bool validateChecksum = validateChecksum;
    private DownloadObbCommand? internalDownloadCommand;

    /// <summary>To try again what another has tried.</summary>
    /// <param name="deleteLocalFile">From the beginning.</param>
    public AssertOrDownloadObbCommand(AssertOrDownloadObbCommand other, bool deleteLocalFile) : this(
        other.url, other.outPath, other.retryThreshold, other.retryCallback, other.downloadingCallback, other.remoteCallback, other.validateChecksum)
    {
        if (deleteLocalFile)
            Obb.Delete(outPath);
    }

    public bool Succeeded => Success;

    public float Progress => GetPercent();

    public float GetPercent() => internalDownloadCommand?.Progress ?? (Succeeded ? 1 : 0);

    public int GetAverageBytesReadPerSecond() => internalDownloadCommand?.AverageBytesReadPerSecond ?? 0;

    protected override IEnumerator execute()
    {
        Obb.Tell(downloadingCallback, false);
        Obb.DeleteOldObb(outPath, isRetry: false);
        var check = new AssertObbCommand(url, outPath, retryThreshold, retryCallback, remoteCallback, validateChecksum);
        foreach (var wait in check)
            yield return wait;
        Outcome = check.Status();
        if (check.Success)
            yield break;

        internalDownloadCommand = new DownloadObbCommand(url, outPath, retryThreshold, retryCallback, remoteCallback, validateChecksum);
        Obb.Tell(downloadingCallback, true);
        foreach (var wait in internalDownloadCommand)
            yield return wait;
        Outcome = internalDownloadCommand.Status();
    }
}
