/*
 * Moves the bytes with an HttpWebRequestCommand that is given remoteCallback. ObbDownload runs the
 * command that Transfer returns and then asks StatusOfTransfer how it went. In between, the
 * command calls back: AskForRest shapes the request, and TakeBody decides where the body goes.
 */
using System.Collections;
using System.Net;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace zyv.core.obb;

/// <summary>An attempt that judges the server by a validator of its own.</summary>
/// <param name="remoteCallback">Without one, the server must be one that the system trusts.</param>
public sealed class DownloadObbRepeatableCommand(string url, string outPath, CertificateValidator? remoteCallback, bool validateChecksum)
    : ObbDownload(outPath, validateChecksum)
{
    private HttpWebRequestCommand? webCommand;
    private bool isTooLarge;

    public bool Success => Status().Succeeded;

    public override float DownloadProgress => webCommand?.Progress ?? 0;

    public override int AverageBytesReadPerSecond => webCommand is { Completed: false } ? webCommand.AverageBytesReadPerSecond : 0;

    protected override IReadOnlyDictionary<string, string>? ResponseHeaders => webCommand?.ResponseHeaders;

    protected override IEnumerator Transfer(int heldBytes, long freeBytes)
    {
        webCommand = new HttpWebRequestCommand(url, TakeBody, AskForRest, remoteCallback, BufferSize);
        return webCommand;

        void AskForRest(HttpRequestMessage request)
        {
            // With 1000 bytes held, the request asks for bytes=1000-; with none, for the whole
            // file.
            if (heldBytes > 0)
                request.Headers.Range = new(heldBytes, null);
        }

        Stream? TakeBody(Stream body, int length)
        {
            // Decided before the file is opened, so a refused body leaves the held bytes as they
            // were.
            isTooLarge = freeBytes < length;
            if (isTooLarge)
                return null;
            var file = OpenFile();
            // The server gives the whole file although it was asked for the rest.
            if (webCommand!.StatusCode != HttpStatusCode.PartialContent)
                file.SetLength(0);
            // A returned file is handed over open. When the length isn't positive, the body is
            // copied here in one go and the file closed.
            if (length > 0)
                return file;
            using (file)
                body.CopyTo(file);
            return null;
        }
    }

    /// <summary>
    /// The order counts: a refused body outranks what the web command reports. Statuses from 300 on
    /// become download errors, and on 416 ObbDownload deletes the file.
    /// </summary>
    protected override ErrorInfo StatusOfTransfer() => webCommand switch
    {
        _ when isTooLarge => DownloadObbErrorCodes.STORAGE_INSUFFICIENT,
        { Succeeded: true } => ErrorInfo.NONE,
        { Exception: { } exception } => ExceptionUtil.IsOutOfDiskError(exception) ? DownloadObbErrorCodes.STORAGE_INSUFFICIENT : exception,
        { StatusCode: >= HttpStatusCode.Ambiguous and var status } => DownloadObbErrorCodes.Get_DOWNLOAD_ERROR((int)status),
        _ => DownloadObbErrorCodes.DOWNLOAD_INCOMPLETE,
    };
}
