using System.Collections;
using zyv.core.commands;
using zyv.core.networking;

namespace zyv.core.obb;

/// <summary>Downloads the expansion file, however often the connection breaks. It ends only with the file, or when trying again is no use.</summary>
/// <param name="retryThreshold">From so many failures on, at most 10, each is told to <paramref name="retryCallback"/>.</param>
/// <param name="retryCallback">Hears of a success whenever something of the file has come, so that a warning can go.</param>
/// <param name="remoteCallback">Without one, the server must be one that the system trusts.</param>
public sealed class DownloadObbCommand(
    string url, string outPath, int retryThreshold, Action<ErrorInfo>? retryCallback, CertificateValidator? remoteCallback, bool validateChecksum)
    : FailableCommand
{
    private readonly int retryThreshold = Math.Min(retryThreshold, Obb.HighestRetryThreshold);
    private ObbDownload? internalCommand;

    public bool Success => Status().Succeeded;

    /// <summary>The highest so far, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public int AverageBytesReadPerSecond => internalCommand?.AverageBytesReadPerSecond ?? 0;

    protected override IEnumerator execute()
    {
        for (var retryCount = 0; ;)
        {
            internalCommand = remoteCallback is null
                ? new DownloadObbRepeatableCommandV2(url, outPath, validateChecksum)
                : new DownloadObbRepeatableCommand(url, outPath, remoteCallback, validateChecksum);
            foreach (var wait in internalCommand)
            {
                NoteProgress(internalCommand.DownloadProgress);
                yield return wait;
            }
            Outcome = internalCommand.Status();

            if (Outcome.Succeeded)
                NoteProgress(1);
            else
                retryCount++;
            if (retryCount >= retryThreshold)
            {
                yield return null;
                Obb.Tell(retryCallback, Outcome);
            }
            if (IsFinal(Outcome.Code))
                retryCallback?.Invoke(Outcome);
            if (Outcome.Succeeded || IsFinal(Outcome.Code))
                yield break;
            yield return Wait.RealSeconds(Obb.RetryDelay);
        }
    }

    private static bool IsFinal(int code) => code
        is DownloadObbErrorCodes.STORAGE_INSUFFICIENT
        or DownloadObbErrorCodes.LOCAL_OBB_CHECKSUM_MISMATCH
        or DownloadObbErrorCodes.EXTERNAL_STORAGE_NOT_AVAILABLE
        or DownloadObbErrorCodes.REMOTE_OBB_DOES_NOT_EXIST;

    private void NoteProgress(float progress)
    {
        if (progress <= Progress)
            return;
        Progress = progress;
        Obb.Tell(retryCallback, ErrorInfo.NONE);
    }
}
