/*
 * Opens a drop-down by pointer and keys, and checks what is chosen, what is told and when the list
 * closes. AddDropDown builds it with an inactive list whose single row is the pattern for the rows
 * shown, and puts a button beneath to catch clicks that fall through. Rows finds the rows in the
 * scene while the list is open; Happened collects index and caption of each choice.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class DropDownTests : InterfaceTest
{
    private DropDown suits = null!;

    /// <summary>
    /// Sorted by place among their siblings, so that an index here matches the option's index
    /// whatever order the search gives.
    /// </summary>
    private static List<DropDownRow> Rows => [.. Scenes.FindAll<DropDownRow>().OrderBy(row => row.transform.Parent!.ChildList.IndexOf(row.transform))];

    [SetUp]
    public void AddDropDown()
    {
        var list = new SceneObject("List", active: false)
        {
            new Panel(),
            new SceneObject("Row") { Place.AlongTop(30), new DropDownRow(), new Label() },
        };
        suits = new DropDown { Caption = new Label(), List = list, Options = ["Bells", "Keys", "Moons"] };
        Screen.Add(new SceneObject("Suits") { Place.TopLeft(100, 100, 200, 40), suits.Caption, suits, list });
        // The caption is read while the change is being told, so it must have been updated first.
        suits.onChanged.Add(index => Happened.Add($"{index} {suits.Caption.Text}"));
        AddButton("Below", Place.TopLeft(100, 150, 600, 200));
    }

    [Test]
    public void A_row_is_chosen_by_a_click_that_reaches_nothing_below()
    {
        Host.Click(suits);
        Host.Click(Rows[2]);
        // The rows lie over the button Below, which heard nothing, and the selection is back on
        // the drop-down.
        Assert.That((TakeHappened(), suits.IsOpen, Rows.Count, Selected), Is.EqualTo(("2 Moons", false, 0, "Suits")));
    }

    /// <summary>
    /// The first point is on the button Below, which must not be pressed; the second is on the
    /// drop-down itself, which must not open again.
    /// </summary>
    [TestCase(600, 200)]
    [TestCase(200, 120)]
    public void A_click_outside_the_list_only_closes_it(float x, float y)
    {
        Host.Click(suits);
        Host.Click(At(x, y));
        Assert.That((TakeHappened(), suits.IsOpen), Is.EqualTo(("", false)));
    }

    /// <summary>
    /// The list opens at the current choice, 0. Three Downs stop at row 2 and Up leads to 1. Escape
    /// drops the move, so in the last case the list reopens at 0, and choosing that again tells
    /// nothing.
    /// </summary>
    [TestCase("Enter Down Down Down Up Enter", "1 Keys", "Suits")]
    [TestCase("Space Down Escape Down", "", "Below")]
    [TestCase("Enter Down Escape Enter Enter", "", "Suits")]
    public void Keys_belong_to_the_list_while_it_is_open(string keys, string chosen, string selected)
    {
        suits.Select();
        foreach (var key in keys.Split(' '))
            Host.Press(Enum.Parse<Key>(key));
        Assert.That((TakeHappened(), Selected, suits.IsOpen), Is.EqualTo((chosen, selected, false)));
    }

    [Test]
    public void Code_sets_clears_and_adds()
    {
        suits.Value = 0;
        // Setting 0 told nothing, as it was the value already; 7 is limited to the last index, 2.
        suits.Value = 7;
        suits.Value = DropDown.NoChoice;
        Assert.That(TakeHappened(), Is.EqualTo("2 Moons, -1 "));

        suits.Clear();
        Assert.That(suits.Value, Is.EqualTo(DropDown.NoChoice));
        suits.Add("<b>");
        // The first option added to an empty list becomes the choice, and its three characters are
        // laid out as they stand, not read as markup.
        Assert.That((suits.Value, suits.Caption!.Layout.Lines[0].Length), Is.EqualTo((0, 3)));
    }

    [TestCase(100, false)]
    [TestCase(540, true)]
    public void A_long_list_opens_where_there_is_room_and_at_its_choice(float y, bool isAbove)
    {
        var place = (RectangleTransform)suits.transform;
        place.AnchoredPosition = new Vector2(100, -y);
        (suits.Options, suits.Value) = ([.. Enumerable.Range(0, 40).Select(number => $"{number}")], 30);
        // Setting the value to 30 has been told as well and is dropped here.
        Happened.Clear();

        Host.Click(suits);
        var row = ((RectangleTransform)Rows[29].transform).ScreenArea;
        Assert.That(row.Bottom > place.ScreenArea.Top, Is.EqualTo(isAbove));
        // Row 29 is in reach without scrolling because the list opened at its neighbour, 30.
        Host.Click(Rows[29]);
        Assert.That(TakeHappened(), Is.EqualTo("29 29"));
    }

    [Test]
    public void The_list_goes_with_its_drop_down([Values("hidden", "destroyed", "locked", "left")] string how)
    {
        Host.Click(suits);
        if (how == "destroyed")
            suits.gameObject.Destroy();
        else if (how == "left")
            Scenes.Find<Button>()!.Select();
        else
            (suits.gameObject.IsActive, suits.Interactable) = (how != "hidden", how != "locked");

        // With the list open, this same click would merely close it; that Below hears it shows
        // that nothing is left in the way.
        Host.Click(At(600, 200));
        Assert.That((TakeHappened(), suits.IsOpen), Is.EqualTo(("Below", false)));
    }

    [Test]
    public void One_that_outlives_the_scene_of_its_list_is_closed()
    {
        // Screen and the event system outlive the change of scene, so the drop-down does too, and
        // it must notice by itself that its open list is gone.
        Screen.SurviveSceneChanges();
        Events.gameObject.SurviveSceneChanges();
        Host.Click(suits);
        Scenes.Register("Next", () => []);
        Scenes.Load("Next");
        Host.RunFrames(3);
        Assert.That((suits.IsOpen, suits.Navigation.Mode), Is.EqualTo((false, NavigationMode.Automatic)));
    }
}
