using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using static Stage.Input.DeviceAction;
using Gesture = System.Collections.Generic.IEnumerable<Stage.Input.DeviceEvent?>;
using Spot = Stage.Drawing.Spot;

namespace Tests;

/// <summary>
/// Hands that can't keep still. Mouse, two fingers, keys, gamepad and the window each go through gestures of their own, all at once
/// and whatever the screen shows. They mostly aim at cards and buttons, so that some of it is a legal move.
/// </summary>
internal sealed class Fidgets(HeadlessHost host, Random random)
{
    private static readonly Key[] TableKeys = [Key.Enter, Key.Enter, Key.Space, Key.Escape, Key.Left, Key.Right, Key.Up, Key.Down, Key.Tab, Key.V, Key.F5];
    private static readonly (int Width, int Height)[] Windows = [(960, 600), (1280, 800), (2560, 1440), (1920, 800), (1024, 1024)];

    /// <summary>What each limb is in the midst of. A gesture yields events, and none where a frame passes.</summary>
    private readonly Dictionary<Limb, IEnumerator<DeviceEvent?>> gestures = [];

    private enum Limb { Mouse, OtherButton, Finger, OtherFinger, Key, OtherKey, Gamepad, Stick, Window }

    public bool AreStill => gestures.Count == 0;

    /// <summary>Reports what the hands do in the next frame.</summary>
    public void Twitch()
    {
        var limb = random.OnceIn(2) ? random.OneOf([Limb.Mouse, Limb.Mouse, Limb.Finger, Limb.Key]) : random.OneOf<Limb>();
        if (random.OnceIn(2) && !gestures.ContainsKey(limb))
            gestures[limb] = GestureOf(limb).GetEnumerator();
        GoOn(mayPress: true);
    }

    /// <summary>Like <see cref="Twitch"/>, but begins nothing new, nor the second half of a double click. Every gesture ends by letting go.</summary>
    public void CalmDown() => GoOn(mayPress: false);

    /// <summary>Runs frames until all gestures have ended, and then for so long that the next press is no double click.</summary>
    public void LetGo()
    {
        for (; !AreStill && !host.HasQuit; host.RunFrames(1))
            CalmDown();
        host.RunSeconds(host.SkipsAnimations ? 0.1f : 0.5f);
    }

    private void GoOn(bool mayPress)
    {
        foreach (var (limb, gesture) in gestures.OrderBy(static pair => pair.Key))
        {
            if (!ReportFrameOf(gesture, mayPress))
                gestures.Remove(limb);
        }
    }

    /// <summary>False once the gesture has ended.</summary>
    private bool ReportFrameOf(IEnumerator<DeviceEvent?> gesture, bool mayPress)
    {
        while (gesture.MoveNext() && (mayPress || !IsPress(gesture.Current)))
        {
            if (gesture.Current is not { } happened)
                return true;
            host.Report(happened);
        }
        return false;
    }

    private static bool IsPress(DeviceEvent? happened) => happened is { Action: MousePressed or FingerPressed };

    private static Gesture Frames(int count) => Enumerable.Repeat<DeviceEvent?>(null, count);

    private static DeviceEvent MouseAt(DeviceAction action, Vector2 place, int button = 0) =>
        new(action) { Place = place, Way = action == MouseMoved ? place - Mouse.Position : default, Button = button };

    private Gesture GestureOf(Limb limb) => limb switch
    {
        Limb.Mouse => random.OnceIn(4) ? Hover() : Point(MouseAt, MousePressed, MouseMoved, MouseReleased),
        Limb.OtherButton => OtherButton(),
        Limb.Finger or Limb.OtherFinger => Point(
            (action, place, _) => new(action) { Place = place, Device = limb - Limb.Finger },
            FingerPressed, FingerMoved, random.OnceIn(8) ? FingerLost : FingerLifted),
        Limb.Key => Hold(new(KeyPressed) { Key = random.OneOf(TableKeys) }, KeyReleased),
        Limb.OtherKey => Hold(new(KeyPressed) { Key = random.OnceIn(2) ? random.OneOf(TableKeys) : random.OneOf<Key>() }, KeyReleased),
        Limb.Gamepad => Hold(
            new(GamepadPressed) { Button = (int)(random.OnceIn(3) ? GamepadButton.South : random.OneOf<GamepadButton>()) },
            random.OnceIn(10) ? GamepadLost : GamepadReleased),
        Limb.Stick => PushStick(),
        _ => TouchWindow(),
    };

    /// <summary>Often none, as when a click comes within one frame, and now and then long enough for keys to repeat and previews to open.</summary>
    private Gesture Pause() => Frames(random.OnceIn(10) ? random.Next(20) : random.Next(3));

    /// <summary>A click, a double click or a drag.</summary>
    private Gesture Point(Func<DeviceAction, Vector2, int, DeviceEvent> at, DeviceAction press, DeviceAction move, DeviceAction release)
    {
        var start = SomePlace();
        Gesture approach = move == MouseMoved ? [at(move, start, 0), .. Pause()] : [];
        Gesture click = [at(press, start, 0), .. Pause(), at(release, start, 0), null];
        return approach.Concat(random.Next(5) switch { 0 => [.. click, .. Pause(), .. click], < 3 => click, _ => Drag() });

        Gesture Drag()
        {
            yield return at(press, start, 0);
            var (end, steps) = (random.OnceIn(2) ? DropPlace() : SomePlace(), random.Next(1, 6));
            for (var step = 1; step <= steps; step++)
            {
                yield return null;
                yield return at(move, Vector2.Lerp(start, end, step / (float)steps), 0);
            }
            foreach (var frame in Pause())
                yield return frame;
            yield return at(release, end, 0);
        }
    }

    private Gesture Hover() => [random.OnceIn(6) ? new(MouseLeft) : MouseAt(MouseMoved, SomePlace()), .. Pause(), .. Pause()];

    private Gesture OtherButton() => random.OnceIn(3)
        ? [new(WheelTurned) { Way = new Vector2(0, random.Next(-3, 4)) }]
        : Hold(MouseAt(MousePressed, Mouse.Position, button: random.Next(1, 3)), MouseReleased);

    private Gesture Hold(DeviceEvent press, DeviceAction release) => [press, .. Pause(), press with { Action = release }];

    private Gesture PushStick()
    {
        var push = new DeviceEvent(GamepadMoved) { Axis = random.OneOf<GamepadAxis>(), Value = random.NextSingle() * 2 - 1 };
        return [push, null, .. Pause(), push with { Value = 0 }];
    }

    /// <summary>Another size, or another window in front for a while.</summary>
    private Gesture TouchWindow()
    {
        if (random.OnceIn(2))
        {
            var (width, height) = random.OneOf(Windows);
            host.Screen.Resize(width, height, fullScreen: false);
            yield return null;
            yield break;
        }

        host.Focus(false);
        host.Pause(random.OnceIn(3));
        foreach (var frame in Pause())
            yield return frame;
        host.Pause(false);
        host.Focus(true);
    }

    /// <summary>A control, whether it is usable or not, or any place in the window or just outside.</summary>
    private Vector2 SomePlace()
    {
        var controls = Selectable.All.Where(static control => control is not CardControl { Card.Look.IsCovered: true }).ToList();
        if (controls.Count == 0 || random.OnceIn(5))
            return new Vector2(host.Screen.Width * (random.NextSingle() * 1.1f - 0.05f), host.Screen.Height * (random.NextSingle() * 1.1f - 0.05f));

        var handAndButtons = controls.FindAll(static control => control is not CardControl { IsInHand: false });
        return ((Spot)random.OneOf(handAndButtons.Count == 0 || random.OnceIn(4) ? controls : handAndButtons)).Find(host);
    }

    private Vector2 DropPlace() => Scenes.FindAll<DropTarget>() is [_, ..] targets ? ((Spot)random.OneOf(targets)).Find(host) : SomePlace();
}
