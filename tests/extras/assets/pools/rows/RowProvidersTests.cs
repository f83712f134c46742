/*
 * Fills a list through prefab providers and reads back which rows are shown and which wait in the
 * pool.
 */
using Stage;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

public sealed class RowProvidersTests : RowProviderTest
{
    [Test]
    public void Alternating_templates_stripe_the_list()
    {
        // The first row takes secondPrefab, so three rows give Dark, Light, Dark.
        MakeList(new AlternatingPrefabProvider { firstPrefab = Template("Light"), secondPrefab = Template("Dark") });
        Show("abc");
        Assert.That(Shown, Is.EqualTo("Dark a, Light b, Dark c"));
    }

    [Test]
    public void Free_rows_wait_where_they_are_told_and_no_more_than_may()
    {
        var waiting = new SceneObject("Waiting").EnterScene().transform;
        MakeList(new PooledSinglePrefabProvider { prefab = Template("Row"), initialPoolSize = 1, maxPoolSize = 2, defaultInstanceParent = waiting });
        Assert.That(waiting.Children, Has.Count.EqualTo(1));

        Show("abc");
        // The row made in advance is used as well. Of the three freed later, maxPoolSize keeps
        // two.
        Assert.That((Shown, waiting.Children.Count), Is.EqualTo(("Row a, Row b, Row c", 0)));
        Show("");
        Assert.That(waiting.Children, Has.Count.EqualTo(2));
    }
}
