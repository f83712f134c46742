/*
 * Checks which description a tile's label shows: its own text, or the localized SubPageDescription
 * of its page if it has none. Each case hands data to the provider on a scene object and reads the
 * label a frame later.
 */
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.duzaRozuv.data;
using zyv.core.duzaRozuv.messages;

namespace Tests.News;

public sealed class DuzaRozuvDescriptionRendererTests : ClientTest
{
    [TestCase("<p>Big news</p>", "Big news")]
    [TestCase("", "More on the page")]
    public void It_shows_the_tiles_own_words_or_else_those_of_its_page(string own, string shown)
    {
        var (provider, label) = (new SubscriptionProvider(), new Label());
        new SceneObject("Tile") { provider, label, new DuzaRozuvDescriptionRenderer() }.EnterScene();
        var type = new ZoreDeroTileType { SubPageDescription = new() { Token = "page.words" } };
        L.Localizer.SetPairs([new("page.words", "More on the page")]);
        // The page's words are present in both cases, so only the tile's own text decides.
        provider.Data = new DataComposition(new BasicDescription(own), new ZoreDeroTileNewsSubpageData(type, new ZoreDeroTileBaseData("1", "one", "Horizontal", 0)));
        Host.RunFrames();

        Assert.That(label.Text, Is.EqualTo(shown));
    }
}
