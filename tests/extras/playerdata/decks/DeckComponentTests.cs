/*
 * Tests DeckComponent and Pile, the client's own form of a deck, against SerializableDeck, the
 * form that travels. A component takes its contents from a record, can be updated from another one
 * with the same ID and can be turned back into a record. The tests compare JSON text, the counts
 * and order of cards, and the steps of Version.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.deck;

namespace Tests;

public sealed class DeckComponentTests : ClientTest
{
    private static readonly DeckID id = new("00000000-0000-0000-0000-00000000000d");
    private static readonly ArchetypeID owl = new("00000000-0000-0000-0000-000000000001");
    private static readonly ArchetypeID fox = new("00000000-0000-0000-0000-000000000002");

    [Test]
    public void A_deck_goes_to_the_server_as_it_came_whatever_becomes_of_the_record()
    {
        var received = new SerializableDeck { DeckID = id, Name = "Night", DeckLocked = "event", Piles = { ["main"] = [owl, fox, owl], ["side"] = [] } };
        received.Attributes = new([new ReadOnlyAttribute<string>(CoreAttributes.ScreenName.Key, "Ada", null, null)]);

        // The text is taken before the record is changed below, so it shows the deck as it came.
        var text = JSON.ToJSON(received);

        var deck = new DeckComponent(received);
        // The component has its own piles: a change to the record after construction must not
        // reach the text it produces.
        received.Piles["main"][0] = fox;

        Assert.That(JSON.ToJSON(deck.ToSerializableDeck()), Is.EqualTo(text).And.Contains("Ada").And.Contains("event"));
    }

    [Test]
    public void A_deck_that_the_server_has_not_named_has_the_empty_ID()
    {
        // The JSON has no deckID. The component then shows EMPTY_DECKID, and the record is written
        // with the empty Guid instead of leaving the member out.
        var deck = JSON.Deserialize<SerializableDeck>("""{ "deckName": "New" }""")!;

        Assert.That(new DeckComponent(deck).DeckID, Is.EqualTo(SerializableDeck.EMPTY_DECKID));
        Assert.That(JSON.ToJSON(deck), Does.Contain($"\"deckID\":\"{Guid.Empty}\""));
    }

    [Test]
    public void A_pile_counts_its_cards_and_keeps_their_order()
    {
        // Made from a list, a pile keeps the sequence with its repetitions and also counts: two
        // owls and one fox.
        var cards = new Pile("main", [owl, fox, owl]);
        Assert.That(cards.ToArray(), Is.EqualTo(new[] { owl, fox, owl }));
        Assert.That(cards, Is.EquivalentTo(new Dictionary<ArchetypeID, int> { [owl] = 2, [fox] = 1 }));

        // Made from counts, a pile reads the caller's dictionary itself, so the later change to 4
        // shows through. ToArray names each card once here, whatever its count.
        var counts = new Dictionary<ArchetypeID, int> { [owl] = 2, [fox] = 1 };
        var counted = new Pile("main", counts);
        counts[fox] = 4;
        Assert.That(counted[fox], Is.EqualTo(4));
        Assert.That(counted.ToArray(), Is.EqualTo(new[] { owl, fox }));
    }

    [Test]
    public void Its_version_moves_once_for_each_real_update()
    {
        var deck = new DeckComponent(new SerializableDeck { DeckID = id, Name = "Night" });
        var version = deck.Version;

        // The record equals what the deck already holds, so Version must stay put.
        deck.UpdateWith(new() { DeckID = id, Name = "Night" });
        Assert.That(deck.Version, Is.EqualTo(version));

        deck.UpdateWith(new() { DeckID = id, Name = "Day" });
        // Version is read twice to show that reading it does not move it again.
        Assert.That(new[] { deck.Version, deck.Version }, Is.All.EqualTo(version + 1));

        deck.UpdateWith(new() { DeckID = id, Name = "Day", Piles = { ["main"] = [owl] } });
        Assert.That(deck.Version, Is.EqualTo(version + 2));
        Assert.That(deck.Piles["main"][owl], Is.EqualTo(1));
        // A record without an ID does not match the deck's, so the update is refused with an
        // exception.
        Assert.That(() => deck.UpdateWith(new()), Throws.InvalidOperationException.With.Message.EqualTo("DeckIDs do not match."));
    }
}
