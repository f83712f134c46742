/*
 * Checks the name and layer of a card laid in a pile whose override provider sets a layer, with
 * and without a template.
 */
using marro;
using Stage;

namespace Tests;

public sealed class UnitViewOverrideProviderTests : TableTest
{
    /// <summary>
    /// The layer must be applied even when the default "Card" prefab is used.
    /// </summary>
    [TestCase(true, "Large")]
    [TestCase(false, "Card")]
    public void It_sets_the_layer_with_or_without_a_template(bool hasTemplate, string expected)
    {
        var template = hasTemplate ? new SceneObject("Large").Add<UnitView>() : null;
        Lay("Hand: a", _ => new SceneObject { new UnitViewOverrideProvider { viewPrefabOverride = template, viewLayer = ViewLayers.UI } }.Add(new Row()));
        Assert.That((Card("a").Name, Card("a").Layer), Is.EqualTo((expected, ViewLayers.UI)));
    }
}
