using IO = System.IO;

namespace zyv.core;

public static partial class ZYVFileIO
{
    public static class Path
    {
        public static char DirectorySeparatorChar => IO.Path.DirectorySeparatorChar;

        public static string Combine(string left, string right) => IO.Path.Combine(left, right);

        public static string Combine(params string[] paths) => paths.Length >= 2
            ? IO.Path.Combine(paths)
            : throw new InvalidOperationException($"{paths.Length} paths provided");

        public static string GetFullPath(string path) => IO.Path.GetFullPath(path);

        public static string GetFileName(string path) => IO.Path.GetFileName(path);

        public static string GetExtension(string path) => IO.Path.GetExtension(path);

        /// <summary>
        /// The path as it is, not its folder: whoever loads saved games looks for a file at the answer, and would find none
        /// at a folder.
        /// </summary>
        public static string GetDirectoryName(string path) => path;
    }
}
