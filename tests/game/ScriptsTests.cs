/*
 * Runs the play and test scripts with bash in a throwaway checkout, where a small shell script
 * named dotnet comes first on the PATH. CheckOut lays out the folders before each test, Start
 * launches a script and tells the fake which version and trouble to report, and EndOf closes the
 * script's input and collects what it said. The builds file next to the fake records each publish,
 * so a test can count them.
 */
using System.Diagnostics;
using System.Runtime.Versioning;

namespace Tests;

/// <summary>How ./play and ./test begin, with a stand-in for the SDK.</summary>
[Platform("Linux"), SupportedOSPlatform("linux")]
public sealed class ScriptsTests
{
    private const string Missing = "The .NET SDK 10 is missing. Install it (https://dotnet.microsoft.com), then run";
    private const string Unreachable = "downloads packages, but can't reach their server. Connect to the network, then run it again.";

    // A build takes until the script's input ends.
    private const string Sdk = """
        #!/usr/bin/env bash
        case $1 in
          --list-sdks) echo "$VERSION [/usr/share/dotnet/sdk]" ;;
          restore) echo "$TROUBLE" ;;
          publish)
            cat
            echo "built in $PWD" >>"$(dirname "$0")/builds"
            mkdir -p artifacts/game && touch artifacts/game/ThirteenTricks.dll ;;
          *) echo "runs in $PWD" ;;
        esac
        """;

    /// <summary>
    /// The scripts' working directory, apart from the project inside it, so that "runs in" and
    /// "built in" name different folders.
    /// </summary>
    private string desk = "";
    private string project = "";

    private string Builds => Path.Combine(desk, "builds");

    [SetUp]
    public void CheckOut()
    {
        desk = Directory.CreateTempSubdirectory("desk").FullName;
        // The space in the name splits any path that a script leaves unquoted.
        project = Directory.CreateDirectory(Path.Combine(desk, "the project")).FullName;
        var sources = Path.Combine(AppContext.BaseDirectory, "../../../..");
        foreach (var file in (string[])["play", "test", "global.json", "Directory.Build.props", "Directory.Build.targets"])
            File.Copy(Path.Combine(sources, file), Path.Combine(project, file));
        // They can stay empty, because the fake publish compiles nothing and only touches an empty
        // ThirteenTricks.dll.
        foreach (var folder in (string[])["foundation", "rules", "stage", "client", "game"])
            Directory.CreateDirectory(Path.Combine(project, folder));

        var sdk = Path.Combine(desk, "dotnet");
        File.WriteAllText(sdk, Sdk);
        // Without the right to execute it, the search of the PATH would go on to a real SDK.
        File.SetUnixFileMode(sdk, UnixFileMode.UserRead | UnixFileMode.UserExecute);
    }

    [TearDown]
    public void CleanUp() => Directory.Delete(desk, recursive: true);

    [TestCase("play", "11.0.100", "", $"{Missing} ./play again.")]
    [TestCase("test", "11.0.100", "", $"{Missing} ./test again.")]
    [TestCase("play", "10.0.100", "error NU1301", $"Building the game…\nThe first ./play {Unreachable}")]
    [TestCase("test", "10.0.100", "error NU1301", $"The first ./test {Unreachable}")]
    public void What_is_missing_is_all_that_is_said(string script, string version, string trouble, string expected)
    {
        using var run = Start(script, version, trouble);

        Assert.That(EndOf(run), Is.EqualTo((1, "", expected + "\n")));
    }

    [Test]
    public void Two_games_that_start_at_once_are_built_once_in_the_projects_folder_and_run_where_the_player_is()
    {
        // Reading its first line waits until this run has announced the build. The fake publish
        // can't finish while its input is open, so the second run surely starts during the build.
        using var first = Start("play");
        var words = first.StandardError.ReadLine();
        using var second = Start("play");
        Assert.That(second.StandardError.ReadLine(), Is.EqualTo(words).And.EqualTo("Building the game…"));

        // Either may be the one that builds.
        first.StandardInput.Close();
        second.StandardInput.Close();
        // The announcement has been read from both error streams, so nothing may be left there.
        foreach (var run in (Process[])[first, second])
            Assert.That(EndOf(run), Is.EqualTo((0, $"runs in {desk}\n", "")));
        Assert.That(File.ReadAllLines(Builds), Is.EqualTo([$"built in {project}"]));

        // A further build would announce itself among the errors, which must be empty here.
        using var later = Start("play");
        Assert.That(EndOf(later), Is.EqualTo((0, $"runs in {desk}\n", "")), "nothing is new");
    }

    private Process Start(string script, string version = "10.0.100", string trouble = "") =>
        Process.Start(new ProcessStartInfo("bash", [Path.Combine(project, script)])
        {
            WorkingDirectory = desk,
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["PATH"] = $"{desk}:{Environment.GetEnvironmentVariable("PATH")}", ["VERSION"] = version, ["TROUBLE"] = trouble },
        })!;

    private static (int Code, string Output, string Errors) EndOf(Process run)
    {
        // This has to come before the reading: a publish copies its input to the end, and the
        // streams would stay open until then.
        run.StandardInput.Close();
        var (output, errors) = (run.StandardOutput.ReadToEnd(), run.StandardError.ReadToEnd());
        run.WaitForExit();
        return (run.ExitCode, output, errors);
    }
}
