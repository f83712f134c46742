/*
 * Tests how Collection counts cards by way of TrellCollectionSource. Load connects the two, opens
 * a session and waits for the first counts: two tradable owls and one that is not, and no fox.
 * Most later changes go through After, which sends one message, waits until the source's Version
 * moves and compares the counts along with the number of version steps.
 */
using Services;
using Vesk.utils.ids;
using zyv.core.collection;
using zyv.core.collection.messages.incoming;
using zyv.core.commerce.messages.incoming;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class TrellCollectionSourceTests : SessionServerTest
{
    private static readonly ArchetypeID owl = new("00000000-0000-0000-0000-000000000001");
    private static readonly ArchetypeID fox = new("00000000-0000-0000-0000-000000000002");

    private Collection collection = null!;
    private TrellCollectionSource source = null!;
    private ServedSession served = null!;

    [SetUp]
    public void Load()
    {
        Server.On("GetCollectionCount", (session, _) => session.Send(new CollectionCountFound { collectionCountList = [Count(owl, 2, 1), Count(fox, 0, 0)] }));
        collection = Managers.Add(new Collection());
        source = new TrellCollectionSource(Hub);
        collection.SetSource(source);
        served = FeedHub();
        // Before anything is loaded a count reads as zero instead of throwing.
        Assert.That((collection.Initialized, collection.GetTotalCount(owl)), Is.EqualTo((false, 0)));

        collection.Request();
        Await(() => collection.Initialized);
    }

    [Test]
    public void It_counts_what_the_player_owns()
    {
        // The server did list fox, but with zero of both kinds, and such a card gets no entry.
        Assert.That(collection.Data.Keys, Is.EqualTo(new[] { owl }));
        Assert.That((collection.GetTradeableCount(owl), collection.GetNontradableCount(owl), collection.GetTotalCount(owl)), Is.EqualTo((2, 1, 3)));
        Assert.That(collection.GetTotalCount(fox), Is.Zero);
    }

    [Test]
    public void It_follows_every_card_that_comes_or_goes()
    {
        // Owl starts at 2+1 and gains one of each kind, which makes 3+2. The whole message is one
        // version step, however many cards it holds.
        After(new ItemsAddedToCollection { Items = [Card(owl), Card(owl, isTradable: false), Card(fox)] }, "owl 3+2, fox 1+0", versions: 1);
        After(new ItemsRemovedFromCollection { Items = [Card(owl)] }, "owl 2+2, fox 1+0", versions: 1);
        // Here each entry carries numbers: owl loses 1 tradable and 2 others, from 2+2 to 1+0, and
        // fox falls to zero and disappears.
        After(new ItemsRemovedFromCollectionById { Items = [Count(owl, 1, 2), Count(fox, 1, 0)] }, "owl 1+0", versions: 1);
        // Opening uses up the product, so owl goes from 1 to 0, and then the two foxes are added.
        // Removing and adding are a version step each.
        After(new ProductsOpened { Products = [Card(owl)], Items = [Card(fox), Card(fox)] }, "fox 2+0", versions: 2);
        // With DecrementItemCount set to false the opened fox stays, so only the addition of owl
        // counts, as a single step.
        After(new ProductsOpened { Products = [Card(fox)], Items = [Card(owl)], AdditionalData = new() { ["DecrementItemCount"] = false } }, "owl 1+0, fox 2+0", versions: 1);
    }

    [Test]
    public void A_count_below_zero_is_none_and_the_server_hears_of_it()
    {
        // There is no fox to take, so its nontradable count becomes -1. The collection shows no
        // entry for it, while the log and the server are told the negative value.
        After(new ItemsRemovedFromCollection { Items = [Card(fox, isTradable: false)] }, "owl 2+1", versions: 1);

        Await(() => served.Heard[^1].Contains("LogClientError"));
        Assert.That(served.Heard[^1], Does.Contain($$"""{"ArchetypeID":"{{fox}}","IsTradable":"False","Value":"-1"}"""));
        Assert.That(Logged, Has.One.Contains($"Collection negative: {fox}, Count.Nontradable = -1"));
    }

    [Test]
    public void A_disconnect_leaves_nothing_until_the_next_session()
    {
        var version = source.Version;
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !collection.Initialized);
        // The counts are gone although Version has not moved, so Version alone does not tell of a
        // disconnect.
        Assert.That((collection.GetTotalCount(owl), source.Version), Is.EqualTo((0, version)));
        Assert.That(collection.Request, Throws.InvalidOperationException);

        FeedHub();
        collection.Request();
        Await(() => collection.Initialized);
        Assert.That(collection.GetTotalCount(owl), Is.EqualTo(3));
    }

    /// <summary>
    /// Lists owl before fox as "tradable+nontradable" and leaves out cards without an entry, so a
    /// missing name in the expected text means that the card must be gone.
    /// </summary>
    private void After(object message, string expected, ulong versions)
    {
        var version = source.Version;
        served.Send(message);
        Await(() => source.Version != version);

        var counts = new[] { ("owl", owl), ("fox", fox) }
            .Where(card => collection.CardCounts.ContainsKey(card.Item2))
            .Select(card => $"{card.Item1} {collection.GetTradeableCount(card.Item2)}+{collection.GetNontradableCount(card.Item2)}");
        Assert.That((string.Join(", ", counts), source.Version - version), Is.EqualTo((expected, versions)));
    }

    private static CollectionCount Count(ArchetypeID id, int tradable, int nontradable) =>
        new() { archetypeID = id, tradable = tradable, nontradable = nontradable };

    private static Item Card(ArchetypeID id, bool isTradable = true) => new() { ArchetypeID = id, IsTradable = isTradable };
}
