/*
 * Walks a small menu by arrow keys, gamepad buttons and stick, and compares the names selected
 * after each step. AddMenu lays the buttons out before each test, since automatic navigation
 * depends on where they stand. Walk sends one press per word and reads Selected straight after it,
 * so the expected strings line up word for word with the directions.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Tests;

/// <summary>A column of Play, Online, Rules and Quit, with Sound and Help side by side at the right of Play.</summary>
public class NavigationTests : InterfaceTest
{
    private readonly Dictionary<string, Button> menu = [];

    [SetUp]
    public void AddMenu()
    {
        // The rows stand 60 apart and are 50 high: Play at 100, Online at 160, Rules at 220, Quit
        // at 280.
        foreach (var (row, name) in new[] { "Play", "Online", "Rules", "Quit" }.Index())
            menu[name] = AddButton(name, Place.TopLeft(100, 100 + row * 60, 300, 50));
        menu["Sound"] = AddButton("Sound", Place.TopLeft(600, 100, 50, 50));
        menu["Help"] = AddButton("Help", Place.TopLeft(660, 100, 50, 50));
    }

    [Test]
    public void Keys_and_a_gamepad_walk_the_menu_and_press_what_is_selected([Values] bool byGamepad)
    {
        // With nothing selected, the first Down picks Play instead of moving past it. The fifth
        // Down and the third Right find no neighbour and leave the selection as it is.
        Assert.That(Walk("Down Down Down Down Down Right Right Right Left Left", byGamepad),
            Is.EqualTo("Play Online Rules Quit Quit Sound Help Help Sound Play"));

        if (byGamepad)
            Host.Press(GamepadButton.South);
        else
            Host.Press(Key.Enter);
        Assert.That(TakeHappened(), Is.EqualTo("Play"));
    }

    [Test]
    public void What_cannot_be_used_or_seen_is_passed_by([Values("disabled", "inactive", "transparent", "no navigation")] string why)
    {
        var online = menu["Online"];
        online.Interactable = why != "disabled";
        online.gameObject.IsActive = why != "inactive";
        // The group is added in all four cases, but with alpha 1 it changes nothing.
        online.gameObject.Add(new CanvasGroup { Alpha = why == "transparent" ? 0 : 1 });
        online.Navigation = new Navigation(why == "no navigation" ? NavigationMode.None : NavigationMode.Automatic);
        Assert.That(Walk("Down Down"), Is.EqualTo("Play Rules"));
    }

    [Test]
    public void The_first_selected_the_modes_and_named_neighbours_are_heeded()
    {
        Events.FirstSelected = menu["Quit"].gameObject;
        menu["Quit"].Navigation = new Navigation(NavigationMode.Vertical) { WrapsAround = true };
        menu["Play"].Navigation = new Navigation(NavigationMode.Explicit) { Left = menu["Help"] };
        menu["Help"].Navigation = new Navigation(NavigationMode.Horizontal);
        // Up with no selection picks FirstSelected. Quit is vertical, so Right stays and Down
        // wraps round to Play. Play names only a left neighbour, so Down stays and Left goes to
        // Help, which in turn ignores Down.
        Assert.That(Walk("Up Right Down Down Left Down Left"), Is.EqualTo("Quit Quit Play Play Help Help Sound"));
    }

    [Test]
    public void Arrows_lead_through_the_buttons_within_a_row_and_back_to_it()
    {
        var row = menu["Play"];
        AddButton("Edit", Place.Right(60, 0, 40, 40), row.gameObject);
        // Remove is 1 off the line of Edit, which must not keep Right from finding it.
        AddButton("Remove", Place.Right(10, 1, 40, 40), row.gameObject);
        row.Select();
        Assert.That(Walk("Right Right Left Left Right Right Down Up Right Right Right"),
            Is.EqualTo("Edit Remove Edit Play Edit Remove Online Play Edit Remove Sound"));
    }

    /// <summary>
    /// A push of 0.5 stays within the dead zone even for a second. A full push moves once by 0.3
    /// seconds, again by 0.45 and a third time by 0.55, so the pause before the first repeat is
    /// longer than the gap after it.
    /// </summary>
    [TestCase(-0.5f, 1, "Play")]
    [TestCase(-1, 0.3f, "Online")]
    [TestCase(-1, 0.45f, "Rules")]
    [TestCase(-1, 0.55f, "Quit")]
    public void A_stick_beyond_its_dead_zone_moves_at_once_and_repeats_after_a_pause(float push, float seconds, string expected)
    {
        menu["Play"].Select();
        Host.Push(GamepadAxis.Vertical, push);
        Host.RunSeconds(seconds);
        Assert.That(Selected, Is.EqualTo(expected));
    }

    [Test]
    public void Without_navigation_events_keys_do_nothing()
    {
        menu["Play"].Select();
        Events.SendsNavigation = false;
        Host.Press(Key.Enter);
        // The tuple is evaluated from left to right, so TakeHappened covers both Enter and Down.
        Assert.That((Walk("Down"), TakeHappened()), Is.EqualTo(("Play", "")));
    }

    [Test]
    public void Escape_ends_an_edit_first_and_then_reaches_the_dialog()
    {
        Screen.Add(new Dialog(Happened));
        // Selecting the field also starts its edit, which the first Escape ends without a word to
        // the dialog.
        Add("Name", Place.TopLeft(100, 400, 300, 50), new TextField()).Select();

        Host.Press(Key.Escape);
        Assert.That(TakeHappened(), Is.Empty);
        Host.Press(Key.Escape);
        Assert.That(TakeHappened(), Is.EqualTo("closed"));
    }

    /// <summary>
    /// Each word is parsed as a Key or a GamepadButton, so a direction must be a member's name in
    /// the enum used. string.Join pulls the lazy Select in order, and that is when the presses
    /// happen.
    /// </summary>
    private string Walk(string directions, bool byGamepad = false) => string.Join(' ', directions.Split(' ').Select(direction =>
    {
        if (byGamepad)
            Host.Press(Enum.Parse<GamepadButton>(direction));
        else
            Host.Press(Enum.Parse<Key>(direction));
        return Selected;
    }));

    private sealed class Dialog(List<string> happened) : Component, IOnCancel
    {
        public void OnCancel(EventData cancel) => happened.Add("closed");
    }
}
