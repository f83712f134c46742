/*
 * Checks that a TransformableUnitView gives a card the look that matches the flavours of the place
 * it is in. The set-up registers four looks by name, equips the card template to load them, and
 * gives flavours to the flight path, the hand and the table. The tests then move the card or
 * change the hand's flavours, and the name of the active child tells which look was chosen.
 */
using marro;
using ravirorade.match.behaviours;
using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests.match.layouts;

public sealed class TransformableUnitViewTests : FlightTest
{
    private MultiPileFlavors handFlavors = null!;

    /// <summary>
    /// Null if no child is active. SingleOrDefault throws if there are two, so an old look left
    /// active beside the new one fails the test.
    /// </summary>
    private UnitView? Look => Card("a").t.Children.SingleOrDefault(child => child.gameObject.IsActive)?.Get<UnitView>();

    [SetUp]
    public void LayTable()
    {
        foreach (var look in new[] { "Held", "Spread", "Flying", "Lying" })
            Assets.Register($"Looks/{look}", () => new SceneObject(look) { new PrefabByFlavorMetadata(), new UnitView(), new PoolableItem() }, look);
        // The template is equipped before Lay, so that the card made from it has the loader and
        // the view. A lookup without a match is expected here, for Unknown, and must not warn.
        CardTemplate.gameObject.Add(new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Looks"), warnOnLookupFailure = false });
        CardTemplate.gameObject.Add(new TransformableUnitView { container = CardTemplate.t });
        Flights.Path!.gameObject.Add(new PileFlavors { metadata = new(["Flying"]) });

        Lay("Hand: a, Table:");
        handFlavors = Pile("Hand").gameObject.Add(new MultiPileFlavors { flavorSets = [Set("Held"), Set("Spread"), Set("Unknown")] });
        Pile("Table").gameObject.Add(new PileFlavors { metadata = new(["Lying"]) });
        // The piles got their flavours after the card was laid, so the report gives the card an
        // occasion to look them up.
        Report(Mirror["a"]);

        static MultiPileFlavors.FlavorSet Set(string flavor) => new(flavor, new([flavor]));
    }

    [Test]
    public void A_card_takes_on_the_look_of_its_pile_and_of_the_path_that_it_flies_along()
    {
        Assert.That(Look!.Name, Does.StartWith("Held"));

        Start(Group("Hand", "Table", "a0"));
        Host.RunFrames(FramesOfAFlight / 2);
        Assert.That(Look!.Name, Does.StartWith("Flying"));
        Assert.That(Look.currentPosition!.MoveLayer, Is.EqualTo(MoveLayers.Moving));

        // Another full flight's worth of frames covers the remaining half with room to spare.
        Host.RunFrames(FramesOfAFlight);
        Assert.That(Look!.Name, Does.StartWith("Lying"));
        Assert.That((Look.data, Look.currentPosition!.MoveLayer), Is.EqualTo((Mirror["a"], Pile("Table").moveLayer)));
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void The_look_changes_with_the_piles_flavours_and_not_without_need()
    {
        var held = Look;
        // A report that changes nothing must keep the very same view, not replace it with an equal
        // one.
        Report(Mirror["a"]);
        Assert.That(Look, Is.SameAs(held));

        handFlavors.Event_SetFlavorSet("Spread");
        Host.RunFrames();
        Assert.That(Look!.Name, Does.StartWith("Spread"));

        // No look is registered under this flavour, so the card is left without an active one.
        handFlavors.Event_SetFlavorSet("Unknown");
        Host.RunFrames();
        Assert.That(Look, Is.Null);
    }

    [Test]
    public void A_card_that_has_been_through_its_pool_still_passes_its_layer_on()
    {
        var first = Card("a");
        // This sends the card's view through the pool and has it made again; SameAs confirms that
        // the object is the old one.
        Views.Clear();
        Views.OnDeserialize();
        Host.RunFrames(2);
        Assert.That(Card("a"), Is.SameAs(first));

        // The position is given to the card alone. The look can show the layer only if the card
        // still passes its positions on after its time in the pool.
        first.AddPosition(new UnitPosition { Parent = first.t.Parent, MoveLayer = MoveLayers.Moving });

        Assert.That(Look!.currentPosition!.MoveLayer, Is.EqualTo(MoveLayers.Moving));
    }
}
