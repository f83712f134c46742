/*
 * Covers the keyed table and the renderer groups built from keyed items. Items are told apart by
 * reference, since both groups in the first test share one key.
 */
using marro;
using Stage;

namespace Tests;

public sealed class LocalDataManagerTests : StageTest
{
    [Test]
    public void The_last_item_of_a_key_counts_and_any_item_of_that_key_removes_it()
    {
        var (first, second) = (new NamedGroup<int> { key = "Face" }, new NamedGroup<int> { key = "Face" });
        var table = new LocalDataManager<string, NamedGroup<int>>();

        // The second item replaces the first under "Face".
        table.Ingest([first, second]);
        Assert.That(table.Get("Face"), Is.SameAs(second));

        // Removal goes by key, so passing first removes second; the repeat finds nothing and
        // returns false.
        Assert.That((table.Remove(first), table.Remove(first), table.TryGetValue("Face", out _)), Is.EqualTo((true, false, false)));
    }

    [Test]
    public void The_groups_of_a_copy_hold_the_copys_own_renderers()
    {
        var face = new SpriteRenderer();
        var copy = new SceneObject { face }.Add(new RendererHelper { groups = [new() { key = "Face", Items = [face] }] }).Copy();

        // The copy's group must point at the copied renderer, not at face.
        Assert.That(copy.GetGroup("Face")!.Items, Is.EqualTo([copy.Get<Renderer>()]));
        Assert.That(copy.GetGroup("Back"), Is.Null);
    }
}
