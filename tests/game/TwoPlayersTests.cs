using ravirorade.menus.prompts;
using Services;
using Stage.Drawing;
using Stage.Input;
using tricks.match;

namespace Tests;

/// <summary>Two people, each with a game of their own: they make accounts, meet in the lobby, and play to the results.</summary>
/// <remarks>
/// Nothing reaches into the two programs. A headless twin goes both their ways, with services and an opponent of its own, and shows
/// what a window must look like before somebody clicks there. At the table the services know whose turn it is.
/// </remarks>
[Category("Long")]
public sealed class TwoPlayersTests : OnlineGameTest
{
    private const int PatienceForARound = 5 * RunningGame.PatienceInMilliseconds;

    private string folder = "";

    /// <summary>Where the two play. The twin's services know nothing of it.</summary>
    private StandIn services = null!;

    private string Program => Path.Combine(folder, "program");

    [SetUp]
    public void MakeFolder()
    {
        folder = Directory.CreateTempSubdirectory("players").FullName;
        services = new StandIn();

        // An alert would open over the menus.
        Installation.With(services.Configuration.Where(line => !line.Key.StartsWith("DuzaRozuv")).ToDictionary(), Program);
    }

    [TearDown]
    public void RemoveFolder()
    {
        services.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Test]
    [Platform("Linux")]
    public void In_two_real_windows_a_game_goes_from_registration_to_the_results()
    {
        if (!new[] { "Xvfb", "openbox", "xwininfo", "xdotool" }.All(VirtualDisplay.HasProgram))
            Assert.Ignore("Xvfb, openbox, xwininfo or xdotool is missing; ./test says how to install them.");

        // Somebody always gets a point for the first round, which so becomes the last.
        Services.Goal = services.Goal = 1;
        Start();
        using VirtualDisplay adasDisplay = new(1600, 900), bobsDisplay = new(1600, 900);
        using GameWindow ada = Open(adasDisplay, "Adamine"), bob = Open(bobsDisplay, "Bobadil");

        PressIn([ada, bob], "Play online", "Create an account");
        Register(ada, bob);
        PressIn([ada, bob], "OK", "I accept the terms of use", "Continue");

        PressIn([ada], "Create a game", "Create the game");
        Press("Cancel the game");
        Await<OnlineMatchesPrompt>();
        var opponent = Services.AddPeer("Opponent");
        using var lobby = opponent.EnterLobby();
        lobby.Create();
        PressIn([bob], "View", "Join the game");

        PlayARound(ada, bob);
        Game.RunUntil(() => Game.IsAtTable);
        using var opposite = opponent.Play();
        SeeResults(ada, bob);
        PressIn([ada, bob], "Back to the menu");

        Await<LandingPrompt>();
        using var play = new TwinControl(Host, Control("Play"));
        foreach (var window in new[] { ada, bob })
        {
            window.Await("Play", play);
            window.Mouse.ClickCloseButton();
            window.AwaitQuietEnd();
            Assert.That(window.Log, Does.Not.Match(" (Error|Assert|Exception): "));
        }
        Assert.That(services.Events, Has.Exactly(2).Contains("\"ApplicationStart\""));
    }

    private GameWindow Open(VirtualDisplay display, string player)
    {
        display.StartWindowManager();
        return new GameWindow(display, Path.Combine(folder, player), Host, Program);
    }

    /// <summary>In those windows, and in the twin.</summary>
    private void PressIn(GameWindow[] windows, params string[] controls)
    {
        foreach (var words in controls)
        {
            var control = Control(words);
            using (var look = new TwinControl(Host, control))
            {
                foreach (var window in windows)
                    window.Press(words, look);
            }
            Press(control);
        }
    }

    private void Register(params GameWindow[] windows)
    {
        Await<CreateAccountPrompt>();
        using var back = new TwinControl(Host, Control("back"));
        foreach (var window in windows)
        {
            window.Await("an empty form", back);
            foreach (var entry in EntriesOf(window.Player))
            {
                window.Keyboard.Type(entry);
                window.Keyboard.Press("Tab");
            }
        }
        foreach (var entry in EntriesOf("Mirabelle"))
        {
            Host.Type(entry);
            Host.Press(Key.Tab);
        }
        PressIn(windows, "Create an account");

        static string[] EntriesOf(string name) => [$"{name}@example.org", name, Password, Password];
    }

    /// <summary>Whoever's turn it is plays the card that has the focus, as soon as the window takes the key.</summary>
    private void PlayARound(params GameWindow[] windows)
    {
        var players = windows.Select(window => (window.Keyboard, Account: services.FindAccount($"{window.Player}@example.org")!)).ToList();
        Assert.That(() => players.All(player => services.IsPlaying(player.Account)), Is.True.After(RunningGame.PatienceInMilliseconds, 50), "a game that has begun");

        for (var deadline = Environment.TickCount64 + PatienceForARound; services.IsPlaying(players[0].Account); Thread.Sleep(200))
        {
            Assert.That(Environment.TickCount64, Is.LessThan(deadline), "The game sticks.");
            foreach (var (keyboard, _) in players.Where(player => services.Awaits(player.Account)))
                keyboard.Press("Return");
        }
    }

    /// <summary>The twin plays its game in no time, and shows the way past the summary of the round.</summary>
    private void SeeResults(params GameWindow[] windows)
    {
        TwinControl? onwards = null;
        Game.WhileWaiting = game =>
        {
            if (!game.Prompts.OfType<EndOfRoundPrompt>().Any())
                return;
            onwards ??= new TwinControl(Host, Control("See the result"));
            Press("See the result");
        };
        Game.Play();

        using var summary = onwards!;
        using var results = new TwinControl(Host, Control("Back to the menu"));
        foreach (var window in windows)
        {
            // The first press may only cut short what the summary tells.
            var pointsAtSummary = false;
            window.Await("the results", picture =>
            {
                if (summary.IsLitIn(picture))
                    window.Mouse.Click(summary.Centre);
                pointsAtSummary = !pointsAtSummary;
                window.Mouse.MoveTo(pointsAtSummary ? summary.Centre : results.Centre);
                return results.IsLitIn(picture);
            });
        }
    }
}
