using Tricks.Gallery;
using Tricks.Older;

namespace Tests;

/// <summary>What only developers see takes its words from the game's texts too, but for the older screens' own.</summary>
public sealed class LocalizationTests
{
    [Test]
    public void Every_key_in_use_has_an_English_text()
    {
        (string Key, string Place)[] inUse =
        [
            .. KeysInUse.InCode([.. typeof(marro.OlderMenus).Assembly.GetTypes(), .. typeof(Showpieces).Assembly.GetTypes()]),
            .. Showpieces.ByName.Values.SelectMany(KeysInUse.OnScreens),
        ];
        KeysInUse.AssertHaveTexts(inUse.Where(static use => !OlderWords.All.ContainsKey(use.Key.ToLowerInvariant())));
    }
}
