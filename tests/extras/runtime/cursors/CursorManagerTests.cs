/*
 * Checks that the manager shows a cursor by name, only warns about an unknown name, and applies
 * Hide when a frame runs.
 */
using Stage;
using zyv.core;

namespace Tests.runtime.cursors;

public sealed class CursorManagerTests : ClientTest
{
    [Test]
    public void A_cursor_is_chosen_by_name_and_can_be_hidden_for_a_while()
    {
        var hand = new CursorDefinition { Texture = new Blank(), HotSpot = new Vector2(8, 4) };
        var cursors = new CursorManager { Cursors = [new() { Name = "hand", Cursor = hand }] };
        new SceneObject("Cursors", Finder.TAG) { hand, cursors }.EnterScene();

        cursors.SetCursor("hand");
        // The hot spot (8, 4) on a 32 by 16 texture becomes 8/32 = 0.25 and, counted from the
        // other edge, 1 - 4/16 = 0.75.
        Assert.That(Host.Screen.Cursor!.Pivot, Is.EqualTo(new Vector2(0.25f, 0.75f)));

        cursors.SetCursor("foot");
        Assert.That(Logged, Is.EqualTo(new[] { "Warning: Attempted to set cursor foot, but that cursor isn't known." }));
        cursors.Hide = true;
        Host.RunFrames(1);
        Assert.That(Host.Screen.Cursor, Is.Null);
        cursors.Hide = false;
        Host.RunFrames(1);
        Assert.That(Host.Screen.Cursor, Is.Not.Null);
    }

    /// <summary>
    /// The size matters for the pivot; the image itself is empty.
    /// </summary>
    private sealed class Blank() : Texture("blank", 32, 16)
    {
        public override byte[] ToPng(float scale) => [];
    }
}
