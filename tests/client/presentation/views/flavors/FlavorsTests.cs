/*
 * Checks how a move is turned into a list of flavors and how flavors choose the template of a
 * card. The first test builds piles with different markings and compares the text of the context
 * made from a move. The second registers templates under tags, lays a hand with them and reads the
 * names of the views that were spawned.
 */
using marro;
using Stage;
using Vesk.attributes;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public sealed class FlavorsTests : TableTest
{
    /// <summary>
    /// The sequence name comes first. With both piles known it is a Move, without a source an
    /// Introduce, and without a target nothing more is said, not even the source.
    /// </summary>
    [TestCase("Deck", "Hand", "Draw, Move, FromStock, ToHand")]
    [TestCase("Hand", "Hand", "Draw, Move, FromHand, ToHand")]
    [TestCase(null, "Deck", "Draw, Introduce, ToStock")]
    [TestCase("Deck", "Covered", "Draw, Move, FromStock, ToCovered, Hidden")]
    [TestCase("Deck", "Wordless", "Draw, Move, FromStock, ToWordless")]
    [TestCase("Deck", null, "Draw")]
    public void A_move_is_described_by_its_sequence_and_its_piles(string? from, string? to, string expected)
    {
        Lay("Deck:, Hand:, Covered:, Wordless:", name => name switch
        {
            "Deck" => new SceneObject { new PileFlavors() }.Add(new HiddenPile { destinationID = "Stock" }),
            "Covered" => new SceneObject { new PileFlavors { metadata = new(["Hidden"]) } }.Add(new Row()),
            "Wordless" => new HiddenPile(),
            _ => null,
        });
        var move = new FlavoredVFXMoveContext([], [], from is null ? null : Pile(from), to is null ? null : Pile(to)) { sequenceName = "Draw" };

        Assert.That(new PrefabFlavorContext().WithMoveContext(move).ToString(), Is.EqualTo(expected));
        Assert.That(new PrefabFlavorContext().WithMoveContext(move.WithFlavor("Sparks")).ToString(), Is.EqualTo($"{expected}, Sparks"));
    }

    [Test]
    public void Each_card_gets_the_template_that_suits_its_pile_its_name_and_its_tags_or_else_the_default()
    {
        // Each template is named by its tags, and the split makes "Small a" need two flavors,
        // Small and a.
        foreach (var tags in new[] { "Small a", "Gold", "Large" })
            Assets.Register($"Cards/{tags}", () => new SceneObject(tags) { new PrefabByFlavorMetadata(), new UnitView() }, tags.Split(' '));
        var provider = new FlavoredUnitViewProvider();
        // The pile gives every card Small. Card a adds its name and fits "Small a"; c fits no
        // template and gets the default Card, so the warning for failed lookups is turned off.
        Lay("Hand: a b c", _ => new SceneObject
        {
            provider,
            new PileFlavors { metadata = new(["Small"]) },
            new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Cards"), warnOnLookupFailure = false },
        }.Add(new Row()));
        var vfxTags = new MutableAttributes().GetAttribute(CoreAttributes.VFXTags);
        // The part reads the attribute when asked: it has no flavors yet and gets Gold from the
        // next line on.
        Assert.That(Mirror["b"].Add(new VFXTagsPrefabLookupData(vfxTags)).Flavors, Is.Empty);
        vfxTags.Value = ["Gold"];

        // The cards were laid before b had its tag, so the views are made anew to let it count.
        Views.OnDeserialize();

        Assert.That(Pile("Hand").views.Select(view => view.Name), Is.EqualTo(["Small a", "Gold", "Card"]));
        Assert.That(provider.GetUnitView(null, new PrefabFlavorContext("Unheard of"), fallbackToDefault: false), Is.Null);
    }
}
