/*
 * Checks how FlavoredLayout shares out the cards of the Board pile among areas by flavour.
 * LayBoard makes an area from each part of a string split at '|', with the words of the part as
 * its flavours, and hands the areas to the layout in that order. Places then tells which object
 * each card hangs under. A word with '!' suits cards that lack the flavour.
 */
using marro;
using ravirorade.match.obel;
using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests.match.layouts;

/// <summary>A card's name is its only flavour here.</summary>
public sealed class FlavoredLayoutTests : FlightTest
{
    private readonly List<PileFlavors> areas = [];

    private string Places => string.Join(", ", Pile("Board").views.Select(card => $"{card.data!.EntityName} in {card.t.Parent!.Name}"));

    /// <summary>
    /// Here card a suits both areas and goes to the one with two conditions, while b suits neither
    /// and stays on the board. In the next case both areas have one condition, so the first wins.
    /// In the last, b lacks x and goes to the second area.
    /// </summary>
    [TestCase("a|a !b", "a in a !b, b in Board")]
    [TestCase("!b|a", "a in !b, b in Board")]
    [TestCase("a|!x", "a in a, b in !x")]
    public void A_card_goes_to_the_most_particular_area_that_suits_it_and_among_equals_to_the_first(string flavors, string expected)
    {
        LayBoard("Board: a b", flavors);

        Assert.That(Places, Is.EqualTo(expected));
    }

    [Test]
    public void An_area_shows_only_while_it_holds_cards_and_places_them_by_its_own_layout()
    {
        LayBoard("Board: a, Hand: b", "a|b", withSlots: true);
        Assert.That(areas.Select(area => area.gameObject.IsActive), Is.EqualTo(new[] { true, false }));

        Start(Group("Hand", "Board", "b1"));
        Host.RunFrames(10);
        // A card below an inactive area would be inactive in the hierarchy too, so the area of b
        // has to be shown before the card arrives.
        Assert.That(Card("b").gameObject.IsActiveInHierarchy, "It flies unseen.");
        Host.RunFrames(2 * FramesOfAFlight);
        Start(Group("Board", "Hand", "a0"));
        Host.RunFrames(2 * FramesOfAFlight);

        Assert.That(areas.Select(area => area.gameObject.IsActive), Is.EqualTo(new[] { false, true }));
        // The parent is the slot and not the area, which shows that the area's own layout placed
        // the card.
        Assert.That(Places, Is.EqualTo("b in slot of b"));
        AssertAtRest();
    }

    [Test]
    public void A_view_that_comes_back_as_another_card_has_left_its_old_area()
    {
        LayBoard("Board: b", "a|b");
        var view = Card("b");

        // The despawned view goes back to its pool and is taken out again for card a, as SameAs
        // confirms. Were its place as b still remembered, a would turn up in the wrong area.
        view.poolable.Despawn();
        Mirror.Remove(Mirror["b"].EntityID);
        Pile("Board").CreateViews([AddToMirror("a", "Board")], null);
        Host.RunFrames(2);

        Assert.That(Card("a"), Is.SameAs(view));
        Assert.That(Places, Is.EqualTo("a in a"));
    }

    private void LayBoard(string table, string flavorsOfAreas, bool withSlots = false)
    {
        areas.Clear();
        var board = new SceneObject();
        foreach (var flavors in flavorsOfAreas.Split('|'))
        {
            var area = new SceneObject(flavors);
            areas.Add(area.Add(new PileFlavors { metadata = new PrefabFlavorsMetaData(flavors.Split(' ')) }));
            if (withSlots)
            {
                var slot = new SceneObject($"slot of {flavors}");
                area.Add(slot);
                area.Add(new tricks.match.TakenTricksViewLayout { slots = [slot.transform] });
            }
            board.Add(area);
        }
        board.Add(new FlavoredLayout { flavoredContainers = [.. areas], disablePileOnEmpty = true });
        // Board gets a pile view on the object that already carries the areas and their layout;
        // for other names the function returns null.
        Lay(table, name => name == "Board" ? board.EnterScene().Add<LayoutPileView>() : null);
    }
}
