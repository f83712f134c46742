/*
 * Starts a match with each of two decks, notes the drawings ordered at that point, and checks that
 * the cards in sight at the first choice use only those.
 */
using Stage;
using Tricks.Matches;
using tricks.vesk.enums;

namespace Tests;

public sealed class PreparationsTests : WatchedTableTest
{
    [TestCase(TricksDeckType.GiftsReplaceTreasures)]
    [TestCase(TricksDeckType.ExtraSuit)]
    public void Every_face_that_is_dealt_was_ordered_before_the_curtain_lifted(TricksDeckType deck)
    {
        var setup = Solo();
        setup.DeckType = deck;
        Game.Start(setup);
        // Taken before the first choice and compared by reference, so an equal but separate
        // drawing fails.
        var ordered = Scenes.Find<DrawingsOfMatch>()!.Get<PreparedDrawings>()!.Drawings.ToHashSet(ReferenceEqualityComparer.Instance);

        Game.RunToChoice();
        Settle();

        Assert.That(CardsInSight, Has.Count.GreaterThan(26));
        Assert.That(CardsInSight.Where(card => !ordered.Contains(card.Look.Picture.Picture)).Select(NameOf), Is.Empty);
    }
}
