namespace zyv.core.networking.downloadHandlers;

/// <summary>Appends the body to a file, but not the page of an error. What an earlier attempt has written there counts as progress.</summary>
/// <param name="fileStream">Stays open: it is the caller's.</param>
/// <param name="maximumFileSize">An answer that announces more is refused. Negative for no limit.</param>
public sealed class ZyvDownloadHandlerFile(FileStream fileStream, long maximumFileSize) : ZyvDownloadHandler
{
    private long initialBytes = fileStream.Position;
    private bool isError;
    private ErrorInfo internalStatus;

    /// <summary>The request asks for the rest of the file alone. If the server gives all of it, the file is written anew.</summary>
    public bool ExpectsRest { get; init; }

    public override ErrorInfo Status => internalStatus;

    public override bool HasData => false;

    public override bool TakesBody => !isError;

    public override void ReceiveStatusCode(int code)
    {
        isError = code >= 300;
        if (code == 200 && ExpectsRest)
        {
            fileStream.SetLength(0);
            initialBytes = 0;
        }
    }

    public override void ReceiveContentLength(long contentLength)
    {
        base.ReceiveContentLength(contentLength);
        if (!isError && maximumFileSize >= 0 && maximumFileSize < contentLength)
            internalStatus = ErrorCodes.ContentTooLarge;
    }

    public override float GetProgress() => !TakesBody || bytesExpected < 1 ? 0 : (float)(bytesRecieved + initialBytes) / (bytesExpected + initialBytes);

    protected override bool receiveData(byte[] newData, int dataLength) => isError || Append(fileStream, newData, dataLength, ref internalStatus);

    protected override byte[] getData() =>
        throw new NotSupportedException("You cannot retrieve data downloaded to a file directly through the download handler.");

    public static class ErrorCodes
    {
        public const int ContentTooLarge = 800851;
    }
}
