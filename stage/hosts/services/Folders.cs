namespace Stage;

/// <summary>Where the game keeps its files. Two games on one machine can each have their own.</summary>
/// <param name="Persistent">Preferences, saved games: kept for ever.</param>
/// <param name="Streaming">Files that came with the game; only read.</param>
/// <param name="Temporary">May be emptied at any time.</param>
public sealed record Folders(string Persistent, string Streaming, string Temporary)
{
    private const string OwnMark = ".made-by-the-game";

    private static string OwnFiles => Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The folder that the system provides for this user, made or not; the system's temporary folder is open to all others.</summary>
    public static string PlaceForUser(string game) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), game);

    /// <summary>Everything that is written goes below one folder.</summary>
    public static Folders In(string folder) =>
        new(Make(Path.Combine(folder, "data")), OwnFiles, Make(Path.Combine(folder, "temporary")));

    /// <summary>Whether <see cref="In"/> made it, in this run or an earlier one. One that was there before may hold anybody's files.</summary>
    public static bool IsOwn(string folder) => File.Exists(Path.Combine(folder, OwnMark));

    private static string Make(string folder)
    {
        var isNew = !Path.Exists(folder);
        folder = Directory.CreateDirectory(folder).FullName;
        if (isNew)
            File.WriteAllBytes(Path.Combine(folder, OwnMark), []);
        return folder;
    }
}
