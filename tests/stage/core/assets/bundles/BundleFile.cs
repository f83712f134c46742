/*
 * Zips named contents in memory, in the order given.
 */
using System.IO.Compression;

namespace Tests.Loading;

/// <summary>Makes a bundle for tests, or another zip file.</summary>
internal static class BundleFile
{
    public static byte[] Of(params (string Name, byte[] Content)[] files)
    {
        var zipFile = new MemoryStream();
        // Closing the archive writes the zip's central directory, so ToArray has to come after
        // this block.
        using (var archive = new ZipArchive(zipFile, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, content) in files)
            {
                // In create mode an entry must be closed before the next is opened, hence the
                // using inside the loop.
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(content);
            }
        }
        return zipFile.ToArray();
    }
}
