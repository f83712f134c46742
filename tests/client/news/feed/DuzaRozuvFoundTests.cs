/*
 * Tests how the JSON of a news feed becomes a DuzaRozuvFound, both bare and inside an envelope
 * with a name and a value. Both forms must give the same tile.
 */
using Vesk.json;
using zyv.core.duzaRozuv.messages;
using zyv.core.trellServer;

namespace Tests.News;

public sealed class DuzaRozuvFoundTests : ClientTest
{
    /// <summary>
    /// The platforms mix a known name with an unknown one and a number, and neither of these may
    /// spoil the reading of the tile.
    /// </summary>
    private const string Feed =
        """
        {"tiles":[{"id":"7","release":"now","properties":{"internalName":"spring","layout":"large","priority":3,
          "platforms":["Linux","AFridgeOfTomorrow",11],"tileType":{"typeName":"News","endTime":1900000000000,
          "mainTitle":{"token":"t","bundle":{"en_US":"Spring"}},"PrefabName":"Gift","predicates":{"productIds":["a","b"]}}}}]}
        """;

    /// <summary>
    /// Feed is a constant, which allows it inside an attribute; the doubled dollar sign leaves
    /// single braces to the JSON.
    /// </summary>
    [TestCase(Feed)]
    [TestCase($$"""{"name":"DuzaRozuvFound","value":{{Feed}}}""")]
    public void A_feed_is_read_bare_or_in_an_envelope_also_with_a_platform_that_nobody_knows(string json)
    {
        var tile = JSON.Deserialize<DuzaRozuvFound>(json)!.Tiles![0]!;
        var type = tile.Properties!.TileType!;

        // The title comes from the en_US entry of its bundle, and the missing time to live stays
        // at its default.
        Assert.That((tile.TileID, tile.Properties.InternalName, tile.Properties.Priority), Is.EqualTo(("7", "spring", 3)));
        Assert.That((type.typeName, type.PrefabName, type.MainTitle!.Text.ID), Is.EqualTo(("News", "Gift", "Spring")));
        Assert.That((type.EndTime, type.TimeToLive), Is.EqualTo((new TrellTime(1_900_000_000_000), default(TrellTime))));
        Assert.That(type.Predicate!.ProductIds, Is.EqualTo(["a", "b"]));
    }
}
