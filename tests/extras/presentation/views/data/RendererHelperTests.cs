/*
 * Checks that copying a scene object redirects the renderers listed in its groups to the copy's
 * own, and that an unknown key gives null.
 */
using marro;
using Stage;

namespace Tests;

public sealed class RendererHelperTests : StageTest
{
    [Test]
    public void The_groups_of_a_copy_hold_the_copys_own_renderers()
    {
        var face = new SpriteRenderer();
        var copy = new SceneObject { face }.Add(new RendererHelper { groups = [new() { key = "Face", Items = [face] }] }).Copy();

        Assert.That(copy.GetGroup("Face")!.Items, Is.EqualTo([copy.Get<Renderer>()]));
        Assert.That(copy.GetGroup("Back"), Is.Null);
    }
}
