using localization;
using Vesk.utils.localization;

namespace Tricks.Older;

/// <summary>
/// The words that only the older screens show, in <c>en_US.txt</c>. They are kept apart from the game's own, which a player reads and a
/// translator translates.
/// </summary>
internal static class OlderWords
{
    public static IReadOnlyDictionary<string, string> All { get; } = Read();

    /// <summary>After the game's own have been loaded.</summary>
    public static void Add() => L.Localizer.SetPairs(All);

    private static Dictionary<string, string> Read()
    {
        Dictionary<string, string> words = [];
        using var file = new StreamReader(typeof(OlderWords).Assembly.GetManifestResourceStream("older words")!);
        LanguageFiles.Parse(file.ReadToEnd(), words);
        return words;
    }
}
