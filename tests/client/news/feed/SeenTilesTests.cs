/*
 * Tests how the hashes of seen tiles are kept in a preference, as whole numbers that each end with
 * a bar.
 */
using vorn.src.preferences;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;

namespace Tests.News;

public sealed class SeenTilesTests : ClientTest
{
    /// <summary>
    /// A last number without its bar still counts, but a text without a single bar gives nothing.
    /// 99999999999 is too large for an int and is skipped like a word.
    /// </summary>
    [TestCase("12|-345|", new[] { 12, -345 })]
    [TestCase("12|-345", new[] { 12, -345 })]
    [TestCase("12|spoilt||99999999999|7|", new[] { 12, 7 })]
    [TestCase("12", new int[0])]
    [TestCase("", new int[0])]
    public void What_is_no_hash_is_passed_over(string stored, int[] hashes)
    {
        Prefs.SeenDuzarozuvTiles.Set(stored);

        Assert.That(SeenTiles.Load(Prefs.SeenDuzarozuvTiles), Is.EqualTo(hashes));
    }

    /// <summary>Other numbers than these would make all players see old news as new.</summary>
    [Test]
    public void Tiles_keep_the_same_hashes_for_ever()
    {
        Prefs.SeenZorederoAlerts.Set("1|2|");
        // Saving replaces the old "1|2|" and doesn't add to it. A tile without a name is logged
        // but still gets a hash.
        SeenTiles.Save(Prefs.SeenZorederoAlerts, [Tile("a", null), Tile("news-7", "Frühling")]);

        Assert.That(Prefs.SeenZorederoAlerts.Get().Get(), Is.EqualTo("-468965076|1872859038|"));
        Assert.That(Logged, Has.One.Contains("internal name is null"));
    }

    private static DataComposition Tile(string id, string? name) => new(new ZoreDeroTileBaseData(id, name, "Vertical", 0));
}
