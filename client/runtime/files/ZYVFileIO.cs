/*
 * Wraps the file, folder and path calls of System.IO and adds its own rules for bad paths and
 * empty texts. The text methods only convert UTF-8 and rely on the byte methods, so path checks
 * and the exception for a missing file come from there. WriteAllBytes and Copy hand their content
 * to WholeFile.Write, while AppendAllText writes to the file directly.
 */
using System.Text;
using Stage;
using IO = System.IO;

namespace zyv.core;

/// <summary>The files of caches and downloads, each written as a <see cref="WholeFile"/>. Usable from any thread.</summary>
public static class ZYVFileIO
{
    public static class File
    {
        /// <summary>
        /// Bytes that aren't valid UTF-8 are replaced by U+FFFD and don't throw. GetString doesn't
        /// strip a byte order mark, so a file that begins with one gives a text that begins with
        /// U+FEFF.
        /// </summary>
        private static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

        public static bool Exists(string path) => IO.File.Exists(Checked(path));

        public static byte[] ReadAllBytes(string path)
        {
            try
            {
                return IO.File.ReadAllBytes(Checked(path));
            }
            catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
            {
                // A missing folder and a missing file look the same to the caller. The message is
                // the bare path, and the first exception is kept inside; other failures, such as
                // denied access, pass through unchanged.
                throw new FileNotFoundException(path, exception);
            }
        }

        public static string ReadAllText(string path)
        {
            var bytes = ReadAllBytes(path);
            // A file of zero bytes counts as a failed read here, in keeping with WriteAllText,
            // though ReadAllBytes returns it as an empty array.
            return bytes.Length > 0 ? utf8.GetString(bytes) : throw new InvalidOperationException($"No data read from {path}");
        }

        public static void WriteAllBytes(string path, byte[] bytes) => WholeFile.Write(Checked(path), file => file.Write(bytes));

        /// <summary>An empty text is refused: no file is ever empty by intention.</summary>
        public static void WriteAllText(string path, string contents)
        {
            // Checked before the contents, so that when both are empty the exception names the
            // path.
            Checked(path);
            if (string.IsNullOrEmpty(contents))
                throw new ArgumentException($"contents : {contents}");
            WriteAllBytes(path, utf8.GetBytes(contents));
        }

        /// <summary>Nothing happens when there is no such file.</summary>
        public static void Delete(string path) => IO.File.Delete(Checked(path));

        public static void Copy(string source, string destination, bool overwrite)
        {
            // The parameter names in these two exceptions are those of System.IO.File.Copy, not of
            // this method.
            const string empty = "Value cannot be null or empty.";
            if (string.IsNullOrEmpty(source))
                throw new ArgumentException(empty, "sourceFileName");
            if (string.IsNullOrEmpty(destination))
                throw new ArgumentException(empty, "destFileName");
            // A folder as source ends here too, since File.Exists is false for folders.
            if (!IO.File.Exists(source))
                throw new FileNotFoundException($"No file at {source} to copy!");
            if (IO.Directory.Exists(destination))
                throw new ArgumentException($"Cannot copy file, directory is already present at destination path: {destination}");
            // Not an IOException, as System.IO would throw: a caller that expects this refusal has
            // to catch NotSupportedException.
            if (!overwrite && IO.File.Exists(destination))
                throw new NotSupportedException($"Destination file {destination} already exists, but we are not allowed to overwrite it!");

            // Opened before the destination is touched, so a source that can't be read fails with
            // the old destination intact.
            using var original = IO.File.OpenRead(source);
            WholeFile.Write(destination, original.CopyTo);
        }

        /// <summary>
        /// Makes the file if it is missing. Empty contents are accepted, unlike in WriteAllText.
        /// </summary>
        public static void AppendAllText(string path, string contents) => IO.File.AppendAllText(path, contents);
    }

    public static class Directory
    {
        /// <summary>Also makes the folders above that are missing.</summary>
        public static DirectoryInfo CreateDirectory(string path) => IO.Directory.CreateDirectory(Checked(path));

        public static bool Exists(string path) => IO.Directory.Exists(Checked(path));

        public static void Delete(string path, bool recursive = false) => IO.Directory.Delete(Checked(path), recursive);

        public static DirectoryInfo? GetParent(string path) => IO.Directory.GetParent(path);

        public static IEnumerable<string> EnumerateDirectories(string path) => IO.Directory.EnumerateDirectories(path);

        public static IEnumerable<string> EnumerateFiles(string path) => IO.Directory.EnumerateFiles(path);

        public static string[] GetFiles(string path, string searchPattern) => IO.Directory.GetFiles(path, searchPattern);
    }

    public static class Path
    {
        public static char DirectorySeparatorChar => IO.Path.DirectorySeparatorChar;

        /// <summary>
        /// A rooted right part replaces the left one: "saves" and "/a" give "/a".
        /// </summary>
        public static string Combine(string left, string right) => IO.Path.Combine(left, right);

        /// <summary>
        /// Two separate arguments pick the overload above, so this one gets three or more, or an
        /// array. An array of one or none throws.
        /// </summary>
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

    /// <summary>
    /// Returns the path so that it can wrap an argument in place. Only null and empty are refused;
    /// a single space passes.
    /// </summary>
    private static string Checked(string? path) =>
        string.IsNullOrEmpty(path) ? throw new ArgumentException($"path : {path}") : path;
}
