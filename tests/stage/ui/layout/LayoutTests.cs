/*
 * Tests how layout groups measure and place their children, and when they do it again. Show puts a
 * group into an area 300 high, runs the frames that lay it out and returns its rectangle; Spans
 * then turns the children's places into a short text to compare. Later tests change something in a
 * finished layout and check that the new sizes arrive in time, or that no pass runs without need.
 */
using Stage;
using Stage.UI;

namespace Tests;

public sealed class LayoutTests : StageTest
{
    /// <summary>
    /// The spacing takes 10. Of 50, 40 remain, less than the minimums of 20 and 40, which are kept
    /// nonetheless. Of 120, 110 remain: 50 above the minimums, half of the 100 still wished for, so
    /// each gets half of its wish. Of 290, 280 remain: 120 above the preferences, shared 1 to 3 as
    /// 30 and 90.
    /// </summary>
    [TestCase(50, "0+20 30+40")]
    [TestCase(120, "0+60 70+50")]
    [TestCase(170, "0+100 110+60")]
    [TestCase(290, "0+130 140+150")]
    public void A_row_hands_out_minimums_then_preferences_then_shares(float width, string expected)
    {
        var row = Show(width, new HorizontalLayout { Spacing = 10 },
            Child(new LayoutElement { MinWidth = 20, PreferredWidth = 100, FlexibleWidth = 1 }),
            Child(new LayoutElement { MinWidth = 40, PreferredWidth = 60, FlexibleWidth = 3 }));

        Assert.That(Spans(row, Axis.Horizontal), Is.EqualTo(expected));
    }

    /// <summary>
    /// The results show the order of the border: left 1, bottom 2, right 3, top 4. In the centre,
    /// each child is placed by itself across, as 1 + (196 - 40) / 2 = 79, but down the column both
    /// move as one block of 30: 4 + (294 - 30) / 2 = 136.
    /// </summary>
    [TestCase(Alignment.TopLeft, "1+40 1+80", "4+10 14+20")]
    [TestCase(Alignment.Centre, "79+40 59+80", "136+10 146+20")]
    [TestCase(Alignment.BottomRight, "157+40 117+80", "268+10 278+20")]
    public void Spare_room_goes_by_padding_and_alignment(Alignment alignment, string across, string down)
    {
        var column = Show(200, new VerticalLayout { Alignment = alignment, Padding = new Border(1, 2, 3, 4) },
            Child(LayoutElement.Fixed(40, 10)), Child(LayoutElement.Fixed(80, 20)));

        Assert.That((Spans(column, Axis.Horizontal), Spans(column, Axis.Vertical)), Is.EqualTo((across, down)));
    }

    [Test]
    public void Without_control_children_keep_their_sizes_and_are_followed()
    {
        var first = Place.Centre(30, 30);
        var row = Show(200, new HorizontalLayout { ControlsWidth = false }, Child(first), Child(Place.Centre(50, 30)));

        // The group leaves the width alone but must notice the change, or the second child would
        // still begin at 30.
        first.Width = 70;
        Host.RunFrames();

        Assert.That(Spans(row, Axis.Horizontal), Is.EqualTo("0+70 70+50"));
    }

    /// <summary>
    /// Zero columns means as many as fit: three cells and two gaps are exactly 170, so the fourth
    /// cell starts a second row and the height is 2 * 20 + 5 = 45.
    /// </summary>
    [TestCase(0, "0+50 60+50 120+50 0+50", "0+20 0+20 0+20 25+20", 45)]
    [TestCase(1, "0+50 0+50 0+50 0+50", "0+20 25+20 50+20 75+20", 95)]
    public void A_grid_fills_row_by_row(int columns, string across, string down, float height)
    {
        var grid = Show(170, new GridLayout { CellSize = new Vector2(50, 20), Spacing = new Vector2(10, 5), Columns = columns },
            [.. Enumerable.Range(0, 4).Select(_ => Child(new Panel()))]);

        Assert.That((Spans(grid, Axis.Horizontal), Spans(grid, Axis.Vertical), grid.PreferredSize.Y), Is.EqualTo((across, down, height)));
    }

    private static IEnumerable<TestCaseData> Changes()
    {
        // The list is 40 + 10 = 50 high at first. Without the row 40 remain, a copy adds 10, and a
        // row of 25 makes 65.
        return
        [
            Case("deactivated", row => row.IsActive = false, 40),
            Case("destroyed", row => row.Destroy(), 40),
            Case("ignored", row => row.Get<LayoutElement>()!.IgnoresLayout = true, 40),
            Case("element disabled", row => row.Get<LayoutElement>()!.enabled = false, 40),
            Case("moved away", row => row.transform.SetParent(null), 40),
            Case("copied", row => row.Copy(row.transform.Parent), 60),
            Case("higher", row => row.Get<LayoutElement>()!.PreferredHeight = 25, 65),
        ];

        // The name is given by hand, because a lambda has none that would tell the cases apart.
        static TestCaseData Case(string name, Action<SceneObject> change, float height) => new TestCaseData(change, height).SetArgDisplayNames(name);
    }

    [TestCaseSource(nameof(Changes))]
    public void A_change_deep_inside_reaches_the_fitted_list_within_the_frame(Action<SceneObject> change, float height)
    {
        // The row lies in a group within the list's group, so its change has to pass through both
        // before the fitter sees it.
        var row = Child(LayoutElement.Fixed(height: 10));
        var list = Show(200, new VerticalLayout(), Child(LayoutElement.Fixed(height: 40)), new SceneObject { new VerticalLayout(), row });
        list.gameObject.Add(new ContentFitter { Height = Fit.Preferred });
        Host.RunFrames();

        change(row);
        Host.RunFrames();

        Assert.That(list.Height, Is.EqualTo(height));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Heights_follow_from_the_widths_that_texts_get_and_can_be_read_at_once(bool active)
    {
        // Beside the fixed 50, the label has up to 350 at first, enough for one line, and later
        // 200, which takes two.
        var label = new Label("Whoever wins the trick leads the next one.");
        var list = Place.TopLeft(0, 0, 400, 0);
        new SceneObject(active: active)
        {
            list, new VerticalLayout(), new ContentFitter { Height = Fit.Preferred },
            new SceneObject { new HorizontalLayout(), Child(LayoutElement.Fixed(width: 50)), Child(label) },
        }.EnterScene();
        // No frame runs in this test, and an inactive list must give the same result. Widths have
        // to be settled before heights, since the lines depend on them.
        list.LayOutNow();
        var oneLine = list.Height;

        list.Width = 250;
        list.LayOutNow();

        Assert.That(label.Rectangle.Width, Is.EqualTo(200).Within(0.01));
        Assert.That(list.Height, Is.EqualTo(2 * oneLine).And.Positive);
    }

    [Test]
    public void A_group_in_a_stretched_frame_follows_the_screen_and_rests_otherwise()
    {
        var inner = new CountingGroup();
        new SceneObject { new Canvas(), new VerticalLayout(), new SceneObject { new Panel(), new SceneObject { inner, Child(new Panel()) } } }.EnterScene();
        Host.RunFrames();

        Host.Screen.Width = 1000;
        Host.RunFrames();
        Assert.That(Spans(inner.Rectangle, Axis.Horizontal), Is.EqualTo("0+1000"));

        // Forgets the passes that the new screen width caused, so that what follows is counted
        // alone.
        inner.Passes = 0;
        // A move changes no size inside the group, and neither does the padding of 0, so no pass
        // may follow in three frames.
        inner.Rectangle.AnchoredPosition = new Vector2(0, 30);
        inner.Padding = 0;
        Host.RunFrames(3);
        Assert.That(inner.Passes, Is.Zero);
    }

    private static SceneObject Child(Component component) => new() { component };

    /// <summary>
    /// The rectangle is 300 high, which the expected places down a column rest on.
    /// </summary>
    private RectangleTransform Show(float width, LayoutGroup group, params SceneObject[] children)
    {
        new SceneObject { Place.TopLeft(0, 0, width, 300), group, children }.EnterScene();
        Host.RunFrames();
        return group.Rectangle;
    }

    /// <summary>"start+size" of each child, from the left or the top.</summary>
    private static string Spans(RectangleTransform parent, Axis axis) => string.Join(" ", parent.Children.Cast<RectangleTransform>().Select(child =>
    {
        // Screen areas count upwards, so the distance from the top is the parent's top less the
        // child's.
        var (area, outer) = (child.ScreenArea, parent.ScreenArea);
        return $"{MathF.Round(axis == Axis.Horizontal ? area.Left - outer.Left : outer.Top - area.Top)}+{MathF.Round(area.Size.Along(axis))}";
    }));

    /// <summary>
    /// Counts a pass for each axis it arranges and hands its whole room to its first member, so it
    /// needs at least one child.
    /// </summary>
    private sealed class CountingGroup : LayoutGroup
    {
        public int Passes { get; set; }

        protected override SizeWish Measure(Axis axis) => SizeWish.None;

        protected override void Arrange(Axis axis)
        {
            Passes++;
            Put(Members[0], axis, 0, RoomAlong(axis));
        }
    }
}
