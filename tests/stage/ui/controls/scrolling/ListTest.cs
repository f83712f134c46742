using Stage;
using Stage.UI;

namespace Tests;

/// <summary>Ten rows of 50 pixels in a view of 200, which begins 100 from the top and the left; its bar is at 310 to 330.</summary>
public abstract class ListTest : InterfaceTest
{
    protected ScrollView View { get; private set; } = null!;

    protected ScrollBar Bar { get; private set; } = null!;

    /// <summary>How many pixels of the content lie above the view.</summary>
    protected float Scrolled => MathF.Round(View.Content!.ScreenArea.Top - View.Viewport.ScreenArea.Top, 1);

    [SetUp]
    public void AddList()
    {
        Bar = new ScrollBar { Handle = Place.Fill() };
        Screen.Add(new SceneObject("Bar") { Place.TopLeft(310, 100, 20, 200), new HitArea(), Bar, new SceneObject("Handle") { Bar.Handle } });

        View = new ScrollView { Content = Place.AlongTop(0), VerticalBar = Bar };
        Screen.Add(new SceneObject("List")
        {
            Place.TopLeft(100, 100, 200, 200), new HitArea(), new Mask(), View,
            new SceneObject("Rows") { View.Content, new VerticalLayout(), new ContentFitter { Height = Fit.Preferred } },
        });
        for (var row = 0; row < 10; row++)
            AddRow($"Row {row}");
        Host.RunFrames(1);
    }

    protected void AddRow(string name) => AddButton(name, Place.Fill(), View.Content!.gameObject).gameObject.Add(LayoutElement.Fixed(height: 50));

    protected void KeepRows(int count)
    {
        for (var rows = View.Content!.ChildList; rows.Count > count;)
            rows[^1].gameObject.DestroyNow();
    }
}
