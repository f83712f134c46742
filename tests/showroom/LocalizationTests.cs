using Tricks.Gallery;

namespace Tests;

/// <summary>What only developers see takes its words from the game's texts too.</summary>
public sealed class LocalizationTests
{
    [Test]
    public void Every_key_in_use_has_an_English_text() => KeysInUse.AssertHaveTexts(
    [
        .. KeysInUse.InCode([.. typeof(marro.OlderMenus).Assembly.GetTypes(), .. typeof(Showpieces).Assembly.GetTypes()]),
        .. Showpieces.ByName.Values.SelectMany(KeysInUse.OnScreens),
    ]);
}
