namespace zyv.core.networking.downloadHandlers;

/// <summary>
/// Continues a file that an earlier attempt has begun, which counts as progress. If the server gives the whole file all the same,
/// it is written anew. What comes with an error stays out of it.
/// </summary>
/// <param name="fileStream">Stays open: it is the caller's.</param>
/// <param name="maximumFileSize">An answer that announces more is refused. Negative for no limit.</param>
public sealed class ZyvDownloadHandlerFile(FileStream fileStream, long maximumFileSize) : ZyvDownloadHandler
{
    private long initialBytes = fileStream.Position;
    private bool isError;
    private ErrorInfo internalStatus;

    public override ErrorInfo Status => internalStatus;

    public override bool HasData => false;

    public override void ReceiveStatusCode(int code)
    {
        isError = code >= 300;
        if (code != 200 || initialBytes == 0)
            return;
        fileStream.SetLength(0);
        initialBytes = 0;
    }

    public override void ReceiveContentLength(long contentLength)
    {
        base.ReceiveContentLength(contentLength);
        if (!isError && maximumFileSize >= 0 && maximumFileSize < contentLength)
            internalStatus = ErrorCodes.ContentTooLarge;
    }

    public override float GetProgress() => bytesExpected < 1 ? 0 : (float)(bytesRecieved + initialBytes) / (bytesExpected + initialBytes);

    protected override bool receiveData(byte[] newData, int dataLength) => isError || Append(fileStream, newData, dataLength, ref internalStatus);

    protected override byte[] getData() =>
        throw new NotSupportedException("You cannot retrieve data downloaded to a file directly through the download handler.");

    public static class ErrorCodes
    {
        public const int ContentTooLarge = 800851;
    }
}
