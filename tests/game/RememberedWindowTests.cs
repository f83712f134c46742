using System.Diagnostics;
using System.Text.RegularExpressions;
using Stage;
using Stage.Desktop;
using Tricks;
using zyv.core;
using zyv.core.commands;
using zyv.core.util;

namespace Tests;

/// <summary>The real program on a desktop with a window manager, looked at from outside.</summary>
[Platform("Linux")]
public sealed class RememberedWindowTests
{
    private const string Title = "Thirteen Tricks";
    private const string WholeMonitor = "1600x900 full screen";
    private const int PatienceInMilliseconds = 60_000;

    private VirtualDisplay display = null!;
    private DirectoryInfo folder = null!;

    private string Data => Directory.CreateDirectory(Path.Combine(folder.FullName, "data")).FullName;

    private string PreferencesFile => Path.Combine(Data, "preferences.json");

    [OneTimeSetUp]
    public void OpenDesktop()
    {
        if (!new[] { "Xvfb", "openbox", "xwininfo" }.All(VirtualDisplay.HasProgram))
            Assert.Ignore("Xvfb, openbox or xwininfo is missing; ./test says how to install them.");
        display = new VirtualDisplay(1600, 900);
        display.StartWindowManager();
    }

    [OneTimeTearDown]
    public void CloseDesktop() => display?.Dispose();

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("player");

    [TearDown]
    public void RemoveFolder() => folder.Delete(recursive: true);

    [TestCase(1100, 750, false, "1100x750")]
    [TestCase(1600, 900, true, WholeMonitor)]
    public void The_window_comes_back_as_it_was_set(int width, int height, bool fullScreen, string window)
    {
        using (var host = new DesktopHost(Title, [], new WindowPlace(900, 600, IsFullScreen: !fullScreen), folder.FullName))
        {
            FirstScene.Load();
            new SceneObject("Player") { new PersistOnLoad(), new Player(new SetResolutionCommand(width, height, fullScreen)) }.EnterScene();
            host.Run();
        }

        Assert.That(File.ReadAllText(PreferencesFile), Does.Contain($"\"video.screen.resolution.x\":{width}"));
        AssertGameOpensAndStores(window);
    }

    [TestCase("\0\0{ damaged", WholeMonitor)]
    [TestCase("""{"video.screen.resolution.x": 2000000000, "video.screen.resolution.y": 700, "video.screen.windowed": 1}""", "1600x700")]
    public void Damaged_files_dont_keep_the_window_from_opening(string preferences, string window)
    {
        File.WriteAllText(PreferencesFile, preferences);
        AssertGameOpensAndStores(window);
    }

    private void AssertGameOpensAndStores(string window)
    {
        var configuration = Path.Combine(Data, "game.cfg");
        File.WriteAllBytes(configuration, [0xFF, 0, 0xFE]);
        using var game = display.Start("dotnet", Path.Combine(AppContext.BaseDirectory, "ThirteenTricks.dll"), "--folder", folder.FullName);
        try
        {
            // The game brings its configuration back after its first picture.
            Assert.That(() => File.ReadAllText(configuration), Does.Contain("AnalyticsAuth").After(PatienceInMilliseconds, 50));
            Assert.That(LookAtWindow, Is.EqualTo(window).After(PatienceInMilliseconds, 50));
            Assert.That(ReadStored, Is.EqualTo(window).After(PatienceInMilliseconds, 50));

            using (var end = Process.Start("kill", ["-TERM", $"{game.Id}"]))
                end.WaitForExit();
            Assert.That(game.WaitForExit(PatienceInMilliseconds), "ends");
            Assert.That((game.ExitCode, ReadStored()), Is.EqualTo((0, window)), game.StandardError.ReadToEnd());
        }
        finally
        {
            game.Kill();
        }
    }

    private string LookAtWindow()
    {
        using var look = display.Start("xwininfo", "-name", Title, "-stats", "-wm");
        var facts = look.StandardOutput.ReadToEnd();
        return Regex.Match(facts, @"-geometry (\d+x\d+)").Groups[1].Value + (facts.Contains("Fullscreen") ? " full screen" : "");
    }

    private string ReadStored()
    {
        var place = RememberedWindow.In(new Preferences(PreferencesFile));
        return place == WindowPlace.WholeMonitor ? WholeMonitor : $"{place.Width}x{place.Height}{(place.IsFullScreen ? " full screen" : "")}";
    }

    /// <summary>Does what a menu would, and closes the game.</summary>
    private sealed class Player(Command change) : Component, IOnStartedRoutine
    {
        public System.Collections.IEnumerator OnStarted()
        {
            yield return Stage.Wait.Until(() => Finder.TryFind<CommandExecutor>(out _));
            yield return null;
            yield return change;
            Host.Current.Quit();
        }
    }
}
