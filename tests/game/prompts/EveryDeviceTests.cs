/*
 * Takes one panel through the same changes by mouse, finger, keys and gamepad, so that
 * ExpectSettingsChanged can hold them all to one result. Hit aims at a control directly, whereas
 * Steer depends on where the previous keys left the selection and asserts that first. Both settle
 * after each input, so the next one meets a table at rest.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;

namespace Tests;

/// <summary>Each device alone opens the panel, works every kind of control, answers the question under the spinner, and goes back.</summary>
public sealed class EveryDeviceTests : PromptSceneTest
{
    private const float SpinnerSeconds = 2;

    /// <summary>
    /// Reads the second open prompt, so the panel must be open, whatever lies above it.
    /// </summary>
    private static string Guests => string.Join(", ", Open[1].GetBelow<ScrollView>()!.gameObject.GetAllBelow<Label>().Select(label => label.Text));

    [Test]
    public void By_pointer([Values] bool isFinger)
    {
        Hit(Control("A panel"));
        // Right of the centre, so that the value ends above 0.5.
        Hit(((RectangleTransform)Control<Slider>().transform).ScreenArea.Centre + new Vector2(50, 0));
        Hit(Control<Stepper>().Next!);
        Hit(Control<DropDown>());
        Hit(Scenes.FindAll<Label>().Single(label => label.Text == "Keys"));
        Hit(Control("Mute all sound"));
        Hit(Control("Name"));
        Host.Type("Ida");
        Hit(Control("add"));
        ExpectSettingsChanged("Ida");

        Hit(Control("Send invitations"));
        Hit(Control("button.yes"));
        // The first yes must change nothing: menu, panel, question and spinner are all still open.
        Assert.That(Open, Has.Count.EqualTo(4), "the spinner took that");
        Host.RunSeconds(SpinnerSeconds);
        Hit(Control("button.yes"));
        Assert.That(Guests, Is.Empty);

        Hit(Control("close"));
        Assert.That(Open, Has.Count.EqualTo(1));

        void Hit(Spot spot)
        {
            if (isFinger)
                Host.Tap(spot);
            else
                Host.Click(spot);
            Settle();
        }
    }

    [Test]
    public void By_keys_or_gamepad([Values] bool isGamepad)
    {
        // Nothing is selected yet, and this key only brings up the selection, on the first button.
        Steer("wake", Key.Up);
        Steer("A panel", Key.Enter);
        // Right raises the slider, Down and Right set the stepper to 1, and the rest opens the
        // drop-down and picks its second entry.
        Steer("Slider", Key.Right, Key.Down, Key.Right, Key.Down, Key.Enter, Key.Down, Key.Enter);
        Steer("Drop-down", Key.Down, Key.Down);
        Steer("Mute all sound", Key.Enter, Key.Down);
        Steer("Send invitations", Key.Right, Key.Up, Key.Up, Key.Up);
        if (isGamepad)
        {
            // Without typing, the new guest is named by its place: two are there, so it becomes
            // Guest 3. The keyboard types that same name, and both routes can go on alike.
            Steer("Name", Key.Right);
            Steer("add", Key.Enter, Key.Down, Key.Down, Key.Down);
        }
        else
        {
            Host.Type("Guest 3\n");
            Settle();
            Steer("Name", Key.Down, Key.Down, Key.Down);
        }
        ExpectSettingsChanged("Guest 3");
        Steer("Guest 3", Key.Down, Key.Left);

        Steer("Send invitations", Key.Enter, Key.Enter);
        Assert.That(Open, Has.Count.EqualTo(4), "the spinner took that");
        Host.RunSeconds(SpinnerSeconds);
        Steer("button.yes", Key.Enter);
        Assert.That(Guests, Is.Empty);

        Steer("Send invitations", Key.Escape);
        Assert.That((Open.Count, Selected?.Name), Is.EqualTo((1, "A panel")));

        void Steer(string from, params Key[] keys)
        {
            // "wake" stands for no selection at all.
            Assert.That(Selected?.Name ?? "wake", Is.EqualTo(from));
            foreach (var key in keys)
            {
                if (isGamepad)
                    Host.Press(ButtonFor(key));
                else
                    Host.Press(key);
                Settle();
            }
        }
    }

    /// <summary>
    /// Whatever isn't listed becomes East; here that is only Escape, the way back.
    /// </summary>
    private static GamepadButton ButtonFor(Key key) => key switch
    {
        Key.Up => GamepadButton.Up,
        Key.Down => GamepadButton.Down,
        Key.Left => GamepadButton.Left,
        Key.Right => GamepadButton.Right,
        Key.Enter => GamepadButton.South,
        _ => GamepadButton.East,
    };

    private static void ExpectSettingsChanged(string newGuest) => Assert.That(
        (Control<Slider>().Value > 0.5f, Control<Stepper>().Value, Control<DropDown>().Value, Control<Toggle>().IsOn, Guests),
        Is.EqualTo((true, 1, 1, true, $"Mira, Corvin, {newGuest}")));
}
