using localization;
using Stage;
using Vesk.utils.localization;

namespace Tricks.Older;

/// <summary>
/// The words that only the older screens show, in <c>en_US.txt</c>. They are kept apart from the game's own, which a player reads and a
/// translator translates. Whenever those are loaded anew, these are added again.
/// </summary>
internal sealed class OlderWords : Component, IOnCreated, IAfterEveryFrame
{
    private ILocalizer? texts;

    public static IReadOnlyDictionary<string, string> All { get; } = Read();

    public void OnCreated() => AfterEveryFrame();

    public void AfterEveryFrame()
    {
        if (texts == L.Localizer)
            return;
        texts = L.Localizer;
        texts.SetPairs(All);
    }

    private static Dictionary<string, string> Read()
    {
        Dictionary<string, string> words = [];
        using var file = new StreamReader(typeof(OlderWords).Assembly.GetManifestResourceStream("older words")!);
        LanguageFiles.Parse(file.ReadToEnd(), words);
        return words;
    }
}
