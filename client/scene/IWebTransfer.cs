namespace zyv.core.util;

/// <summary>How far a request to a web server has come.</summary>
public interface IWebTransfer
{
    bool IsDone { get; }

    long BytesDownloaded { get; }

    /// <summary>None until the server has answered. Its status line stands under <see cref="WWWUtil.STATUS_KEY"/>.</summary>
    IReadOnlyDictionary<string, string>? ResponseHeaders { get; }
}
