using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Tricks.Solo;
using zyv.core;

namespace Tests;

/// <summary>A new player's road, by the mouse alone: splash, set-up, some tricks, the close button, and on with the same game.</summary>
/// <remarks>
/// Nothing reaches into the real program. A headless twin goes the same road and tells where each control lies and what it looks
/// like, and the mouse waits until the window looks so. At the table the twin continues from a copy of the real save.
/// </remarks>
[Category("Long")]
public sealed class FirstGameTests : LocalPlayTest
{
    private const int CardsAfterSomeTricks = 10;

    private static readonly Rect Hand = new(240, 0, 800, 170);

    private string folder = "";
    private GameWindow window = null!;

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

        using (window = new GameWindow(display, folder, Host))
        {
            PressInBoth("Play", Alone, Begin);
            AwaitChoice();
            for (var save = AwaitSavedHand(); CardsInHand > CardsAfterSomeTricks; save = AwaitSavedHand())
                PlayACard(save);
            window.Mouse.ClickCloseButton();
            AwaitQuietEnd();
        }

        Restart();
        using (window = new GameWindow(display, folder, Host))
        {
            PressInBoth("Play", Alone, "Continue");
            AwaitSavedHand();
            Assert.That(CardsInHand, Is.AtMost(CardsAfterSomeTricks), "the game that goes on");

            PressInBoth("Settings", "Give up", "Give up", "Quit", "Quit");
            AwaitQuietEnd();
        }
        Assert.That(ReadSave(), Is.Null, "the save of a resigned game");
    }

    [Test]
    public void Without_a_window_the_same_road_leads_to_the_results_and_back_to_the_menu()
    {
        Launch(skipsAnimations: false);
        Game.RunUntil(static () => Scenes.ActiveName == SceneNames.Splash);
        Host.Click(GameWindow.Nowhere);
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

    private void AwaitQuietEnd()
    {
        window.AwaitQuietEnd();
        Assert.That(RunningGame.LogIn(folder), Does.Not.Contain("Warning"));
    }

    private void PressInBoth(params string[] controls)
    {
        foreach (var words in controls)
        {
            var control = Control(words);
            using (var look = new TwinControl(Host, control))
                window.Press(words, look);
            Press(control);
        }
    }

    /// <summary>Until the window shows the hand that its save holds. The twin then stands at the same choice.</summary>
    /// <returns>That save.</returns>
    private string AwaitSavedHand()
    {
        window.Mouse.MoveTo(GameWindow.Nowhere);
        window.Await("a saved game", _ => ReadSave() is not null);
        while (true)
        {
            var save = ReadSave()!;
            var copy = Path.Combine(Game.SaveFolder, SaveFile);
            Restart(() => File.WriteAllText(copy, save));
            Choose(Alone);
            Press("Continue");
            AwaitChoice();
            using var table = TwinControl.PictureWithMouseAt(Host, GameWindow.Nowhere);
            window.Await("the saved hand", picture => ReadSave() != save || TwinControl.Difference(picture, table, Hand) < TwinControl.Tolerance);
            if (ReadSave() == save)
                return save;
        }
    }

    /// <summary>The hand may lie ready while the last trick is still being taken, so it clicks until the rules have heard it.</summary>
    private void PlayACard(string save)
    {
        var card = ((Spot)InputPlayer.ControlOf(Game.Playable[0])).Find(Host);
        window.Await("a card that is played", _ =>
        {
            if (ReadSave() != save)
                return true;
            window.Mouse.Click(card);
            window.Mouse.MoveTo(GameWindow.Nowhere);
            return false;
        });
    }

    private string? ReadSave()
    {
        var file = Path.Combine(Folders.In(folder).Persistent, "savedgames", SaveFile);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }
}
