/*
 * Checks scrolling to a row, hiding a needless scroll bar and the events for paging arrows. The
 * first two use the list from MakeList, a view 400 high over content 1000 high, which leaves 600
 * to scroll. ThreePages stands in for a paged display and offers its page number as its version.
 */
using marro.src.ui;
using ravirorade.util;
using Stage;
using Stage.UI;
using zyv.core.ui.zelu.collections;

namespace Tests.ui.widgets.scrolling;

public sealed class ScrollingTests : WidgetTest
{
    private ScrollView view = null!;

    [SetUp]
    public void MakeList()
    {
        view = new ScrollView { Content = Place.AlongTop(1000) };
        Screen.Add(new SceneObject { Place.Centre(300, 400), view, new SceneObject { view.Content } });
    }

    /// <summary>
    /// Position 1 is the top and 0 the bottom. A row with its middle at 500 needs an offset of 500
    /// - 200 = 300, and 1 - 300 / 600 = 0.5. For 980 the offset is 780, which gives -0.3 if
    /// unrestricted and 0 if clamped.
    /// </summary>
    [TestCase(500, ScrollMovement.Clamped, 0, 0.5f)]
    [TestCase(500, ScrollMovement.Clamped, 0.3f, 0.5f)]
    [TestCase(980, ScrollMovement.Clamped, 0.3f, 0)]
    [TestCase(980, ScrollMovement.Unrestricted, 0, -0.3f)]
    public void A_row_comes_as_near_to_the_middle_as_the_list_allows(float middle, ScrollMovement movement, float seconds, float position)
    {
        view.Movement = movement;
        var (row, inner) = (Place.AlongTop(40, middle - 20), Place.Fill());
        view.Content!.gameObject.Add(new SceneObject { row, new SceneObject { inner } });
        // The target lies one level below the row, so the row has to be found as its ancestor
        // directly under the content.
        Assert.That(ScrollRectUtil.GetContentChildTransformInAncestor(inner, view.Content), Is.SameAs(row));

        // With the clock stopped, a scroll over time can finish only if it runs on unscaled time.
        Clock.Scale = 0;
        // Null means that the jump was made at once and there is no routine to wait for.
        Assert.That(view.ScrollTo(inner, scrollDuration: seconds) is null, Is.EqualTo(seconds == 0));
        Host.RunSeconds(0.5f);
        Assert.That(view.VerticalPosition, Is.EqualTo(position).Within(0.002f));
    }

    [Test]
    public void A_bar_shows_only_while_there_is_more_than_fits()
    {
        view.VerticalBar = Screen.Add(new SceneObject()).Add<ScrollBar>();
        view.gameObject.Add<ScrollbarAutoHider>();
        // The view is 400 high: one unit more needs the bar, an exact fit does not.
        foreach (var (height, shows) in new[] { (401, true), (400, false) })
        {
            view.Content!.SetSize(Axis.Vertical, height);
            Host.RunFrames();
            Assert.That(view.VerticalBar.gameObject.IsActive, Is.EqualTo(shows));
        }
    }

    [Test]
    public void Both_arrows_are_told_at_first_and_then_only_of_a_change()
    {
        var (book, arrows) = (new ThreePages(), new EventsForCanPageDisplay());
        arrows.onCanDecrement.Add(can => Happened.Add($"back {can}"));
        arrows.onCanIncrement.Add(can => Happened.Add($"on {can}"));
        Screen.Add(new SceneObject { book, arrows });
        // On page 1 both arrows are told. Page 2 changes only the way back, and page 3 only the
        // way on.
        foreach (var told in new[] { "back False, on True", "back True", "on False" })
        {
            Host.RunFrames();
            Assert.That(TakeHappened(), Is.EqualTo(told));
            book.Event_IncrementDisplay();
        }
    }

    private sealed class ThreePages : Component, IPaginatedDisplay
    {
        private ulong page = 1;

        public ulong Version => page;

        public bool CanDecrementDisplay => page > 1;

        public bool CanIncrementDisplay => page < 3;

        public void Event_DecrementDisplay() => page--;

        public void Event_IncrementDisplay() => page++;
    }
}
