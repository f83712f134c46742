using System.Diagnostics;

namespace Tests;

/// <summary>Starts the whole program the way a player does, on a screen that shows nothing.</summary>
[Platform("Linux")]
public class ProgramTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private string folder = "";

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("player").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void Asked_to_end_it_ends_well_and_remembers_its_window()
    {
        using var game = Start("--folder", folder, "--window", "1024x640");

        // It writes them when it has run for a while.
        var preferences = Path.Combine(folder, "data", "preferences.json");
        Assert.That(() => File.Exists(preferences), Is.True.After((int)Patience.TotalMilliseconds, pollingInterval: 50));
        Assert.That(File.ReadAllText(preferences), Does.Contain("1024"));

        using (var end = Process.Start("kill", ["-TERM", $"{game.Id}"]))
            end.WaitForExit();

        Assert.That(game.WaitForExit(Patience), "ends");
        Assert.That(game.ExitCode, Is.Zero, game.StandardError.ReadToEnd());
    }

    [TestCase("--window", "large", "1280x800")]
    [TestCase("--show", "everything", "controls")]
    public void A_wrong_option_is_explained(string option, string value, string remedy)
    {
        using var game = Start(option, value);

        Assert.That(game.WaitForExit(Patience), "ends");
        Assert.That(game.ExitCode, Is.EqualTo(1));
        Assert.That(game.StandardError.ReadToEnd(), Does.Contain(remedy));
    }

    private static Process Start(params string[] options)
    {
        var program = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "ThirteenTricks.dll"), .. options])
        {
            RedirectStandardError = true,
        };
        program.Environment["SDL_VIDEO_DRIVER"] = "dummy";
        program.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        return Process.Start(program)!;
    }
}
