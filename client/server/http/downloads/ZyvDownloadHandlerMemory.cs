namespace zyv.core.networking.downloadHandlers;

/// <summary>Keeps the body for <see cref="commands.ZyvWebRequestCommand.Response"/>.</summary>
public sealed class ZyvDownloadHandlerMemory : ZyvDownloadHandler
{
    /// <summary>An answer without an end would fill the memory long before its time is up. What is larger belongs into a file.</summary>
    public const int MostBytes = 32 << 20;

    private MemoryStream _memoryStream = new();
    private ErrorInfo internalStatus;

    public override ErrorInfo Status => internalStatus;

    public override bool HasData => true;

    protected override bool receiveData(byte[] newData, int dataLength)
    {
        if (bytesRecieved > MostBytes)
        {
            internalStatus = ZyvDownloadHandlerFile.ErrorCodes.ContentTooLarge;
            _memoryStream = new MemoryStream();
        }
        return Append(_memoryStream, newData, dataLength, ref internalStatus);
    }

    protected override byte[] getData() => _memoryStream.ToArray();
}
