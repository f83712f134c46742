/*
 * Runs the built program as a process of its own on a temporary player's folder, and judges it by
 * how it ends, what it says in the terminal, and the files it leaves. A run that should succeed is
 * first awaited, by its preferences, its log or its first picture, and then closed with
 * EndInGoodOrder. A run that should refuse to start is awaited with AwaitEnd(1), and its words are
 * compared with a pattern. Tests of a damaged program build one from links in a subfolder of the
 * player's folder, so RemoveFolder clears both.
 */
using System.Diagnostics;
using System.Text;
using tricks.client;

namespace Tests;

/// <summary>Starts the whole program the way a player does, on a screen that shows nothing.</summary>
[Platform("Linux")]
public class ProgramTests
{
    private string folder = "";

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("player").FullName;

    /// <summary>
    /// An installation made by a test consists mostly of links. A recursive delete takes away the
    /// links and leaves the built program they point to.
    /// </summary>
    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [TestCase("TERM")]
    [TestCase("HUP")]
    public void Asked_to_end_it_ends_well_and_remembers_its_window(string signal)
    {
        // Under nohup the game would inherit deafness to that signal.
        Assume.That(signal != "HUP" || !IgnoresHangUp(), "These tests run with SIGHUP ignored.");
        using var game = new RunningGame(["--folder", folder, "--window", "1024x640"]);

        // It writes them when it has run for a while.
        var preferences = Path.Combine(folder, "data", "preferences.json");
        Assert.That(() => File.Exists(preferences), Is.True.After(RunningGame.PatienceInMilliseconds, pollingInterval: 50));
        // The width given on the command line has to be stored while the game still runs, before
        // the signal is sent.
        Assert.That(File.ReadAllText(preferences), Does.Contain("1024"));

        game.EndInGoodOrder(signal);
        Assert.That(RunningGame.LogIn(folder), Does.Match(@"Painter: Processor \(dummy\); \w+"));
    }

    [TestCase("pl_PL.UTF-8")]
    [TestCase("C")]
    public void From_the_start_to_the_end_it_says_nothing_in_the_terminal(string language)
    {
        // LC_ALL overrules LANG and the other language variables, so the language of the machine
        // that runs the tests plays no part.
        using var game = new RunningGame(["--folder", folder], new() { ["LC_ALL"] = language, ["LANG"] = language });

        var preferences = Path.Combine(folder, "data", "preferences.json");
        Assert.That(() => File.Exists(preferences), Is.True.After(RunningGame.PatienceInMilliseconds, pollingInterval: 50));
        Assert.That(game.EndInGoodOrder(), Is.Empty);
        // An archive of the sources has no commit.
        var commit = Path.Exists(Path.Combine(AppContext.BaseDirectory, "../../../../.git")) ? "[0-9a-f]{40}" : "unknown";
        // Without the multiline option ^ matches only at the very start, so the name, version and
        // commit have to be in the first line of the log.
        Assert.That(RunningGame.LogIn(folder), Does.Match($@"^\S+ Log: {TricksGameInit.GameName} {TricksGameInit.Version}, commit {commit}\n").And.Not.Contain("Warning"));
    }

    [TestCase("DOTNET_SYSTEM_GLOBALIZATION_INVARIANT")]
    [TestCase("LD_LIBRARY_PATH")]
    public void Without_a_library_for_languages_it_runs_all_the_same(string variable)
    {
        // The two cases lose ICU in different ways: the first variable tells .NET to do without
        // it, the second leads the loader to a folder of empty files that bear its names.
        using var game = new RunningGame(["--folder", folder], new() { [variable] = variable == "LD_LIBRARY_PATH" ? HideIcu() : "1" });

        RunningGame.AwaitFirstPicture(folder);
        Assert.That(game.EndInGoodOrder(), Is.Empty);
        Assert.That(RunningGame.LogIn(folder), Does.Not.Contain("Warning").And.Not.Contain("Error"));
    }

    /// <summary>Newer desktops bring one into the game as soon as it looks through their fonts.</summary>
    [Test]
    public void Beside_a_second_library_that_shapes_texts_the_first_menu_opens()
    {
        // A preloaded library comes before the game's own, so its functions are found first
        // wherever both export the same name.
        using var game = new RunningGame(["--folder", folder], new() { ["LD_PRELOAD"] = "libharfbuzz.so.0" });

        // Written when the menu is there.
        var preferences = Path.Combine(folder, "data", "preferences.json");
        Assert.That(() => File.Exists(preferences), Is.True.After(RunningGame.PatienceInMilliseconds, 50), () => game.Describe(folder));
        // The terminal isn't checked here, because the loader itself writes a line there when it
        // can't find the library to preload.
        game.EndInGoodOrder();
    }

    [Test]
    public void Without_a_sound_device_it_says_so_in_its_log_and_not_in_the_terminal()
    {
        // ALSA is forced and pointed to a configuration that doesn't exist, so no sound device can
        // be opened even on a machine that has one.
        using var game = new RunningGame(["--folder", folder], new() { ["SDL_AUDIO_DRIVER"] = "alsa", ["ALSA_CONFIG_PATH"] = Path.Combine(folder, "none") });
        Assert.That(() => RunningGame.LogIn(folder), Does.Contain("There is no sound").After(RunningGame.PatienceInMilliseconds, pollingInterval: 50));

        Assert.That(game.EndInGoodOrder(), Is.Empty);
    }

    [Test]
    public void An_unknown_option_is_named_without_its_value_and_the_game_starts()
    {
        using var game = new RunningGame([$"--folder={folder}", "--token", "--odd", "-launcher=secret", "--bogus", "value", "--link=tricks://join?payload=secret"]);
        RunningGame.AwaitFirstPicture(folder);

        // Two lines that each end in a line break split into three pieces, the last one empty. The
        // comma straight after a name shows that no value follows it.
        Assert.That(game.EndInGoodOrder().Split('\n'), Has.Length.EqualTo(3).And.Some.Contains("-launcher,").And.Some.Contains("--bogus,").And.None.Contains("secret"));
        Assert.That(RunningGame.LogIn(folder), Does.Contain("A link was activated: tricks://join").And.Not.Contain("secret"));
    }

    /// <summary>
    /// The last argument is a piece of the advice that must appear: after "--window large", for
    /// example, the text has to mention 1280x800.
    /// </summary>
    [TestCase("--window", "large", "1280x800")]
    [TestCase("--folder", "", "--folder needs")]
    [TestCase("--show", "everything", "controls")]
    public void A_wrong_option_is_explained(string option, string value, string remedy)
    {
        using var game = new RunningGame([option, value]);

        Assert.That(game.AwaitEnd(1), Does.Contain(remedy));
    }

    [Test]
    public void A_folder_that_is_a_file_is_named_in_one_sentence()
    {
        var file = Path.Combine(folder, "letter");
        File.WriteAllText(file, "");
        using var game = new RunningGame(["--folder", file]);

        // A dot doesn't match a line break, so a second line of text, such as a stack trace, would
        // fail this.
        Assert.That(game.AwaitEnd(1), Does.Match($"^The game .*{file}.*--folder.*\n$"));
    }

    [Test]
    public void A_home_that_cant_be_written_to_is_named_in_one_sentence()
    {
        // Not even root can write there.
        using var game = new RunningGame([], new() { ["XDG_DATA_HOME"] = "/proc/home" });

        // Without --folder the game makes its place under XDG_DATA_HOME, which is why its name
        // follows /proc/home here.
        Assert.That(game.AwaitEnd(1), Does.Match("^The game .*/proc/home/Thirteen Tricks.*--folder.*\n$"));
    }

    [Test]
    public void A_second_game_leaves_the_folder_to_the_first_until_that_is_killed()
    {
        using (new RunningGame(["--folder", folder]))
        {
            // The first game must hold the folder before the second starts, or either of them
            // could be the one that is turned away.
            RunningGame.AwaitFirstPicture(folder);
            using var second = new RunningGame(["--folder", folder]);
            Assert.That(second.AwaitEnd(1), Does.Match("^The game is already running.*\n$"));
            // Opening a LogFile moves game.log aside, so this also shows that the second game gave
            // up before it touched the log.
            Assert.That(RunningGame.LogIn(folder), Does.Contain("Painter"), "the log of the first");
        }

        // The game writes this file again after its first picture. With the old one gone, a new
        // one can only come from the third game.
        File.Delete(Path.Combine(folder, "data", "game.cfg"));
        using var third = new RunningGame(["--folder", folder]);
        RunningGame.AwaitFirstPicture(folder);
        third.EndInGoodOrder();
    }

    [Test]
    public void Without_a_display_it_says_so_and_waits_for_no_click()
    {
        // The driver is fixed to X11 and no display is named, so opening a screen must fail. A
        // message box that waits for a click would keep the program from ending.
        using var game = new RunningGame(["--folder", folder], new() { ["SDL_VIDEO_DRIVER"] = "x11", ["DISPLAY"] = null });

        Assert.That(game.AwaitEnd(1), Does.Contain("There is no screen"));
        Assert.That(RunningGame.LogIn(folder), Does.Contain("There is no screen"));
    }

    [TestCase("art")]
    [TestCase("content")]
    [TestCase("fonts")]
    [TestCase("runtimes", Description = "the libraries for this system")]
    public void Without_what_lies_beside_it_it_names_the_remedy_in_one_sentence(string missing)
    {
        // A whole folder is left out here, so the check has to notice that the entry itself is
        // absent.
        var installation = Installation.Without(missing, Path.Combine(folder, "program"));
        using var game = new RunningGame(["--folder", folder], installation: installation);

        Assert.That(game.AwaitEnd(1), Does.Match("^Some of the game's files are missing. Unpack .*\n$"));
    }

    [TestCase("libe_sqlite3.so", Description = "keeps its texts")]
    [TestCase("libHarfBuzzSharp.so", Description = "shapes them")]
    public void Without_one_of_its_libraries_it_names_the_remedy_in_one_sentence(string missing)
    {
        using var game = new RunningGame(["--folder", folder], installation: InstallationWithout(missing, out _));

        Assert.That(game.AwaitEnd(1), Does.Match("^Some of the game's files are missing. Unpack .*\n$"));
    }

    [Test]
    public void On_a_system_that_is_too_old_it_names_the_oldest_that_will_do()
    {
        // The library is left out first, so that the write below makes a new file. Through a link
        // it would change the built program itself.
        var installation = InstallationWithout("libSDL3.so", out var library);
        // Any system is too old for a C library that isn't made yet.
        var content = Encoding.Latin1.GetString(File.ReadAllBytes(library)).Replace("GLIBC_2.", "GLIBC_9.");
        // Latin-1 turns each byte into one character and back, and both texts are equally long.
        // GLIBC_2.17 becomes GLIBC_9.17, and nothing else in the file moves.
        File.WriteAllBytes(Path.Combine(installation, "libSDL3.so"), Encoding.Latin1.GetBytes(content));
        using var game = new RunningGame(["--folder", folder], installation: installation);

        Assert.That(game.AwaitEnd(1), Does.Match("^The game can't run on this system.*Debian.*Ubuntu.*\n$"));
    }

    [Test]
    public void Without_its_drawings_it_says_so_and_ends()
    {
        var installation = Installation.Without("art", Path.Combine(folder, "program"));
        // An empty folder passes the check that a missing one fails, so the trouble shows only
        // when the first picture is drawn.
        Directory.CreateDirectory(Path.Combine(installation, "art"));
        using var game = new RunningGame(["--folder", folder], installation: installation);

        // This pattern starts with a line break instead of ^, so other lines may stand before the
        // sentence.
        Assert.That(game.AwaitEnd(1), Does.Match("\nThe game can't show its first picture .*drawings.pack.*\n$"));
    }

    [Test]
    public void Its_properties_show_the_name_and_version_of_the_menu()
    {
        // Reads the properties from the file without starting the program.
        var properties = FileVersionInfo.GetVersionInfo(Path.Combine(AppContext.BaseDirectory, "ThirteenTricks.dll"));

        Assert.That((properties.FileDescription, properties.ProductName), Is.EqualTo((TricksGameInit.GameName, TricksGameInit.GameName)));
        Assert.That((properties.FileVersion, properties.ProductVersion), Is.EqualTo((TricksGameInit.Version, TricksGameInit.Version)));
    }

    /// <param name="original">Where the library lies that is missing there.</param>
    private string InstallationWithout(string library, out string original)
    {
        // Leaves out the whole folder of libraries and then links them one by one beside the
        // program, all but the one named.
        var installation = Installation.Without("runtimes", Path.Combine(folder, "program"));
        // The subfolders are flattened into one dictionary by file name, so two libraries of the
        // same name would make ToDictionary throw.
        var all = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "runtimes"), "lib*.so", SearchOption.AllDirectories).ToDictionary(file => Path.GetFileName(file));
        // The name must be among those found; otherwise nothing is left out and the path handed
        // back is null.
        all.Remove(library, out original!);
        foreach (var (name, file) in all)
            File.CreateSymbolicLink(Path.Combine(installation, name), file);
        return installation;
    }

    /// <returns>A folder of libraries that can't be loaded. The system looks no further than to the first of a name.</returns>
    private string HideIcu()
    {
        var hiding = Directory.CreateDirectory(Path.Combine(folder, "no ICU")).FullName;
        // Covers versions 50 to 99 with five endings each, 250 files, for example libicuuc.so.74
        // and libicuuc.so.74.2.
        foreach (var version in Enumerable.Range(50, 50))
            foreach (var patch in (string[])["", ".0", ".1", ".2", ".3"])
                File.WriteAllText(Path.Combine(hiding, $"libicuuc.so.{version}{patch}"), "");
        File.WriteAllText(Path.Combine(hiding, "libicuuc.so"), "");
        return hiding;
    }

    /// <summary>
    /// SigIgn is a hexadecimal mask in which signal n has bit n - 1, so SIGHUP, signal 1, is the
    /// lowest. The last four digits cover signals 1 to 16: "1001" gives 1 and means ignored, "1000"
    /// gives 0.
    /// </summary>
    private static bool IgnoresHangUp() =>
        (Convert.ToInt64(File.ReadLines("/proc/self/status").First(line => line.StartsWith("SigIgn:"))[^4..], 16) & 1) != 0;
}
