namespace zyv.core;

/// <summary>
/// The files of saves, caches and downloads. A file is written beside the old one and takes its place only when it is
/// complete, so a program that is killed leaves the old one or the new one. Usable from any thread.
/// </summary>
public static partial class ZYVFileIO
{
    private static string Checked(string? path) =>
        string.IsNullOrEmpty(path) ? throw new ArgumentException($"path : {path}") : path;
}
