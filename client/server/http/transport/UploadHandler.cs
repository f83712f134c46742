namespace zyv.core.networking;

/// <summary>The body of a request.</summary>
public sealed class UploadHandler(byte[] data)
{
    public byte[] Data => data;

    /// <summary>A "Content-Type" among the request's headers wins over it.</summary>
    public string? ContentType { get; set; }
}
