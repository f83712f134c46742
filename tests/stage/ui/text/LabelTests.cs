/*
 * Tests the measuring, wrapping, shrinking and cutting of labels, and the links in them. Shown
 * puts a label into a canvas of 1280 by 800 units, which its size limits and scale depend on. Most
 * results are read straight from the label without a frame, so it must lay itself out again
 * whenever its text or width has changed. Expected heights are multiples of the line height that
 * the typesetter gives for the default style.
 */
using Stage;
using Stage.UI;

namespace Tests;

public sealed class LabelTests : StageTest
{
    private const string Sentence = "Whoever wins the trick leads the next one.";

    private float LineHeight => Host.Typesetter.MetricsOf(new Label().Style).Height;

    /// <summary>
    /// A break tag starts a new line, but a line break at the very end adds none, and an empty text
    /// has no height.
    /// </summary>
    [TestCase(Sentence, 400, 1)]
    [TestCase(Sentence, 200, 2)]
    [TestCase(Sentence, 130, 3)]
    [TestCase("one<br>two", 400, 2)]
    [TestCase("<color=#ff0000ff>a line of the chat\n</color>", 400, 1)]
    [TestCase("", 400, 0)]
    public void The_height_of_a_wrapped_text_is_known_without_a_frame(string text, float width, int lines) =>
        Assert.That(Shown(new Label(text), width).RenderedSize.Y, Is.EqualTo(lines * LineHeight).Within(0.01));

    [Test]
    public void The_preferred_size_follows_text_width_and_margins()
    {
        // The margins take 10 at each side, which leaves 200 and so two lines, and add 5 above and
        // below.
        var label = Shown(new Label(Sentence) { Margins = new Border(10, 5) }, 220);
        Assert.That(label.PreferredHeight, Is.EqualTo(2 * LineHeight + 10).Within(0.01));

        label.Rectangle.Width = label.PreferredWidth;
        Assert.That(label.Layout.Lines, Has.Count.EqualTo(1));

        // The width still fits the shorter sentence, so the longer one wraps again.
        label.Text += " Or not.";
        Assert.That(label.PreferredHeight, Is.EqualTo(2 * LineHeight + 10).Within(0.01));
    }

    [Test]
    public void A_raw_text_keeps_its_tags()
    {
        var label = Shown(new Label("<b>a</b><br>") { IsRaw = true }, 400);
        Assert.That(label.Layout.Lines.Single().Length, Is.EqualTo(label.Text.Length));
    }

    [Test]
    public void What_would_be_cut_anyway_isnt_measured()
    {
        var label = Shown(new Label(new string('m', 1_000_000)) { IsRaw = true, Wraps = false, Truncates = true }, 200);
        Assert.That(label.Layout.IsTruncated);
        // A million letters would be far wider, so the upper limit proves that measuring stopped
        // early.
        Assert.That(label.PreferredWidth, Is.InRange(2000, 50_000));
    }

    [Test]
    public void A_long_text_shrinks_to_its_smallest_size_before_it_is_cut()
    {
        var label = Shown(new Label(Sentence) { Wraps = false, Truncates = true, SmallestFontSize = 12 }, 280);
        Assert.That(label.Layout.Scale, Is.InRange(0.76, 0.99));
        Assert.That(label.Layout.IsTruncated, Is.False);

        label.Rectangle.Width = 100;
        // The letters shrink from 16 to no less than 12, a scale of 0.75, and what still doesn't
        // fit is cut off.
        Assert.That((label.Layout.Scale, label.Layout.IsTruncated), Is.EqualTo((0.75f, true)));
    }

    [Test]
    public void A_link_is_found_under_a_point_of_a_scaled_screen()
    {
        (Host.Screen.Width, Host.Screen.Height) = (2560, 1600);
        // The screen has two pixels for each unit, so the label is 400 pixels wide and the link
        // ends at its right edge; the point at 250 lies to the left of it.
        var label = Shown(new Label("See <link=scoring>scoring</link>", alignment: Alignment.BottomRight), 200);

        Assert.That(label.LinkAt(new Vector2(380, 20)), Is.EqualTo("scoring"));
        Assert.That(label.LinkAt(new Vector2(250, 20)), Is.Null);
    }

    /// <summary>
    /// A limit of 13 at 96 dpi is divided by the scale of the canvas: at 1024 the scale is 0.8, and
    /// 13 / 0.8 = 16.25. At 192 dpi the limit doubles to 26. Where 16 is large enough already, it
    /// stays.
    /// </summary>
    [TestCase(1280, 96, 16)]
    [TestCase(1024, 96, 16.25f)]
    [TestCase(640, 96, 26)]
    [TestCase(1280, 192, 26)]
    [TestCase(2560, 96, 16)]
    public void Letters_keep_the_smallest_size_of_their_canvas_and_their_rectangle_follows(int width, float dpi, float size)
    {
        (Host.Screen.Width, Host.Screen.Height) = (800, 500);
        var label = Shown(new Label(Sentence), 100);
        label.gameObject.Add(new ContentFitter { Width = Fit.Preferred });
        label.Canvas!.SmallestTextSize = 13;
        Host.RunFrames();

        (Host.Screen.Width, Host.Screen.Height, Host.Screen.Dpi) = (width, width * 5 / 8, dpi);
        // The label was laid out for a screen of 800 first, so both its letters and its fitted
        // width have to follow the change.
        Host.RunFrames();

        Assert.That(label.Rectangle.Width, Is.EqualTo(Host.Typesetter.Layout(Sentence, label.Style with { Size = size }).Size.X).Within(0.1));
    }

    [Test]
    public void A_long_text_is_cut_rather_than_shrunk_below_the_smallest_size_of_its_canvas()
    {
        var label = Shown(new Label(Sentence) { Wraps = false, Truncates = true, SmallestFontSize = 8 }, 200);
        label.Canvas!.SmallestTextSize = 12;

        // The larger of the two limits counts: 12 of 16 is 0.75, although the label itself would
        // go down to 8.
        Assert.That((label.Layout.Scale, label.Layout.IsTruncated), Is.EqualTo((0.75f, true)));
    }

    private static Label Shown(Label label, float width)
    {
        new SceneObject { new Canvas { ReferenceSize = new Vector2(1280, 800) }, new SceneObject { Place.BottomLeft(0, 0, width, 100), label } }.EnterScene();
        return label;
    }
}
