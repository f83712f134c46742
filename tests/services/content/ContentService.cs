/*
 * Keeps each bundle as a finished zip file in memory, beside the hash of that file. The manifest
 * maps bundle names to hashes, so a client can tell which bundle has changed and fetch only that
 * one. Publish replaces both entries, and Downloads records what was asked for, in order.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Vesk.json;

namespace Services;

/// <summary>The bundles that are published between two releases of the game. Anybody may fetch them. It begins with samples.</summary>
internal sealed class ContentService
{
    private readonly Dictionary<string, string> hashes = [];
    private readonly Dictionary<string, byte[]> bundles = [];

    public ContentService()
    {
        Publish("assets", SampleContent.Assets);
        Publish("localization", SampleContent.Localization);
    }

    public List<string> Downloads { get; } = [];

    public void Open(Door door)
    {
        door.Get("/content/android/manifest.json", _ => GiveManifest());
        foreach (var bundle in new[] { "assets", "localization" })
            door.GetFile($"/content/android/{bundle}.zip", _ => Give(bundle));
    }

    public void Publish(string bundle, IReadOnlyCollection<(string Name, byte[] Content)> files)
    {
        var zipFile = new MemoryStream();
        // The archive writes its directory when it is disposed, so the bytes may be taken only
        // after this block.
        using (var archive = new ZipArchive(zipFile, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, content) in files)
            {
                // A new archive allows one open entry at a time; this one is closed at the end of
                // each pass.
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(content);
            }
        }
        bundles[bundle] = zipFile.ToArray();
        // The hash is of the zip file, which also holds the time of each entry, so publishing
        // equal files again can change it.
        hashes[bundle] = Convert.ToHexStringLower(MD5.HashData(bundles[bundle]));
    }

    /// <summary>
    /// Only the manifest forgets the bundle; its file can still be fetched.
    /// </summary>
    public void Withdraw(string bundle) => hashes.Remove(bundle);

    private string GiveManifest()
    {
        Downloads.Add("manifest");
        return JSON.ToJSON(hashes);
    }

    private byte[] Give(string bundle)
    {
        // Noted before the lookup, so a refused request counts too.
        Downloads.Add(bundle);
        return bundles.GetValueOrDefault(bundle) ?? throw new Refusal(404, "It isn't published.");
    }
}
