using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;

namespace Stage;

/// <summary>
/// Writes a file beside the old one and forces it to the disk before it takes the old one's place. A kill or a loss of power so leaves
/// the old one or the new one. Usable from any thread.
/// </summary>
public static class WholeFile
{
    private static readonly TimeSpan PatienceWithOthers = TimeSpan.FromSeconds(1);
    private static readonly ConcurrentDictionary<string, Lock> writing = [];
    private static readonly HashSet<string> refused = [];

    static WholeFile() => Host.Made += refused.Clear;

    /// <summary>None if there is no such file. Whoever looks through new files, such as a virus scanner, holds each for a moment only.</summary>
    /// <param name="isPatient">Waits for up to a second until another program lets go of the file.</param>
    public static string? Read(string path, bool isPatient = true)
    {
        for (var began = Stopwatch.GetTimestamp(); ; Thread.Sleep(20))
        {
            try
            {
                return File.ReadAllText(path);
            }
            catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException
                && isPatient && Stopwatch.GetElapsedTime(began) < PatienceWithOthers)
            {
            }
        }
    }

    /// <summary>Throws what the disk does.</summary>
    /// <param name="isSecret">Nobody but its owner can read it, also while it is written.</param>
    public static void Write(string path, Action<Stream> write, bool isSecret = false)
    {
        var newFile = path + ".new";

        // Nobody waits for the write before, and two at once would share the new file.
        lock (writing.GetOrAdd(Path.GetFullPath(path), static _ => new Lock()))
        {
            using (var file = isSecret ? CreateForOwner(newFile) : File.Create(newFile))
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            File.Move(newFile, path, overwrite: true);
        }
    }

    private static FileStream CreateForOwner(string path)
    {
        // One that was left over would keep its rights.
        File.Delete(path);

        // On Windows the folder belongs to the user already.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }

    /// <summary>
    /// For what the player has done: whoever writes it keeps it, and tries again later. A full disk refuses one file after another, and
    /// each of them often, so only the first refusal is an error, until every file has got through.
    /// </summary>
    public static bool TryWrite(string path, Func<string> text)
    {
        try
        {
            var bytes = Encoding.UTF8.GetBytes(text());
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            Write(path, file => file.Write(bytes));
            lock (refused)
                refused.Remove(path);
            return true;
        }
        catch (Exception fault)
        {
            lock (refused)
            {
                if (refused.Add(path))
                    Log.Write($"Could not write \"{path}\", so what you do now may be lost: {fault.Message}", "", refused.Count == 1 ? LogType.Error : LogType.Warning);
            }
            return false;
        }
    }
}
