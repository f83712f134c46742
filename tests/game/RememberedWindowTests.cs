/*
 * Checks that size, maximised state and full screen outlast a run, by comparing the window on a
 * virtual monitor with what the preferences file holds. Some tests first run a DesktopHost in this
 * process, where Player carries out one command and quits; the others drive only the real program
 * by keys and mouse. Both use the same folder, and its preferences file is the only thing that
 * passes from one run to the next. LookAtWindow and ReadStored put what they find into the same
 * words, so Expect can hold both against one text. The desktop serves all tests, so each must
 * close its game.
 */
using System.Text.RegularExpressions;
using Stage;
using Stage.Desktop;
using Tricks;
using Tricks.Menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.util;

namespace Tests;

/// <summary>The real program on a desktop with a window manager, looked at from outside.</summary>
[Platform("Linux")]
[Category("Long")]
public sealed class RememberedWindowTests
{
    private const string Title = RunningGame.Title;
    /// <summary>
    /// LookAtWindow builds this text from the size it sees, so it has to agree with the display
    /// that OpenDesktop makes.
    /// </summary>
    private const string WholeMonitor = "1600x900 full screen";
    private const string Maximised = "maximised";
    private const int PatienceInMilliseconds = RunningGame.PatienceInMilliseconds;

    private VirtualDisplay display = null!;
    private DirectoryInfo folder = null!;

    /// <summary>
    /// Reading this creates the folder if need be, so a test can put files there before any game
    /// has run.
    /// </summary>
    private string Data => Directory.CreateDirectory(Path.Combine(folder.FullName, "data")).FullName;

    private string PreferencesFile => Path.Combine(Data, "preferences.json");

    [OneTimeSetUp]
    public void OpenDesktop()
    {
        if (!new[] { "Xvfb", "openbox", "xwininfo", "xdotool" }.All(VirtualDisplay.HasProgram))
            Assert.Ignore("Xvfb, openbox, xwininfo or xdotool is missing; ./test says how to install them.");
        display = new VirtualDisplay(1600, 900);
        display.StartWindowManager();
    }

    /// <summary>
    /// The display is still null when the tools are missing and all tests are ignored.
    /// </summary>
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
        // The host starts in the opposite mode and in another size, so a result that fits can only
        // come from the command.
        using (var host = new DesktopHost(Title, [], new WindowPlace(960, 600, IsFullScreen: !fullScreen), folder.FullName))
        {
            MainScene.Load();
            new SceneObject("Player") { new PersistOnLoad(), new Player(new SetResolutionCommand(width, height, fullScreen)) }.EnterScene();
            host.Run();
        }

        // Looked at before the real game starts, because that writes the same file.
        Assert.That(File.ReadAllText(PreferencesFile), Does.Contain($"\"video.screen.resolution.x\":{width}"));
        AssertGameOpensAndStores(window);
    }

    /// <summary>
    /// An unreadable file counts as none, and the game opens as on a first start. In the second
    /// case the width is cut to the monitor's 1600, while the height of 700 fits and stays.
    /// </summary>
    [TestCase("\0\0{ damaged", WholeMonitor)]
    [TestCase("""{"video.screen.resolution.x": 2000000000, "video.screen.resolution.y": 700, "video.screen.windowed": 1}""", "1600x700")]
    public void Damaged_files_dont_keep_the_window_from_opening(string preferences, string window)
    {
        File.WriteAllText(PreferencesFile, preferences);
        AssertGameOpensAndStores(window);
    }

    [TestCase("F11")]
    [TestCase("alt+Return")]
    public void A_key_leaves_the_full_screen_of_the_first_start_and_goes_back(string key)
    {
        using var game = StartAndExpect(WholeMonitor);

        Press(key);
        Expect("1280x800");
        Press(key);
        Expect(WholeMonitor);
    }

    /// <summary>
    /// The size asked for, then the one that must come. 1600x890 leaves no room for a title bar and
    /// shrinks to nine tenths, 1440x801; 1500x860 fits and stays. The size of the whole monitor
    /// gives 1280x800, unless the file remembers a plain window, as in the last case, whose top of
    /// 0 would put the title bar above the monitor.
    /// </summary>
    [TestCase(1600, 900, "1280x800")]
    [TestCase(1600, 890, "1440x801")]
    [TestCase(1500, 860, "1500x860")]
    [TestCase(1600, 900, "1100x650", """{"window.left": 0, "window.top": 0, "window.width": 1100, "window.height": 650}""", Description = "as another desktop left it")]
    public void Out_of_the_full_screen_comes_a_window_whose_title_bar_is_on_the_monitor(int width, int height, string window, string preferences = "{}")
    {
        File.WriteAllText(PreferencesFile, preferences);
        using var host = new DesktopHost(Title, [], WindowPlace.WholeMonitor, folder.FullName);
        Managers.Start();
        new SceneObject("Player") { new PersistOnLoad(), new Player(new SetResolutionCommand(width, height, fullScreen: false)) }.EnterScene();
        // Run returns when Player quits, but the host is disposed only at the end of the method,
        // so the window can still be looked at.
        host.Run();

        Assert.That(LookAtWindow, Is.EqualTo(window).After(PatienceInMilliseconds, 50));
        // The click goes above the window's content, so it can maximise the window only if the
        // title bar is within reach.
        DoubleClickTitleBar();
        Assert.That(LookAtWindow, Is.EqualTo(Maximised).After(PatienceInMilliseconds, 50));
    }

    [Test]
    public void The_settings_switch_leads_a_maximised_window_to_the_full_screen_and_back()
    {
        using (var host = new DesktopHost(Title, [], WindowPlace.Maximised, folder.FullName))
        {
            MainScene.Load();
            // The commands run one after the other. Although the second names a plain size, the
            // window has to return to the maximised state it came from.
            var switches = new ExecuteSerial([new SetResolutionCommand(1600, 900, fullScreen: true), new SetResolutionCommand(1600, 900, fullScreen: false)]);
            new SceneObject("Player") { new PersistOnLoad(), new Player(switches) }.EnterScene();
            host.Run();
        }

        AssertGameOpensAndStores(Maximised);
    }

    [Test]
    public void No_window_is_too_small_for_its_words()
    {
        // Only the width is raised, from 800 to 960; the height of 600 will do. StartAndExpect
        // makes the checks, and the variable is there to close the game.
        using var game = StartAndExpect("960x600", "--window", "800x600");
    }

    [Test]
    public void A_maximised_window_comes_back_maximised_and_still_knows_its_plain_size()
    {
        using (var game = StartAndExpect("1100x700", "--window", "1100x700"))
        {
            DoubleClickTitleBar();
            Expect(Maximised);
            game.EndInGoodOrder();
        }

        // Started without --window, so the plain size can only come from what the first run
        // stored.
        using var again = StartAndExpect(Maximised);
        DoubleClickTitleBar();
        Expect("1100x700");
    }

    [Test]
    public void The_full_screen_comes_back_and_still_knows_the_plain_window()
    {
        using (var game = StartAndExpect("1100x700", "--window", "1100x700"))
        {
            Press("F11");
            Expect(WholeMonitor);
            game.EndInGoodOrder();
        }

        using var again = StartAndExpect(WholeMonitor);
        Press("F11");
        Expect("1100x700");
    }

    [Test]
    public void The_full_screen_of_a_small_monitor_comes_back_as_the_whole_of_a_large_one()
    {
        using (var laptop = new VirtualDisplay(1280, 720))
        {
            laptop.StartWindowManager();
            // The game has to start in a plain window, or F11 would lead out of the full screen
            // instead of into it.
            File.WriteAllText(PreferencesFile, """{"video.screen.resolution.x": 960, "video.screen.resolution.y": 600, "video.screen.windowed": 1}""");
            using var game = RunningGame.On(laptop, ["--folder", folder.FullName]);
            RunningGame.AwaitFirstPicture(folder.FullName);
            laptop.Run("xdotool", "key", "F11");
            // Waits until the small monitor's width is stored, so that the next start really meets
            // a size from another monitor.
            Assert.That(() => File.ReadAllText(PreferencesFile), Does.Contain("resolution.x\":1280").After(PatienceInMilliseconds, 50));
            game.EndInGoodOrder();
        }

        // The stored size is still the small monitor's, yet it must already read as the whole
        // monitor and not as a mode of 1280x720.
        Assert.That(ReadStored(), Is.EqualTo(WholeMonitor));
        AssertGameOpensAndStores(WholeMonitor);
    }

    [Test]
    public void The_desktop_knows_the_window_as_the_games_and_a_second_game_shows_a_message_box()
    {
        using var game = StartAndExpect("960x600", "--window", "960x600");
        var window = display.Run("xdotool", "search", "--onlyvisible", "--class", "thirteen-tricks").Trim();
        Assert.That(window, Is.Not.Empty);

        using var second = RunningGame.On(display, ["--folder", folder.FullName]);
        // The box has appeared when another window is active. Without the check for empty text, a
        // moment with no active window would pass too, and the key would be pressed too early.
        Assert.That(() => display.Run("xdotool", "getactivewindow").Trim(), Is.Not.EqualTo(window).And.Not.Empty.After(PatienceInMilliseconds, 50));
        Press("Return");
        second.AwaitEnd(1);
    }

    private void AssertGameOpensAndStores(string window)
    {
        using var game = StartAndExpect(window);
        game.EndInGoodOrder();
        // StartAndExpect has compared the stored window while the game ran; this makes sure that
        // closing doesn't change it.
        Assert.That(ReadStored(), Is.EqualTo(window));
    }

    private RunningGame StartAndExpect(string window, params string[] options)
    {
        var configuration = Path.Combine(Data, "game.cfg");
        // Spoils the configuration so that the word awaited below can only have been written by
        // this run, even in a folder that an earlier run has used.
        File.WriteAllBytes(configuration, [0xFF, 0, 0xFE]);
        var game = RunningGame.On(display, ["--folder", folder.FullName, .. options]);
        try
        {
            // The game brings its configuration back after its first picture.
            Assert.That(() => File.ReadAllText(configuration), Does.Contain("AnalyticsAuth").After(PatienceInMilliseconds, 50));
            Expect(window);
            return game;
        }
        catch
        {
            // The caller can't dispose a game it never received. Left running, its window would be
            // found by title in the next test.
            game.Dispose();
            throw;
        }
    }

    private void Expect(string window)
    {
        // Both are methods, not values, so they are called again at each poll. The file may lag
        // behind the window, and each gets the full patience.
        Assert.That(LookAtWindow, Is.EqualTo(window).After(PatienceInMilliseconds, 50));
        Assert.That(ReadStored, Is.EqualTo(window).After(PatienceInMilliseconds, 50));
    }

    private void Press(string key) => display.Run("xdotool", "key", key);

    private void DoubleClickTitleBar()
    {
        var corner = Regex.Match(display.Run("xwininfo", "-name", Title), @"Corners: +\+(\d+)\+(\d+)").Groups;
        var (left, top) = (int.Parse(corner[1].Value), int.Parse(corner[2].Value));
        // The corner is that of the content, below the title bar. From +100+50 the pointer goes to
        // 300, 42, which is on the bar.
        display.Run("xdotool", "mousemove", $"{left + 200}", $"{top - 8}", "click", "--repeat", "2", "--delay", "1", "1");
    }

    /// <summary>
    /// Gives an empty text while no such window exists, which equals no expected one, so polling
    /// goes on. Full screen is asked first and wins if the window is maximised as well.
    /// </summary>
    private string LookAtWindow()
    {
        var facts = display.Run("xwininfo", "-name", Title, "-stats", "-wm");
        var size = Regex.Match(facts, @"-geometry (\d+x\d+)").Groups[1].Value;
        return facts.Contains("Fullscreen") ? $"{size} full screen" : facts.Contains("Maximized") ? Maximised : size;
    }

    /// <summary>
    /// Reads the file anew at each call. The whole monitor is compared first; any other full screen
    /// gets words that no test expects, such as "1024x768 as a mode of its own", and so fails.
    /// </summary>
    private string ReadStored() => RememberedWindow.In(new Preferences(PreferencesFile)) switch
    {
        var place when place == WindowPlace.WholeMonitor => WholeMonitor,
        { IsMaximised: true } => Maximised,
        var place => $"{place.Width}x{place.Height}{(place.IsFullScreen ? " as a mode of its own" : "")}",
    };

    /// <summary>Does what a menu would, and closes the game.</summary>
    private sealed class Player(Command change) : Component, IOnStartedRoutine
    {
        public System.Collections.IEnumerator OnStarted()
        {
            // The command can run only once there is an executor. Quit follows when the command
            // has finished, and that lets host.Run return.
            yield return Stage.Wait.Until(() => Finder.TryFind<CommandExecutor>(out _));
            yield return null;
            yield return change;
            Host.Current.Quit();
        }
    }
}
