using System.Security.Cryptography;
using System.Text;

namespace Stage;

/// <summary>
/// Keeps the latest version of each bundle in a folder, which is made when there is something to put there. Only whole bundles
/// get in, and only whole ones come out. All of it takes a moment, and may be done on any thread.
/// </summary>
/// <remarks>Bundles go by their whole addresses, since those for two languages may share the name of their files.</remarks>
public sealed class BundleCache(string folder)
{
    private const string Ending = ".zip";
    private const char Divider = '@';

    /// <summary>None when there is none, or when its file has suffered.</summary>
    public CachedBundle? Find(string address)
    {
        foreach (var file in FilesOf(address))
        {
            var hash = Path.GetFileNameWithoutExtension(file).Split(Divider)[^1];
            if (BundleHash.Read(hash) is { } version && Bundle.ReadFile(file) is { } bundle)
                return new CachedBundle(bundle, version);
        }
        return null;
    }

    /// <summary>A glance at the folder, quick enough for any frame. The file may still turn out to have suffered.</summary>
    public bool Holds(string address, BundleHash version) => File.Exists(FileOf(address, version));

    /// <summary>Puts it in the place of an earlier version. Where nothing can be written, the bundle serves this run alone.</summary>
    /// <returns>None when the file is no bundle. Then the earlier version stays.</returns>
    public CachedBundle? Store(string address, BundleHash version, byte[] zipFile)
    {
        if (Bundle.Read(zipFile) is not { } bundle)
            return null;
        Attempt("keep", address, () =>
        {
            Directory.CreateDirectory(folder);
            var file = FileOf(address, version);
            WholeFile.Write(file, stream => stream.Write(zipFile));
            foreach (var earlier in FilesOf(address).Where(other => other != file))
                File.Delete(earlier);
        });
        return new CachedBundle(bundle, version);
    }

    public void Remove(string address) => Attempt("remove", address, () => Array.ForEach(FilesOf(address), File.Delete));

    private static void Attempt(string what, string address, Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not {what} the bundle \"{address}\": {exception.Message}");
        }
    }

    // An address can be longer than the name of a file.
    private static string Beginning(string address) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address))) + Divider;

    private string FileOf(string address, BundleHash version) => Path.Combine(folder, $"{Beginning(address)}{version}{Ending}");

    /// <summary>Also a half-written one, if the game ended meanwhile.</summary>
    private string[] FilesOf(string address) => Directory.Exists(folder) ? Directory.GetFiles(folder, $"{Beginning(address)}*") : [];
}

public sealed record CachedBundle(Bundle Bundle, BundleHash Version);
