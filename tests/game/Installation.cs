namespace Tests;

/// <summary>The program in another folder, where a test may change a part of it. The rest are links.</summary>
internal static class Installation
{
    public static string Without(string part, string folder) => Link(AppContext.BaseDirectory, folder, part);

    public static string With(IReadOnlyDictionary<string, string> configuration, string folder)
    {
        Without("content", folder);
        var content = Link(Path.Combine(AppContext.BaseDirectory, "content"), Path.Combine(folder, "content"), "game.cfg");
        File.WriteAllLines(Path.Combine(content, "game.cfg"), configuration.Select(line => $"{line.Key} = {line.Value}"));
        return folder;
    }

    private static string Link(string original, string folder, string omitted)
    {
        Directory.CreateDirectory(folder);
        foreach (var entry in new DirectoryInfo(original).EnumerateFileSystemInfos().Where(entry => entry.Name != omitted))
        {
            // The runtime would follow a link to the program back to the complete folder.
            var place = Path.Combine(folder, entry.Name);
            if (entry.Name.StartsWith("ThirteenTricks."))
                File.Copy(entry.FullName, place);
            else
                File.CreateSymbolicLink(place, entry.FullName);
        }
        return folder;
    }
}
