using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Vesk.attributes;
using Vesk.utils.localization;

namespace Tests.Deck;

public class CardTests
{
    [TestCase(TricksDeckType.Standard, "Bells Keys Moons", "1 2 3 4 5 6 7 8 9 10 11")]
    [TestCase(TricksDeckType.OnlyOneThroughSeven, "Bells Keys Moons", "1 2 3 4 5 6 7")]
    [TestCase(TricksDeckType.OnlyOneThroughFive, "Bells Keys Moons", "1 2 3 4 5")]
    [TestCase(TricksDeckType.GiftsReplaceTreasures, "Bells Keys Moons", "1 2 3 4 5 6 8 9 10 11 7")]
    [TestCase(TricksDeckType.ExtraSuit, "Bells Keys Moons Hat", "1 2 3 4 5 6 7 8 9 10 11")]
    public void A_deck_lies_suit_by_suit_before_it_is_shuffled(TricksDeckType deck, string suits, string ranks) => Assert.That(
        deck.StartingDeckCards().Select(card => card.ToString()),
        Is.EqualTo(from suit in suits.Split() from rank in ranks.Split() select $"{rank} of {suit}"));

    [TestCase("K1", "Swan", "9ae00fb8-d9b9-4c4c-976b-a61b59bb1b9c")]
    [TestCase("K3", "Quorl", "9657078b-1ff6-4593-85fc-488af7101b2b")]
    [TestCase("K5", "Woodcutter", "4c79b587-7823-4160-bd71-35953729206f")]
    [TestCase("K7", "Treasure", "7817b357-74fd-4ad0-9b8c-9dde0e764668")]
    [TestCase("K9", "Witch", "9554c7ce-a2e6-4f1d-b28b-dc829f55a669")]
    [TestCase("K11", "Monarch", "966e2125-8281-4710-a2d4-c9879ccdefb0")]
    [TestCase("K7", "Gift", "a3ab4041-40df-4cc6-a2cc-bfab98bd473e", TricksDeckType.GiftsReplaceTreasures)]
    [TestCase("K4", null, "aa679115-a1b8-47e4-a8c5-6cabce53b7d6")]
    public void A_client_is_told_the_kind_of_each_card(string face, string? power, string kind, TricksDeckType deck = default)
    {
        var card = new TricksTable(TricksTable.Deal("B2 B4", "B6 B8", deckType: deck)).Start().Card(face).Serialize().Attributes!;

        Assert.That(card.GetAttributeValue(CoreAttributes.ArchID, null)?.ToString(), Is.EqualTo(kind));
        Assert.That(card.GetAttributeValue(TricksAttributes.SpecialCardName, null), Is.EqualTo(power));
        Assert.That(card.GetAttributeValue(CoreAttributes.Name, null)?.ID, Is.EqualTo(power is null ? null : $"cards.{power.ToLower()}.name"));
        Assert.That(card.GetAttributeValue(TricksAttributes.UnitType, 0), Is.EqualTo(2));
    }

    [Test]
    public void A_Monarch_names_its_suit_also_after_a_save()
    {
        var table = new TricksTable(TricksTable.Setup(people: 2), saves: true).Start().Resume();

        var description = (LocalizableTextVariables)table.Card("M11").GetAttributeValue(JYAttributes.Description, null)!;

        Assert.That(description.ID, Is.EqualTo("cards.monarch.description"));
        Assert.That(description.TextVars!.Apply("[suit]"), Is.EqualTo("<sprite name=\"Moons\">"));
    }

    [Test]
    public void A_Gift_is_another_card_than_the_Treasure_of_its_suit()
    {
        var gift = new TricksTable(TricksTable.Deal("B2 B4", "B6 B8", deckType: TricksDeckType.GiftsReplaceTreasures)).Start().Card("K7");
        var treasure = new StartingCard(7, TricksSuits.Keys);

        Assert.That(new StartingCard(gift).altArchetypeID, Is.EqualTo(Gift.archID));
        Assert.That(new StartingCard(gift).Matches(gift));
        Assert.That(treasure.Matches(gift), Is.False);
        Assert.That(new HashSet<StartingCard> { treasure, new(7, TricksSuits.Keys, Treasure.archID), new(gift) }, Has.Count.EqualTo(2));
    }
}
