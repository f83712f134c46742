/*
 * Checks that buttons which lead to an online service look closed when its address is missing, and
 * that pointing at one or pressing it tells why. BeforeEachStart sets the configuration or the
 * screen size and so must be assigned before Start. Some doors are in the menu and some in the
 * settings, so tests that cover both check the menu first, then press Settings, await the prompt
 * and go on there.
 */
using marro;
using ravirorade.menus.prompts;
using ravirorade.settings;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;
using Tricks.Solo;
using zyv.core;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>The five buttons that lead to an online service, with and without it.</summary>
public sealed class DoorsTests : OnlineGameTest
{
    private const string Reason = "This copy of the game has no online services.";

    private static readonly string[] InMenu = ["Play online", "Rankings", "Friends"];
    private static readonly string[] InSettings = ["Account", "Send feedback"];

    /// <summary>
    /// Null when no label lies below the tooltip canvas, which is how the tests see that the words
    /// are gone.
    /// </summary>
    private static Label? Shown => Finder.FindOrThrow<OverlayUI>().TooltipCanvas.gameObject.GetBelow<Label>();

    [TestCase("none")]
    [TestCase("PlatformAuthURL", "Play online", "Rankings", "Friends", "Account")]
    [TestCase("LobbyURL", "Play online")]
    [TestCase("NotificationURL", "Send feedback")]
    public void Those_look_closed_whose_service_is_not_named_and_a_press_says_why(string unnamed, params string[] closed)
    {
        // Blanks one address in a copy, so the configuration shared by the tests stays whole. The
        // case "none" names no service and closes no door.
        BeforeEachStart = host => host.Use(new Dictionary<string, string>(Services.Configuration) { [unnamed] = "" });
        Start();
        // Intersect keeps the order of InMenu and drops the doors of the settings. Without
        // PlatformAuthURL, three doors are expected closed here and only Account further below.
        Assert.That(InMenu.Where(LooksClosed), Is.EqualTo(InMenu.Intersect(closed)));
        PressAll(InMenu.Intersect(closed));

        Press("Settings");
        Await<SettingsPrompt>();
        Assert.That(InSettings.Where(LooksClosed), Is.EqualTo(InSettings.Intersect(closed)));
        PressAll(InSettings.Intersect(closed));

        void PressAll(IEnumerable<string> doors)
        {
            foreach (var door in doors)
            {
                Press(door);
                Read(Reason);
            }
        }
    }

    [Test]
    public void A_closed_one_tells_why_beside_itself_until_the_player_goes_on(
        [Values(960, 1024, 2560)] int width, [Values(With.Mouse, With.Keys, With.Gamepad)] With device)
    {
        // The height is five eighths of the width, so 960 gives 600 and 1024 gives 640; only 2560
        // gets a flat 1080.
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, width == 2560 ? 1080 : width * 5 / 8);
        Start();
        ReadAll(InMenu, neighbour: "Tutorial");
        Press("Settings");
        Await<SettingsPrompt>();
        ReadAll(InSettings, neighbour: "Rules");

        // The settings can be opened over a match too, so their doors are checked there again.
        Game.Start(Setups.Solo());
        Press("Settings");
        Await<SettingsPrompt>();
        ReadAll(InSettings, neighbour: "Rules");

        void ReadAll(string[] doors, string neighbour)
        {
            foreach (var door in doors)
            {
                var control = Control(door);
                // Measured before the words appear, as they must not cover the button that they
                // explain.
                var place = ((RectangleTransform)control.transform).ScreenArea;
                PointAt(control, device);
                Host.RunSeconds(1);

                Assert.That(Shown?.Text, Does.StartWith(Reason), door);
                Assert.That(Proofreader.Faults(), Is.Empty);
                var words = Shown!.Rectangle.ScreenArea;
                Assert.That(words.Overlaps(place), Is.False, $"{door} at {place} is hidden by {words}");
                // Where a button has a separate name, the words must leave that readable as well.
                if (control.Get<ButtonName>() is { ScreenArea: var name })
                    Assert.That(words.Overlaps(name), Is.False, $"the name of {door} at {name} is hidden by {words}");

                // Going on to a neighbour that is not closed must clear the words within two
                // frames.
                PointAt(Control(neighbour), device);
                Host.RunFrames(2);
                Assert.That(Shown, Is.Null, $"after {door}");
            }
        }
    }

    [Test]
    public void A_press_puts_the_words_away_for_the_message_that_says_the_same([Values(With.Mouse, With.Keys, With.Gamepad)] With device)
    {
        // With nothing set on the host, no service is named and Rankings is closed.
        BeforeEachStart = null;
        Start();
        var door = Control("Rankings");
        PointAt(door, device);
        Host.RunSeconds(1);
        Assert.That(Shown, Is.Not.Null);

        Press(door, device);
        Host.RunSeconds(3);

        // The message and the tooltip give the same reason, so it must be on the screen once and
        // not twice.
        Assert.That(Words, Has.One.StartsWith(Reason));
        Assert.That(Shown, Is.Null);
    }

    [Test, Explicit("Only makes pictures.")]
    public void Pictures([Values(960, 1024, 1280, 2560)] int width, [Values] bool isOnline)
    {
        BeforeEachStart = host =>
        {
            (host.Screen.Width, host.Screen.Height) = (width, width == 2560 ? 1440 : width * 5 / 8);
            if (isOnline)
                host.Use(Services);
        };
        Start();
        Save("menu");
        SaveEach(InMenu);
        Press("Settings");
        Await<SettingsPrompt>();
        Save("settings");
        SaveEach(InSettings);

        void SaveEach(string[] doors)
        {
            foreach (var door in doors)
            {
                Reach(Control(door), With.Keys);
                Save(door);
            }
        }

        // Waits a second for the screen to come to rest. The names read like doors-closed-menu.
        void Save(string name)
        {
            Host.RunSeconds(1);
            SavePicture($"doors-{(isOnline ? "open" : "closed")}-{name}");
        }
    }

    /// <summary>
    /// Reaching a control is enough for keys and gamepad; the mouse must also be moved onto it
    /// before the words appear.
    /// </summary>
    private void PointAt(Selectable control, With device)
    {
        Reach(control, device);
        if (device == With.Mouse)
            Host.MoveMouse(control);
    }

    /// <summary>Though it can be used.</summary>
    private bool LooksClosed(string door) => Control(door).GetBelow<CanvasGroup>()!.Alpha < 1;
}
