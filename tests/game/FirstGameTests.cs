using ravirorade.menus.prompts;
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Solo;
using zyv.core;

namespace Tests;

/// <summary>A new player's road, by the mouse alone: splash, set-up, some tricks, the close button, and on with the same game.</summary>
/// <remarks>
/// Nothing reaches into the real program. A headless twin goes the same road and tells where each control lies and what it looks
/// like, and the mouse waits until the window looks so. At the table the twin continues from a copy of the real save.
/// </remarks>
public sealed class FirstGameTests : LocalPlayTest
{
    private const int CardsAfterSomeTricks = 10;

    /// <summary>The mean difference of a colour channel, of 255, that two painters may make of one picture.</summary>
    private const double Tolerance = 3;

    private static readonly Vector2 Nowhere = new(4, 400);
    private static readonly Rect Hand = new(240, 0, 800, 170);

    private string folder = "";
    private RealMouse mouse = null!;

    private static string SaveFile => $"{Setups.Solo().gameID}.json";

    private int CardsInHand => Game.Rules.Players[0].Hand.Children.Count;

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("player").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    [Platform("Linux")]
    public void In_the_real_window_a_game_is_begun_played_closed_continued_and_resigned()
    {
        if (!new[] { "Xvfb", "openbox", "xwininfo", "xdotool" }.All(VirtualDisplay.HasProgram))
            Assert.Ignore("Xvfb, openbox, xwininfo or xdotool is missing; ./test says how to install them.");
        using var display = new VirtualDisplay(1600, 900);
        display.StartWindowManager();
        Start();

        using (var first = Open(display))
        {
            PressInBoth("Play", Alone, Begin);
            AwaitChoice();
            for (var save = AwaitSavedHand(); CardsInHand > CardsAfterSomeTricks; save = AwaitSavedHand())
                PlayACard(save);
            mouse.ClickCloseButton();
            AwaitQuietEnd(first);
        }

        Restart();
        using var second = Open(display);
        PressInBoth("Play", Alone, "Continue");
        AwaitSavedHand();
        Assert.That(CardsInHand, Is.AtMost(CardsAfterSomeTricks), "the game that goes on");

        PressInBoth("Settings", "Resign", "Resign", "Quit", "Quit");
        AwaitQuietEnd(second);
        Assert.That(ReadSave(), Is.Null, "the save of a resigned game");
    }

    [Test]
    public void Without_a_window_the_same_road_leads_to_the_results_and_back_to_the_menu()
    {
        Launch(skipsAnimations: false);
        Game.RunUntil(static () => Scenes.ActiveName == SceneNames.Splash);
        Host.Click(Nowhere);
        var (player, random) = (new InputPlayer(Game, Means.Clicks), new Random(1));
        BeginGame(Alone);
        player.Play(random, choices: 4);
        var standing = Standing.Of(Game.Rules);

        Restart();
        Choose(Alone);
        Press("Continue");
        AwaitChoice();
        Assert.That(Standing.Of(Game.Rules), Is.EqualTo(standing));

        player.Play(random);
        Assert.That(Game.Rules.IsGameOver());
        player.ConfirmSummary();
        ExpectOnly<LandingPrompt>();
        Assert.That(Game.Saves.GetGames(), Is.Empty);
    }

    /// <summary>By how much two pictures of the window differ in that area.</summary>
    private static double Difference(SKBitmap one, SKBitmap other, Rect area)
    {
        var (sum, channels) = (0.0, 0);
        for (var y = one.Height - (int)(area.Y + area.Height); y < one.Height - (int)area.Y; y += 2)
        {
            for (var x = (int)area.X; x < area.X + area.Width; x += 2, channels += 3)
            {
                var (a, b) = (one.GetPixel(x, y), other.GetPixel(x, y));
                sum += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
            }
        }
        return sum / channels;
    }

    private RunningGame Open(VirtualDisplay display)
    {
        var game = RunningGame.On(display, "--folder", folder, "--window", $"{Host.Screen.Width}x{Host.Screen.Height}");
        try
        {
            mouse = new RealMouse(display);
            Assert.That(mouse.FindWindow, Is.True.After(RunningGame.PatienceInMilliseconds, 50), "a window");
            mouse.Click(Nowhere);
            return game;
        }
        catch
        {
            game.Dispose();
            throw;
        }
    }

    private void AwaitQuietEnd(RunningGame game)
    {
        Assert.That(game.AwaitEnd(0), Is.Empty, "the terminal");
        Assert.That(RunningGame.LogIn(folder), Does.Not.Contain("Warning"));
    }

    /// <summary>A control that lights up under the mouse takes input, so one click is enough, however slow the machine.</summary>
    private void PressInBoth(params string[] controls)
    {
        foreach (var words in controls)
        {
            var control = Control(words);
            var area = ((RectangleTransform)control.transform).ScreenArea;
            using var plain = TwinWithMouseAt(Nowhere);
            using var lit = TwinWithMouseAt(area.Centre);
            var besideThePointer = new Rect(area.X, area.Y, area.Width / 2 - 4, area.Height);
            var wiggle = 1;
            AwaitWindow(words, window =>
            {
                mouse.MoveTo(area.Centre + new Vector2(wiggle = -wiggle, 0));
                return Difference(window, lit, besideThePointer) < Math.Min(Tolerance, Difference(window, plain, besideThePointer) / 2);
            });
            mouse.Click(area.Centre);
            Press(control);
        }
    }

    /// <summary>Until the window shows the hand that its save holds. The twin then stands at the same choice.</summary>
    /// <returns>That save.</returns>
    private string AwaitSavedHand()
    {
        mouse.MoveTo(Nowhere);
        AwaitWindow("a saved game", _ => ReadSave() is not null);
        while (true)
        {
            var save = ReadSave()!;
            var copy = Path.Combine(Game.SaveFolder, SaveFile);
            Restart(() => File.WriteAllText(copy, save));
            Choose(Alone);
            Press("Continue");
            AwaitChoice();
            using var table = TwinWithMouseAt(Nowhere);
            AwaitWindow("the saved hand", window => ReadSave() != save || Difference(window, table, Hand) < Tolerance);
            if (ReadSave() == save)
                return save;
        }
    }

    /// <summary>The hand may lie ready while the last trick is still being taken, so it clicks until the rules have heard it.</summary>
    private void PlayACard(string save)
    {
        var card = ((Spot)InputPlayer.ControlOf(Game.Playable[0])).Find(Host);
        AwaitWindow("a card that is played", _ =>
        {
            if (ReadSave() != save)
                return true;
            mouse.Click(card);
            mouse.MoveTo(Nowhere);
            return false;
        });
    }

    private SKBitmap TwinWithMouseAt(Vector2 place)
    {
        Host.MoveMouse(place);
        Host.RunSeconds(0.5f);
        return SKBitmap.Decode(Host.TakePicture());
    }

    private string? ReadSave()
    {
        var file = Path.Combine(Folders.In(folder).Persistent, "savedgames", SaveFile);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    private void AwaitWindow(string what, Func<SKBitmap, bool> isThere)
    {
        for (var deadline = Environment.TickCount64 + RunningGame.PatienceInMilliseconds; ; Thread.Sleep(100))
        {
            using var window = mouse.Look();
            if (isThere(window))
                return;
            if (Environment.TickCount64 < deadline)
                continue;

            var picture = Path.Combine(Path.GetTempPath(), "first-game.png");
            using var png = window.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(picture, png.ToArray());
            Assert.Fail($"The window never came to \"{what}\". It looks as in {picture}, and has logged:\n{RunningGame.LogIn(folder)}");
        }
    }
}
