namespace zyv.core.networking.downloadHandlers;

/// <summary>Appends the body to a file. What an earlier attempt has written there counts as progress.</summary>
/// <param name="fileStream">Stays open: it is the caller's.</param>
/// <param name="maximumFileSize">An answer that announces more is refused. Negative for no limit.</param>
public sealed class ZyvDownloadHandlerFile(FileStream fileStream, long maximumFileSize) : ZyvDownloadHandler
{
    private readonly long initialBytes = fileStream.Position;
    private ErrorInfo internalStatus;

    public override ErrorInfo Status => internalStatus;

    public override bool HasData => false;

    public override void ReceiveContentLength(long contentLength)
    {
        base.ReceiveContentLength(contentLength);
        if (maximumFileSize >= 0 && maximumFileSize < contentLength)
            internalStatus = ErrorCodes.ContentTooLarge;
    }

    public override float GetProgress() => bytesExpected < 1 ? 0 : (float)(bytesRecieved + initialBytes) / (bytesExpected + initialBytes);

    protected override bool receiveData(byte[] newData, int dataLength) => Append(fileStream, newData, dataLength, ref internalStatus);

    protected override byte[] getData() =>
        throw new NotSupportedException("You cannot retrieve data downloaded to a file directly through the download handler.");

    public static class ErrorCodes
    {
        public const int ContentTooLarge = 800851;
    }
}
