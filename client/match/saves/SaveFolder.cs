using System.Collections.Concurrent;
using Stage;
using Vesk.json;

namespace zyv.core.match;

/// <summary>
/// The files of saved games. A disk that fails is logged and raises nothing, and only a deletion ever removes a file:
/// what can't be read now may be readable tomorrow. Usable from any thread.
/// </summary>
internal sealed class SaveFolder
{
    private const string saveFolder = "savedgames/";
    private const string metaDataFilePath = saveFolder + "_GameMetaData";
    private const string saveFileNamePattern = "{0}.json";
    private const string legacySaveFileNamePattern = "SaveGame-{0}.json";

    private readonly string folder = Paths.AppDataPath(saveFolder);

    /// <summary>Should be deleted, but the disk holds on to them.</summary>
    private readonly ConcurrentDictionary<string, bool> leftovers = [];

    public enum Found { Readable, Nothing, DiskError }

    public string ListFile { get; } = Paths.AppDataPath(metaDataFilePath);

    public string FileOf(string name) => folder + string.Format(saveFileNamePattern, name);

    /// <summary>The name comes from a file and holds a free text, which must not lead out of the folder.</summary>
    public string LegacyFileOf(string name) => folder + string.Format(legacySaveFileNamePattern, name.Replace('/', '_').Replace('\\', '_'));

    public string[] AllFiles()
    {
        string[] files = [];
        if (Directory.Exists(folder))
            Attempt("list", folder, () => files = Directory.GetFiles(folder));
        return files;
    }

    /// <summary>A file that holds no whole record is put aside with the ending ".damaged", and counts as nothing.</summary>
    public Found Read<T>(string file, Func<T, bool> isWhole, out T? record) where T : class
    {
        record = null;
        string text;
        try
        {
            text = File.ReadAllText(file);
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return Found.Nothing;
        }
        catch (Exception exception) when (IsOfTheDisk(exception))
        {
            Log.Error($"Could not read \"{file}\": {exception.Message}");
            return Found.DiskError;
        }

        if (JSON.Deserialize<T>(text) is { } parsed && isWhole(parsed))
        {
            record = parsed;
            return Found.Readable;
        }

        Log.Error($"\"{file}\" is damaged, and is kept with the ending \".damaged\".");
        PutAside(file, ".damaged");
        return Found.Nothing;
    }

    /// <summary>Also gets a file that was to be deleted, and is needed again.</summary>
    public bool Write(string file, object record)
    {
        var isWritten = WholeFile.TryWrite(file, () => JSON.ToJSON(record));
        if (isWritten)
            leftovers.TryRemove(file, out _);
        return isWritten;
    }

    /// <summary>
    /// Whether there was such a file, and is none now. The half-written twin that a kill may have left goes too. A file that the disk
    /// holds on to is deleted by <see cref="DeleteLeftovers"/>, or else its game would be back at the next start.
    /// </summary>
    public bool Delete(string file)
    {
        if (File.Exists(file + ".new"))
            Attempt("delete", file + ".new", () => File.Delete(file + ".new"));
        if (!File.Exists(file))
            return false;
        var isGone = Attempt("delete", file, () => File.Delete(file));
        if (!isGone)
            leftovers[file] = true;
        return isGone;
    }

    public void DeleteLeftovers()
    {
        foreach (var file in leftovers.Keys)
        {
            try
            {
                File.Delete(file);
                leftovers.TryRemove(file, out _);
            }
            catch (Exception exception) when (IsOfTheDisk(exception))
            {
                // Still held. The first attempt has been logged.
            }
        }
    }

    /// <summary>Whatever was put aside before is kept too: it may be the one that the player misses.</summary>
    /// <returns>False if the file is still in its place.</returns>
    public bool PutAside(string file, string ending)
    {
        var aside = file + ending;
        for (var number = 2; File.Exists(aside); number++)
            aside = $"{file}.{number}{ending}";
        return Rename(file, aside);
    }

    /// <summary>It never takes another file's place.</summary>
    public bool Rename(string file, string to) => Attempt("rename", file, () => File.Move(file, to));

    private static bool Attempt(string verb, string path, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception) when (IsOfTheDisk(exception))
        {
            Log.Write($"Could not {verb} \"{path}\": {exception.Message}", "", LogType.Error);
            return false;
        }
    }

    private static bool IsOfTheDisk(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
