namespace zyv.core.networking.downloadHandlers;

/// <summary>Takes the body of one answer as it comes, and measures how fast that is.</summary>
/// <remarks>It is fed on the transfer's thread, and never after its request has ended.</remarks>
public abstract class ZyvDownloadHandler
{
    public const uint DownloadRateSamples = 10;

    /// <summary>In milliseconds.</summary>
    public const int DownloadRateSampleTime = 500;

    private readonly DownloadRate averageDownloadRateSampler = new();

    /// <inheritdoc cref="DownloadRate.Average"/>
    public int AverageDownloadRate => averageDownloadRateSampler.Average;

    /// <summary>A failure here ends the request.</summary>
    public abstract ErrorInfo Status { get; }

    /// <summary>Whether <see cref="GetData"/> may be asked.</summary>
    public abstract bool HasData { get; }

    /// <summary>Otherwise what comes is passed over, and is no progress.</summary>
    public virtual bool TakesBody => true;

    /// <summary>0 until the server has announced a length; it need not.</summary>
    protected long bytesExpected { get; private set; }

    protected long bytesRecieved { get; private set; }

    public byte[] GetData() => HasData
        ? getData()
        : throw new InvalidOperationException(
            "This DownloadHandler cannot provide response data! Check the HasData property before trying to access data.");

    /// <summary>Comes first of all, and not for redirects.</summary>
    public virtual void ReceiveStatusCode(int code)
    {
    }

    public virtual void ReceiveContentLength(long contentLength) => bytesExpected = contentLength;

    /// <returns>Whether the transfer shall go on.</returns>
    public bool ReceiveData(byte[] newData, int dataLength)
    {
        averageDownloadRateSampler.Add(dataLength);
        bytesRecieved += dataLength;
        return receiveData(newData, dataLength);
    }

    public virtual float GetProgress() => bytesExpected < 1 ? 0 : (float)bytesRecieved / bytesExpected;

    protected abstract bool receiveData(byte[] newData, int dataLength);

    protected abstract byte[] getData();

    /// <summary>Writes nothing once the status has failed, and makes it fail when the stream does.</summary>
    private protected static bool Append(Stream stream, byte[] newData, int dataLength, ref ErrorInfo status)
    {
        try
        {
            if (status.Succeeded)
                stream.Write(newData, 0, dataLength);
        }
        catch (Exception exception)
        {
            status = exception;
        }
        return status.Succeeded;
    }
}
