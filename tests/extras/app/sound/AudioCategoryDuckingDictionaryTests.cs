/*
 * Checks that a category without an entry is looked up through its parent, and that a miss gives
 * null and one log line.
 */
using marro;
using Stage.Sound;

namespace Tests.Audio;

public sealed class AudioCategoryDuckingDictionaryTests : SoundTest
{
    [TestCase("SFX", 0.25f)]
    [TestCase("VO", 1f)]
    [TestCase("Music", null)]
    public void A_category_takes_the_entry_of_its_parent(string parent, float? percent)
    {
        // The listed 7 comes back as 1; SFX gets 0.25 without being listed here.
        var table = Place(new AudioCategoryDuckingDictionary { duckingConfigs = [new() { CategoryName = "VO", DuckPercent = 7 }] });
        var child = new SoundCategory("Cards");
        new SoundCategory(parent).Add(child);

        Assert.That(table.GetConfiguration(child)?.DuckPercent, Is.EqualTo(percent));
        Assert.That(Logged, Has.Exactly(percent is null ? 1 : 0).Contains("cannot be found for Cards"));
    }
}
