namespace Stage;

/// <summary>
/// Keeps the latest version of each bundle in a folder, which is made when there is something to put there. Only whole bundles
/// get in, and only whole ones come out. All of it takes a moment, and may be done on any thread.
/// </summary>
public sealed class BundleCache(string folder)
{
    private const string Ending = ".zip";

    // In no name and no hash.
    private const char Divider = '@';

    /// <summary>None when there is none, or when its file has suffered.</summary>
    public CachedBundle? Find(string name)
    {
        foreach (var file in FilesOf(name))
        {
            var hash = Path.GetFileNameWithoutExtension(file).Split(Divider)[^1];
            if (BundleHash.Read(hash) is { } version && Bundle.ReadFile(file) is { } bundle)
                return new CachedBundle(bundle, version);
        }
        return null;
    }

    /// <summary>Puts it in the place of an earlier version. Where nothing can be written, the bundle serves this run alone.</summary>
    /// <returns>None when the file is no bundle. Then the earlier version stays.</returns>
    public CachedBundle? Store(string name, BundleHash version, byte[] zipFile)
    {
        if (Bundle.Read(zipFile) is not { } bundle)
            return null;
        Attempt("keep", name, () =>
        {
            Directory.CreateDirectory(folder);
            var file = Path.Combine(folder, $"{Beginning(name)}{version}{Ending}");
            File.WriteAllBytes(file + ".new", zipFile);
            File.Move(file + ".new", file, overwrite: true);
            foreach (var earlier in FilesOf(name).Where(other => other != file))
                File.Delete(earlier);
        });
        return new CachedBundle(bundle, version);
    }

    public void Remove(string name) => Attempt("remove", name, () => Array.ForEach(FilesOf(name), File.Delete));

    private static string Beginning(string name) => Uri.EscapeDataString(name) + Divider;

    /// <summary>Also a half-written one, if the game ended meanwhile.</summary>
    private string[] FilesOf(string name) => Directory.Exists(folder) ? Directory.GetFiles(folder, $"{Beginning(name)}*") : [];

    private static void Attempt(string what, string name, Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not {what} the bundle \"{name}\": {exception.Message}");
        }
    }
}

public sealed record CachedBundle(Bundle Bundle, BundleHash Version);
