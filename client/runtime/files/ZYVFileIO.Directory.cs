/*
 * Passes folder operations on to System.IO.Directory, and has Checked refuse a null or empty path
 * before a folder is made, tested or deleted.
 */
using IO = System.IO;

namespace zyv.core;

public static partial class ZYVFileIO
{
    public static class Directory
    {
        /// <summary>Also makes the folders above that are missing.</summary>
        public static DirectoryInfo CreateDirectory(string path) => IO.Directory.CreateDirectory(Checked(path));

        public static bool Exists(string path) => IO.Directory.Exists(Checked(path));

        /// <summary>
        /// Unless recursive is true, a folder that still holds something throws an IOException.
        /// </summary>
        public static void Delete(string path, bool recursive = false) => IO.Directory.Delete(Checked(path), recursive);

        public static DirectoryInfo? GetParent(string path) => IO.Directory.GetParent(path);

        /// <summary>
        /// Yields the names while the caller iterates, whereas GetFiles returns a finished array.
        /// </summary>
        public static IEnumerable<string> EnumerateDirectories(string path) => IO.Directory.EnumerateDirectories(path);

        public static IEnumerable<string> EnumerateFiles(string path) => IO.Directory.EnumerateFiles(path);

        public static string[] GetFiles(string path, string searchPattern) => IO.Directory.GetFiles(path, searchPattern);
    }
}
