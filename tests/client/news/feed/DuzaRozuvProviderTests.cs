/*
 * Tests how DuzaRozuvProvider turns a received feed into the tiles it shows. AwaitNews starts a
 * session, a loader and a provider; Receive then dispatches a feed through the session and runs
 * the host until the provider is initialized. Tile writes the JSON of one tile from a letter for
 * its type. The results are read from DuzaRozuvData and from DuzaRozuvPromptData, which holds
 * variants for the prompt without the alerts.
 */
using Vesk.json;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;
using zyv.core.duzaRozuv.messages;
using zyv.core.loader;
using zyv.core.session;

namespace Tests.News;

public sealed class DuzaRozuvProviderTests : ClientTest
{
    private DuzaRozuvProvider provider = null!;

    [SetUp]
    public void AwaitNews()
    {
        // The provider must not ask for news by itself, so that the feeds from Receive are the
        // only ones.
        provider = new DuzaRozuvProvider { requestOnStart = false };
        Managers.Add(new SessionProvider());
        Managers.Add(Loader.OverResources());
        Managers.Add(provider);
        // Lets the managers start before a message is dispatched to them.
        Host.RunFrames();
    }

    /// <param name="feed">The types of its tiles. A capital A is an alert.</param>
    [TestCase("n A n A", "A n n")]
    [TestCase("e s n", "e n")]
    [TestCase("n n n n n n n n s n e", "n n n n n n n n")]
    [TestCase("", "")]
    public void One_alert_and_eight_tiles_are_shown_at_most_and_no_offers_of_the_shop(string feed, string shown)
    {
        // From "n A n A" the first alert moves to the front and the second is dropped. Shop tiles
        // are dropped, and events are shown but logged as unsupported. With more than eight tiles
        // the rest is cut, yet an event among the rest is still logged.
        Receive([.. feed.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static type => Tile(type))]);

        var types = provider.DuzaRozuvData.Select(static tile => tile.GetOne<ZoreDeroTypeData>().ZoreDeroType[..1]);
        Assert.That(string.Join(' ', types), Is.EqualTo(shown));
        // Splitting at blanks and at A leaves the tiles that are no alerts: "A n n" gives 2.
        Assert.That(provider.DuzaRozuvPromptData, Has.Count.EqualTo(shown.Split(' ', 'A').Count(static type => type != "")));
        Assert.That((provider.HaveUnseenAlert, provider.HaveUnseenTile), Is.EqualTo((shown.Contains('A'), shown.ToLower().Contains('n'))));
        Assert.That(Logged.Count(static line => line.Contains("Event Tiles currently not supported")), Is.EqualTo(feed.Count(static type => type == 'e')));
    }

    [Test]
    public void In_the_prompt_eight_tiles_change_their_shapes_and_pictures_and_the_originals_keep_theirs()
    {
        // Each shape has a token of its own, so the picture shows which shape was chosen.
        var tile = Tile("n", """ "mainImageHorizontal":{"token":"wide"},"mainImageVertical":{"token":"high"},"mainImageRectangle":{"token":"even"}, """);
        Receive([.. Enumerable.Repeat(tile, 7)]);
        // Up to seven tiles the prompt makes each of them vertical.
        Assert.That(provider.DuzaRozuvPromptData.Select(Describe), Is.All.EqualTo("Vertical high"));

        // The eighth tile changes the layout: the first stays vertical and the other seven become
        // rectangles. The data still says horizontal, so the prompt must work on copies.
        Receive([.. Enumerable.Repeat(tile, 8)]);
        Assert.That(provider.DuzaRozuvPromptData.Select(Describe), Is.EqualTo(Enumerable.Repeat("Rectangle even", 7).Prepend("Vertical high")));
        Assert.That(provider.DuzaRozuvData.Select(Describe), Is.All.EqualTo("Horizontal wide"));

        static string Describe(DataComposition tile) => $"{tile.GetOne<ZoreDeroTileBaseData>().Layout} {tile.GetOne<TextBundleImageData>().ImageToken}";
    }

    /// <summary>
    /// The cases lack an ID, properties, a tile type or its name, hold a value of the wrong kind,
    /// or are no object. Each must cost one log line and leave the two good tiles.
    /// </summary>
    [TestCase("{}")]
    [TestCase("null")]
    [TestCase("""{"properties":{"internalName":"x","tileType":{"typeName":"news"}}}""")]
    [TestCase("""{"id":"x"}""")]
    [TestCase("""{"id":"x","properties":{"internalName":"x"}}""")]
    [TestCase("""{"id":"x","properties":{"internalName":"x","tileType":{}}}""")]
    [TestCase("""{"id":"x","properties":{"internalName":"x","priority":"high","tileType":{"typeName":"news"}}}""")]
    [TestCase("""{"id":"x","properties":{"internalName":"x","tileType":{"typeName":"news","mainTitle":["Spring"]}}}""")]
    [TestCase("7")]
    public void A_tile_that_lacks_something_or_cannot_be_read_costs_only_itself(string broken)
    {
        Receive(broken, Tile("n"), Tile("A"));

        Assert.That(provider.DuzaRozuvData, Has.Count.EqualTo(2));
        Assert.That(provider.Initialized);
        Assert.That(Logged, Has.One.Contains("is left out"));
    }

    /// <summary>
    /// A title is handed on as its token, a description as its translated text. Without tokens they
    /// are looked for under the PrefabName, and Gift finds the lower-case keys; an unknown or
    /// missing prefab gives empty texts.
    /// </summary>
    [TestCase(""" "subPageTitle":{"token":"Ho"},"subPageDescription":{"token":"Read this"}, """, "Ho", "Read this")]
    [TestCase(""" "subPageTitle":{"token":"duzarozuv.gift"},"subPageDescription":{"token":"duzarozuv.gift"}, """, "duzarozuv.gift", "A gift!")]
    [TestCase(""" "PrefabName":"Gift", """, "duzarozuv.Gift.alert.tile.header", "A gift!")]
    [TestCase(""" "PrefabName":"Unheard", """, "", "")]
    [TestCase("", "", "")]
    public void An_alert_without_words_has_those_of_the_game_or_none(string words, string name, string description)
    {
        L.Localizer.SetPairs([new("duzarozuv.gift", "A gift!"), new("duzarozuv.gift.alert.tile.header", "For you")]);
        Receive(Tile("A", words));

        var alert = provider.DuzaRozuvData[0];
        Assert.That((alert.GetOne<NameLookup>().Name, alert.GetOne<DescriptionLookup>().Description), Is.EqualTo((name, description)));
    }

    private static string Tile(string type, string more = "")
    {
        var typeName = type switch { "A" => "Alert", "e" => "event", "s" => "shop", _ => "news" };
        // The additions must end with a comma, since typeName follows them. The blanks between the
        // closing braces keep three from standing together, which would end an insertion here.
        return $$$"""{"id":"1","properties":{"internalName":"one","tileType":{ {{{more}}} "typeName":"{{{typeName}}}"} } }""";
    }

    private void Receive(params string[] tiles)
    {
        SessionProvider.Find().DispatchOfflineMessage(JSON.Deserialize<DuzaRozuvFound>($$"""{"tiles":[{{string.Join(',', tiles)}}]}""")!, sanitize: false);
        Host.RunUntil(() => provider.Initialized);
    }
}
