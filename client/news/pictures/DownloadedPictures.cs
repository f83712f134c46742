using System.Text;
using Stage;
using vorn.src.preferences;

namespace zyv.core.duzaRozuv;

/// <summary>
/// The pictures that came with the news and stay for the next start: files in one folder, and a preference that lists them. A file
/// that isn't listed isn't ours; one that is listed but missing is downloaded again.
/// </summary>
internal static class DownloadedPictures
{
    private const char Delimiter = ',';

    public static string FolderName => FolderNameFor("Images");

    public static string FolderNameFor(string folder) => Prefs.SettingNamespace.Get().Get() is { Length: > 0 } name ? $"{folder}_{name}" : folder;

    /// <summary>The files that were there when it was last brought up to date, or were to come.</summary>
    public static HashSet<string> List() =>
        [.. Prefs.CurrentDownloadedZoreDeroImages.Get().Get().Split(Delimiter, StringSplitOptions.RemoveEmptyEntries).Where(IsFileName)];

    /// <summary>What the feed calls a picture, as the name of a file: one that leads nowhere else, on any system.</summary>
    public static string FileNameOf(string image)
    {
        var name = new StringBuilder();
        foreach (var part in Encoding.UTF8.GetBytes(image.Replace('/', '-')))
        {
            if (IsPlain((char)part) && (part != '.' || name.Length > 0))
                name.Append((char)part);
            else
                name.Append('%').Append(part.ToString("X2"));
        }
        return name.ToString();
    }

    /// <summary>Deletes all but the pictures that are needed.</summary>
    /// <returns>Those that have to be downloaded.</returns>
    public static List<string> Keep(string folder, IReadOnlyCollection<string> needed)
    {
        Directory.CreateDirectory(folder);
        var (stored, used) = (List(), needed.Select(FileNameOf).ToHashSet());
        var missing = needed.Where(image => FileNameOf(image) is var name && !(stored.Contains(name) && File.Exists(Path.Combine(folder, name)))).ToList();
        foreach (var name in stored.Except(used))
            Delete(Path.Combine(folder, name));
        Prefs.CurrentDownloadedZoreDeroImages.Set(string.Join(Delimiter, used));
        return missing;
    }

    private static void Delete(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception exception)
        {
            Log.Error($"Could not delete \"{file}\": {exception.Message}");
        }
    }

    /// <summary>The list lies in a file that anybody can change, and what it names may be deleted.</summary>
    private static bool IsFileName(string name) => name[0] != '.' && name.All(static letter => letter == '%' || IsPlain(letter));

    private static bool IsPlain(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-';
}
