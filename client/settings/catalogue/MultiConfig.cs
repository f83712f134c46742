using System.Text;
using Stage;
using zyv.core;

namespace vorn.src.preferences;

/// <summary>
/// Brings the configuration that came with the game into the player's folder, at every start: what somebody has changed in
/// the copy doesn't last.
/// </summary>
public static class MultiConfig
{
    public const string FileName = "game.cfg";

    /// <summary>The folder with the copy. If none could be made, it holds that of an earlier start, or none.</summary>
    public static string GetDirectory() =>
        CopyInto(ZYVApplication.persistentDataPath, ZYVApplication.streamingAssetsPath, ZYVApplication.dataPath);

    /// <summary>From the first of the sources that has the file.</summary>
    internal static string CopyInto(string folder, params string[] sources)
    {
        var error = new StringBuilder();
        if (!sources.Any(source => getConfigFromURL(Path.Combine(source, FileName), Path.Combine(folder, FileName), error)))
            Logging.Debug.LogError(error.ToString());
        return folder;
    }

    /// <summary>False when the source can't be read, so that the next one is worth a try.</summary>
    private static bool getConfigFromURL(string readPath, string writePath, StringBuilder error)
    {
        byte[] contents;
        try
        {
            contents = File.ReadAllBytes(readPath);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            error.Append($"Error received when attempting to get config from the path {readPath} Error: {exception.Message}\n");
            return false;
        }

        try
        {
            if (!File.Exists(writePath) || !File.ReadAllBytes(writePath).AsSpan().SequenceEqual(contents))
                ZYVFileIO.File.WriteAllBytes(writePath, contents);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The configuration could not be copied to \"{writePath}\": {exception.Message}");
        }
        return true;
    }
}
