/*
 * Checks what publishing would produce without doing it, by asking the build for its settings, by
 * searching the built programs for the path of their folder, and by following the README's own
 * lines for a desktop menu. The last of these works in a temporary folder with its own home.
 * External programs go through one helper that returns what they print.
 */
using System.Diagnostics;
using System.Text;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Publishing takes minutes, so this only asks what would come of it. No other build reads those files.</summary>
public class PublishingTests
{
    /// <summary>
    /// Goes four folders up from where the tests run, to the one that holds the game, the README
    /// and the artifacts.
    /// </summary>
    private static readonly string Sources = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../.."));

    [Test]
    public void Players_get_one_program_without_a_console_in_a_folder_of_the_games_name()
    {
        // Asking for properties makes the build evaluate the project and print them as JSON,
        // without compiling.
        string[] options = ["-p:RuntimeIdentifier=win-x64", "-p:SelfContained=true", "-getProperty:PublishSingleFile,OutputType,PublishDir"];

        Assert.That(
            Run("dotnet", ["msbuild", Path.Combine(Sources, "game/Game.csproj"), .. options]),
            Does.Match("""PublishSingleFile": "true",\s+"OutputType": "WinExe",\s+"PublishDir": ".*/win-x64/Thirteen Tricks/"""));
    }

    [Test]
    public void No_program_names_the_folder_in_which_it_was_built()
    {
        // Symbols beside a library mark it as one to check, which leaves out libraries that come
        // without them.
        var programs = Directory.GetFiles(AppContext.BaseDirectory, "*.dll").Where(file => File.Exists(Path.ChangeExtension(file, ".pdb")));

        Assert.That(programs.Where(file => Encoding.UTF8.GetString(File.ReadAllBytes(file)).Contains(Path.Combine(Sources, "artifacts"))), Is.Empty);
    }

    [Test]
    [Platform("Linux")]
    public void The_lines_for_the_desktops_menu_lead_to_the_game_wherever_it_lies()
    {
        var place = Directory.CreateTempSubdirectory("place").FullName;
        // The name holds spaces, quotes, an ampersand, a percent sign and a dollar sign, which the
        // shell or a menu entry would treat specially if they were not escaped.
        var (home, game) = (Path.Combine(place, "home"), Path.Combine(place, """Cards & "more", 100% $HOME"""));
        Directory.CreateDirectory(home);
        Directory.CreateDirectory(Path.Combine(game, "share/applications"));
        File.Copy(Path.Combine(Sources, "game/publishing/thirteen-tricks.desktop"), Path.Combine(game, "share/applications/thirteen-tricks.desktop"));
        // A small script takes the place of the game and prints a line by which the end of the
        // test knows it.
        Run("sh", ["-c", "printf '#!/bin/sh\necho It runs.' >ThirteenTricks && chmod +x ThirteenTricks"], game, home);

        // Takes the first shell block after the mention of the menu, so the test follows the
        // README when its lines change.
        var lines = Regex.Match(File.ReadAllText(Path.Combine(Sources, "README.md")), "desktop's menu.*?```sh\n(.*?)```", RegexOptions.Singleline).Groups[1].Value;
        Run("sh", ["-c", lines], game, home);
        var entry = File.ReadAllText(Path.Combine(home, ".local/share/applications/thirteen-tricks.desktop"));

        // Started from the home folder, so the entry has to name the game by its full path.
        Assert.That(Run("sh", ["-c", Regex.Match(entry, "^Exec=(.*)", RegexOptions.Multiline).Groups[1].Value], home, home), Is.EqualTo("It runs.\n"));
        Directory.Delete(place, recursive: true);
    }

    private static string Run(string program, string[] arguments, string? folder = null, string? home = null)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, WorkingDirectory = folder };
        if (home is not null)
            start.Environment["HOME"] = home;
        using var process = Process.Start(start)!;
        // Reading to the end waits until the program closes its output, so the next step finds its
        // work done.
        return process.StandardOutput.ReadToEnd();
    }
}
