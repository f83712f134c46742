/*
 * Moves the bytes with a ZyvWebRequestCommand whose handler is given the file that OpenFile has
 * positioned at its end. ObbDownload runs Transfer to its end, has StatusOfTransfer translate the
 * command's result into the download's own codes, and looks in the response headers for the
 * published digest.
 */
using System.Collections;
using zyv.core.networking.commands;
using zyv.core.networking.downloadHandlers;

namespace zyv.core.obb;

/// <summary>An attempt that goes the way of all the client's requests.</summary>
public sealed class DownloadObbRepeatableCommandV2(string url, string outPath, bool validateChecksum) : ObbDownload(outPath, validateChecksum)
{
    // However long a large file takes: it is given up only when nothing more comes.
    private const int LongestSilence = 30;

    private ZyvWebRequestCommand? webCommand;

    public override float DownloadProgress => webCommand?.DownloadProgress ?? 0;

    public override int AverageBytesReadPerSecond => webCommand is { Completed: false } ? webCommand.AverageDownloadRate : 0;

    protected override IReadOnlyDictionary<string, string>? ResponseHeaders => webCommand?.Response.Headers;

    protected override IEnumerator Transfer(int heldBytes, long freeBytes)
    {
        // Closed when this iterator ends, before ObbDownload checks or deletes the file. A request
        // that brings nothing can leave an empty file, which AssertObbRepeatableCommand treats as
        // missing.
        using var file = OpenFile();
        var headers = heldBytes > 0 ? new Dictionary<string, string> { ["Range"] = $"bytes={heldBytes}-" } : null;
        var handler = new ZyvDownloadHandlerFile(file, freeBytes) { ExpectsRest = heldBytes > 0 };
        webCommand = new ZyvWebRequestCommand(
            url, "GET", headers, handler, timeout: 0, requestInitializer: static web => web.LongestSilence = LongestSilence)
        {
            LogsErrors = false,
        };
        foreach (var wait in webCommand)
            yield return wait;
    }

    protected override ErrorInfo StatusOfTransfer()
    {
        var status = webCommand!.Status();
        // Only the code is exchanged. The exception stays, so RaviroradeObbBehaviour can still log
        // what lies behind a DOWNLOAD_INCOMPLETE. The full disk must be tested before the general
        // case.
        status.Code = status.Code switch
        {
            CoreErrors.UNEXPECTED_EXCEPTION when ExceptionUtil.IsOutOfDiskError(status.Exception!) => DownloadObbErrorCodes.STORAGE_INSUFFICIENT,
            CoreErrors.UNEXPECTED_EXCEPTION => DownloadObbErrorCodes.DOWNLOAD_INCOMPLETE,
            ZyvDownloadHandlerFile.ErrorCodes.ContentTooLarge => DownloadObbErrorCodes.STORAGE_INSUFFICIENT,
            ZyvWebRequestCommand.ErrorCodes.HttpError => DownloadObbErrorCodes.Get_DOWNLOAD_ERROR(webCommand.Response.Code),
            var other => other,
        };
        return status;
    }
}
