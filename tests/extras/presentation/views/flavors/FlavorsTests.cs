/*
 * Covers two components that influence which prefab a unit view is made from: an override for the
 * template and layer, and a pile's switchable sets of flavor words. The first is seen through the
 * card that Lay creates, the second through the context built from the pile and the update
 * statistics.
 */
using marro;
using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public sealed class FlavorsTests : TableTest
{
    /// <summary>
    /// Without a template the default prefab "Card" is used, yet the layer is still applied.
    /// </summary>
    [TestCase(true, "Large")]
    [TestCase(false, "Card")]
    public void An_override_sets_the_layer_with_or_without_a_template(bool hasTemplate, string expected)
    {
        var template = hasTemplate ? new SceneObject("Large").Add<UnitView>() : null;
        Lay("Hand: a", _ => new SceneObject { new UnitViewOverrideProvider { viewPrefabOverride = template, viewLayer = ViewLayers.UI } }.Add(Row()));
        Assert.That((Card("a").Name, Card("a").Layer), Is.EqualTo((expected, ViewLayers.UI)));
    }

    /// <summary>
    /// An unknown set leaves the first one, "Small", in force and reports nothing.
    /// </summary>
    [TestCase("Spread", "Large", 1)]
    [TestCase("Unheard of", "Small", 0)]
    public void A_pile_reports_when_it_changes_to_another_set_of_words(string set, string words, int reported)
    {
        var template = new SceneObject { new MultiPileFlavors { flavorSets = [new("Stacked", new(["Small"])), new("Spread", new(["Large"]))] } };
        var pile = template.Add(Row()).Copy();

        pile.Get<MultiPileFlavors>()!.Event_SetFlavorSet(set);

        Assert.That(new PrefabFlavorContext().WithPileContext(pile).ToString(), Is.EqualTo(words));
        Assert.That(Updates.GetStatistics(), Does.Contain($"\nObjects:{reported}"));
    }
}
