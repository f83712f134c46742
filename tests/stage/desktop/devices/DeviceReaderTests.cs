/*
 * Drives a real DesktopHost window on a VirtualDisplay and checks that input from outside reaches
 * the user interface. OpenWindow builds display, window and scene; each test then hands Play a
 * script, a routine that sends input and waits over later frames for its effect. Mouse and keys
 * come from the xdotool program, fingers and timed taps from events pushed into SDL's queue, and
 * the gamepad from an SDL virtual joystick. What the widgets notice lands in the happened list,
 * which the tests compare once host.Run has returned.
 */
using System.Collections;
using SDL;
using Stage;
using Stage.Desktop;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using static SDL.SDL3;

namespace Tests;

/// <summary>A real window, which hears of the player from the system: a field at its top, a button below.</summary>
[Platform("Linux")]
public class DeviceReaderTests
{
    /// <summary>
    /// Compared with Clock.UnscaledTime in Play, so that a script whose condition never comes true
    /// fails instead of hanging the run.
    /// </summary>
    private const float Patience = 20;

    private VirtualDisplay display = null!;
    private DesktopHost host = null!;
    private string folder = "";
    private TextField field = null!;
    private Button button = null!;
    /// <summary>
    /// In order of arrival. OpenWindow starts a new list, because NUnit by default runs the tests
    /// of a class on one instance.
    /// </summary>
    private List<string> happened = [];

    [SetUp]
    public void OpenWindow()
    {
        if (!VirtualDisplay.IsInstalled || !VirtualDisplay.HasProgram("xdotool"))
            Assert.Ignore("Xvfb or xdotool is missing; ./test says how to install them.");
        // The display has to come before the host, since it sets the DISPLAY by which the window
        // finds its screen.
        display = new VirtualDisplay(800, 600);
        folder = Directory.CreateTempSubdirectory("window").FullName;
        // As large as the display, so that the screen coordinates given to xdotool also serve as
        // places in the window.
        host = new DesktopHost("Devices", [], new WindowPlace(800, 600, IsFullScreen: false, 0, 0), folder);

        (field, button, happened) = (new TextField { Label = new Label() }, new Button(), []);
        field.onSubmit.Add(text => happened.Add(text));
        button.onClick.Add(() => happened.Add("click"));
        new SceneObject("Screen")
        {
            new EventSystem(), new PlainInputModule(), new Canvas(), new CanvasRayCaster(),
            new SceneObject("Field") { Place.TopLeft(100, 50, 300, 50), field.Label, field },
            new SceneObject("Button") { Place.TopLeft(100, 150, 300, 50), new Panel(), button, new DragEar(happened) },
        }.EnterScene();
    }

    /// <summary>
    /// Also runs after an ignored SetUp, when there is no host, display or folder yet. The window
    /// closes before the display it is on.
    /// </summary>
    [TearDown]
    public void CloseWindow()
    {
        host?.Dispose();
        display?.Dispose();
        if (folder != "")
            Directory.Delete(folder, recursive: true);
    }

    [Test]
    public void Mouse_wheel_keys_and_text_arrive()
    {
        Play(Script());
        Assert.That(happened, Is.EqualTo(["Your turn, Ann!Ann!", "Button may drag", "click", "Button scrolls -1"]));

        IEnumerator Script()
        {
            // Measured from the top left, the field spans 100 to 400 across and 50 to 100 down, so
            // 200, 70 hits it. The button lies 100 lower, where 200, 170 hits it below.
            Send("mousemove", "200", "70", "click", "1");
            yield return Until(() => field.IsEditing);
            yield return null;
            Send("type", "Your turn, Ann!?");
            // BackSpace takes the "?" away, two word steps to the left select "Ann!", and the copy
            // pasted at the end gives "Your turn, Ann!Ann!". Return submits it and ends the
            // editing.
            Send("key", "BackSpace", "ctrl+shift+Left", "ctrl+shift+Left", "ctrl+c", "End", "ctrl+v", "Return");
            yield return Until(() => !field.IsEditing);
            // Button 5 is the wheel turned down, which arrives as -1.
            Send("mousemove", "200", "170", "click", "1", "click", "5");
            yield return Until(() => happened.Count == 4);
        }
    }

    [Test]
    public void Fingers_and_gamepads_arrive()
    {
        Play(Script());
        Assert.That(happened, Is.EqualTo(["Button may drag", "click", "click"]));

        IEnumerator Script()
        {
            Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.25f, 0.3f);
            yield return Until(() => Touches.All.Count == 1);
            // Fingers come as fractions of the window from its top left: 0.25 * 800 = 200, and 0.3
            // * 600 = 180 from the top, which is 420 in a space whose y points up. That is on the
            // button.
            Assert.That(Touches.All[0].Position, Near.To(new Vector2(200, 420)));
            Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 0.25f, 0.3f);

            var gamepad = new VirtualGamepad();
            yield return Until(() => Gamepads.Names.Count == 1);
            gamepad.Press(SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH);
            // The finger left two entries, so the third is the click by the gamepad.
            yield return Until(() => happened.Count == 3);
            // The lowest value of the Y axis is the stick pushed fully up, towards the field above
            // the button.
            gamepad.Push(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, short.MinValue);
            yield return Until(() => field.IsSelected);
            gamepad.Dispose();
            yield return Until(() => Gamepads.Names.Count == 0);
        }
    }

    [Test]
    public void A_tap_that_a_window_manager_hands_on_twice_is_one_click()
    {
        Play(Script());
        Assert.That(happened.FindAll(static what => what == "click"), Has.Count.EqualTo(2));

        static IEnumerator Script()
        {
            // The second tap comes 1 ms after the first and must be dropped, the third 99 ms after
            // the second and must count: two clicks out of three taps.
            foreach (var milliseconds in new ulong[] { 1000, 1001, 1100 })
            {
                Tap(milliseconds * 1_000_000);
                yield return null;
                yield return null;
            }
        }
    }

    private static unsafe void Tap(ulong nanoseconds)
    {
        foreach (var isDown in new[] { true, false })
        {
            var button = new SDL_MouseButtonEvent
            {
                type = isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                timestamp = nanoseconds,
                button = (byte)SDLButton.SDL_BUTTON_LEFT,
                down = isDown,
                x = 200,
                y = 170,
            };
            // SDL_Event is a union, so the type set in the button part is also the type of the
            // whole event. SDL copies it into its queue, so a local variable will do.
            var tap = new SDL_Event { button = button };
            SDL_PushEvent(&tap);
        }
    }

    private static unsafe void Touch(SDL_EventType type, float x, float y)
    {
        // Down and up carry the same finger number, which joins them into one touch.
        var touch = new SDL_Event { tfinger = new SDL_TouchFingerEvent { type = type, fingerID = (SDL_FingerID)7, x = x, y = y } };
        SDL_PushEvent(&touch);
    }

    private static IEnumerator Until(Func<bool> condition)
    {
        while (!condition())
            yield return null;
    }

    /// <summary>
    /// Run reads to the end of xdotool's output, so the current frame stands still until then and
    /// the host sees the input afterwards.
    /// </summary>
    private void Send(params string[] words) => display.Run("xdotool", words);

    /// <summary>
    /// Runs the script inside the host's own frames. host.Run blocks until End quits it, either
    /// because the script is over or because Patience has run out; isOver tells the two apart.
    /// </summary>
    private void Play(IEnumerator script)
    {
        using var log = new LogRecord();
        var isOver = false;
        button.StartRoutine(Begin());
        button.StartRoutine(End());
        host.Run();
        // Checked before isOver, as a logged error says more than a script that got stuck because
        // of it.
        Assert.That(log.Entries.Select(entry => entry.ToString()), Is.Empty);
        Assert.That(isOver, $"The script is stuck after: {string.Join(", ", happened)}");

        IEnumerator Begin()
        {
            // Input sent before the first picture, or before an input module is at work, could go
            // unheard.
            yield return Until(() => host.PicturesShown > 0 && EventSystem.Current!.CurrentModule is not null);
            yield return null;
            yield return script;
            isOver = true;
        }

        IEnumerator End()
        {
            yield return Until(() => isOver || Clock.UnscaledTime > Patience);
            host.Quit();
        }
    }

    private sealed unsafe class VirtualGamepad : IDisposable
    {
        private readonly SDL_JoystickID id;
        private readonly SDL_Joystick* joystick;

        public VirtualGamepad()
        {
            // Without a window manager no window has the focus.
            SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);
            // SDL tells the layout of the struct by its size in version. Six axes and fifteen
            // buttons cover the indices that Press and Push take from the gamepad enums.
            var description = new SDL_VirtualJoystickDesc
            {
                version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD, naxes = 6, nbuttons = 15,
            };
            id = SDL_AttachVirtualJoystick(&description);
            joystick = SDL_OpenJoystick(id);
        }

        public void Press(SDL_GamepadButton button) => SDL_SetJoystickVirtualButton(joystick, (int)button, true);

        public void Push(SDL_GamepadAxis axis, short value) => SDL_SetJoystickVirtualAxis(joystick, (int)axis, value);

        public void Dispose()
        {
            // The handle is closed while its device is still attached; detaching is what empties
            // Gamepads.Names.
            SDL_CloseJoystick(joystick);
            SDL_DetachVirtualJoystick(id);
        }
    }
}
