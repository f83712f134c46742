namespace zyv.core;

/// <summary>Full paths of the game's files.</summary>
public static class Paths
{
    public static string AppDataPath(string filename) => Path.Combine(ZYVApplication.persistentDataPath, filename);

    /// <summary>Where older releases kept their files: the same place.</summary>
    public static string LegacyAppDataPath() => ZYVApplication.persistentDataPath;

    /// <inheritdoc cref="LegacyAppDataPath()"/>
    public static string LegacyAppDataPath(string filename) => AppDataPath(filename);

    public static string AssetPath() => ZYVApplication.dataPath;

    public static string AssetPath(string filename) => Path.Combine(ZYVApplication.dataPath, filename);

    public static string GetRelativePath(DirectoryInfo directory, FileInfo file) => Below(directory, file);

    public static string GetRelativePath(DirectoryInfo root, DirectoryInfo descendant) => Below(root, descendant);

    private static string Below(DirectoryInfo root, FileSystemInfo descendant)
    {
        var start = root.FullName.TrimEnd('\\', '/');
        var full = descendant.FullName;
        // A mere beginning isn't enough: "saves-old" doesn't lie in "saves".
        if (!full.StartsWith(start, StringComparison.Ordinal) || (full.Length > start.Length && full[start.Length] is not ('\\' or '/')))
            throw new ArgumentException("File is not a child of directory.");
        return full[Math.Min(start.Length + 1, full.Length)..];
    }
}
