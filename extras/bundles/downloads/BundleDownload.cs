using System.Collections;
using System.IO.Hashing;
using Stage;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.util;

namespace zyv.core.bundles;

/// <summary>
/// Brings one version of a bundle: from the cache, from a file of the program, or from a server. What a server sends is checked
/// first, and then kept in the cache.
/// </summary>
public sealed class BundleDownload(string url, uint version, uint crc) : Command, IWebTransfer
{
    private const string FileScheme = "file://";

    private TamsaWebRequest? web;

    public string Url => url;

    public Bundle? Bundle { get; private set; }

    /// <summary>Why there is no bundle.</summary>
    public string? Error { get; private set; }

    public bool IsDone => Completed;

    public long BytesDownloaded => web?.BytesDownloaded ?? 0;

    public float DownloadProgress => web?.DownloadProgress ?? 0;

    public IReadOnlyDictionary<string, string>? ResponseHeaders => web?.ResponseHeaders;

    protected override IEnumerator execute()
    {
        var (cache, hash) = (CachedBundles.Cache, CachedBundles.HashOf(version));
        if (cache.Holds(url, hash))
            yield return new BackgroundWork(() => Bundle = cache.Find(url) is { } cached && cached.Version == hash ? cached.Bundle : null);
        if (Bundle is not null)
            yield break;

        if (url.StartsWith(FileScheme, StringComparison.Ordinal))
        {
            // The rest is a path as it stands, without the escapes of other addresses.
            yield return new BackgroundWork(() => Open(() => File.ReadAllBytes(url[FileScheme.Length..]), Bundle.Read));
            yield break;
        }

        using (web = new TamsaWebRequest(url))
        {
            web.Send();
            while (!web.IsDone)
                yield return null;
        }
        Error = web.Error ?? (web.IsHttpError ? $"The server answered with status {web.ResponseCode}." : null);
        if (Error is null)
            yield return new BackgroundWork(() => Open(web.DownloadHandler.GetData, file => cache.Store(url, hash, file)?.Bundle));
    }

    private void Open(Func<byte[]> read, Func<byte[], Bundle?> open)
    {
        try
        {
            var file = read();
            if (crc != 0 && Crc32.HashToUInt32(file) != crc)
                Error = "The file has suffered on its way: it has another checksum than the manifest says.";
            else if ((Bundle = open(file)) is null)
                Error = "The file is no bundle.";
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Error = exception.Message;
        }
    }
}
