/*
 * Plays 400 random steps on a showpiece, redrawing the window after each, and fails if anything
 * but plain log entries was logged by the end.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Gallery;

namespace Tests;

/// <summary>Somebody who presses, types and pulls at everything, also in the midst of a drag or a motion.</summary>
public class RestlessPlayerTests
{
    private static readonly Key[] Keys =
        [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.Escape, Key.Space, Key.Backspace, Key.Delete, Key.Home, Key.End, Key.Tab];

    private static readonly Key[] Shortcuts = [Key.A, Key.C, Key.V, Key.X, Key.Z, Key.Y, Key.Left, Key.Backspace];
    /// <summary>
    /// Among them are an unclosed markup tag, a character that takes two UTF-16 units, and letters
    /// that run from right to left.
    /// </summary>
    private static readonly string[] Texts = ["a", "Mira ", "<b>", "é😀", "שלום"];

    [Test]
    public void Nothing_breaks([Values("controls", "prompts", "table", "chat")] string showpiece)
    {
        using var host = new HeadlessHost();
        Showpieces.Load(showpiece);
        using var window = new MemoryWindow(host);
        // The fixed seed repeats the same steps on each run, so a failure can be reproduced.
        var random = new Random(3);
        for (var step = 0; step < 400; step++)
        {
            DoAnything(host, random);
            window.Refresh();
        }

        Assert.That(host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    private static void DoAnything(HeadlessHost host, Random random)
    {
        // Places reach up to ten pixels beyond the window's edges, so some presses miss it.
        var place = new Vector2(random.Next(-10, host.Screen.Width + 10), random.Next(-10, host.Screen.Height + 10));
        // Each bound minus the one before is the chance in percent: 25 for a click, 4 for holding
        // the mouse, 6 for releasing it. Other steps therefore often fall within a drag. The
        // default is left with 1 in 100, about four resizes per run.
        switch (random.Next(100))
        {
            case < 25: host.Click(place); break;
            case < 40: host.MoveMouse(place); break;
            case < 44: host.HoldMouse(); break;
            case < 50: host.ReleaseMouse(); break;
            case < 55: host.Scroll(place, random.Next(-3, 4)); break;
            case < 60: host.Tap(place); break;
            case < 78: host.Press(AnyOf(Keys)); break;
            case < 83: host.Press(Key.Control, AnyOf(Shortcuts)); break;
            case < 90: host.Type(AnyOf(Texts)); break;
            case < 99: host.Press(AnyOf(Enum.GetValues<GamepadButton>())); break;
            default:
                (host.Screen.Width, host.Screen.Height) = (random.Next(800, 1500), random.Next(500, 900));
                host.RunFrames();
                break;
        }

        T AnyOf<T>(T[] choices) => choices[random.Next(choices.Length)];
    }
}
