/*
 * Checks components that derive one rectangle, or a collider, from something else: the safe area,
 * the children of a layout, a rectangle or a text. Each test builds the object on Screen, runs a
 * frame and compares the resulting sizes and offsets, which are worked out by hand except for the
 * text height.
 */
using lib.src.ui;
using ravirorade;
using ravirorade.ui;
using Stage;
using Stage.UI;
using zyv.core.ui.zelu;

namespace Tests.ui.widgets.sizing;

public sealed class SizingTests : WidgetTest
{
    [Test]
    public void A_panel_keeps_its_share_clear_of_a_cut_out_wherever_that_turns_up()
    {
        Managers.Add<SafeAreaManager>();
        Screen.Get<Canvas>()!.ReferenceSize = new Vector2(640, 400);
        var panel = Place.Fill();
        Host.Screen.UnsafeEdges = new Border { Top = 100 };
        // The fourth share belongs to the top edge, the others are whole. At half a canvas unit
        // per pixel, 100 at the top become 100 * 0.5 * 0.5 = 25.
        Screen.Add(new SceneObject { panel, new SafeAreaTransform { percentages = new Rect(1, 1, 1, 0.5f) } });
        Host.RunFrames();
        Assert.That((panel.OffsetMin, panel.OffsetMax), Is.EqualTo((Vector2.Zero, new Vector2(0, -25))));

        // The cut-out moves while the panel is in use, so the old top offset has to go back to 0
        // as the other three sides are set.
        Host.Screen.UnsafeEdges = new Border { Left = 100, Bottom = 20, Right = 40 };
        Host.RunFrames();
        Assert.That((panel.OffsetMin, panel.OffsetMax), Is.EqualTo((new Vector2(50, 10), new Vector2(-20, 0))));
    }

    [TestCase(false, new[] { 0, 120, 0, 120, 0 })]
    [TestCase(true, new[] { 120, 0, 120, 0, 120 })]
    public void A_zipper_raises_every_other_child(bool beginStaggered, int[] bottoms)
    {
        var zipper = new ZipperLayout { staggerSize = new Vector2(10, 20), beginStaggered = beginStaggered, Alignment = Alignment.Bottom };
        var row = Screen.Add(new SceneObject { Place.BottomLeft(0, 0, 640, 220), zipper });
        var children = bottoms.Select(_ => row.Add(new SceneObject { Place.Centre(100, 100), new LayoutElement { PreferredWidth = 100 } })).ToList();
        Host.RunFrames();

        // Five children of 100 with four gaps of 10 are 540 wide; two heights of 100 and a stagger
        // of 20 make 220. Centred in 640, the first child begins at (640 - 540) / 2 = 50, and each
        // one after it 110 further on. A raised child stands at 100 + 20 = 120.
        Assert.That(zipper.Rectangle.PreferredSize, Is.EqualTo(new Vector2(540, 220)));
        Assert.That(children.Select(child => ((RectangleTransform)child.transform).ScreenArea.Corner), Is.EqualTo(bottoms.Select((y, i) => new Vector2(50 + i * 110, y))));
    }

    [Test]
    public void A_collider_follows_its_rectangle_and_keeps_its_depth()
    {
        var (rectangle, collider) = (Place.BottomLeft(0, 0, 100, 40), new BoxCollider { Size = new Vector3(1, 1, 7), Centre = new Vector3(0, 0, 3) });
        Screen.Add(new SceneObject { rectangle, collider, new RectTransformBoxColliderSync() });
        rectangle.SetSize(Axis.Horizontal, 200);
        Host.RunFrames();
        // The rectangle is measured from its lower left corner, so the centre lies at half of 200
        // and 40. The depth of 7 and its offset of 3 are kept.
        Assert.That((collider.Size, collider.Centre), Is.EqualTo((new Vector3(200, 40, 7), new Vector3(100, 20, 3))));
    }

    [Test]
    public void A_container_is_as_high_as_the_wrapped_text_and_a_margin()
    {
        var (container, label) = (Place.Centre(80, 1), new Label("A text of a good many lines"));
        Screen.Add(new SceneObject { container, new SceneObject { Place.Fill(), label, new RectTransformTextResize { container = container, margin = 12 } } });
        Host.RunFrames();
        // The height is that of the text wrapped at the container's width of 80, which must itself
        // stay as it is.
        Assert.That(container.Size, Is.EqualTo(new Vector2(80, label.HeightAt(80) + 12)));
    }
}
