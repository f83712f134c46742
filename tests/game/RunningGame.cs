using System.Diagnostics;

namespace Tests;

/// <summary>The whole program in a process of its own, started the way a player does.</summary>
internal sealed class RunningGame : IDisposable
{
    public const string Title = "Thirteen Tricks";
    public const int PatienceInMilliseconds = 60_000;

    private readonly Process process;
    private readonly Task<string> output;
    private readonly Task<string> errors;

    /// <param name="environment">Unless it says otherwise, the screen shows nothing, and so no message box waits for a click.</param>
    /// <param name="installation">The folder of the program.</param>
    public RunningGame(string[] options, Dictionary<string, string?>? environment = null, string? installation = null)
    {
        var program = new ProcessStartInfo("dotnet", [Path.Combine(installation ?? AppContext.BaseDirectory, "ThirteenTricks.dll"), .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "dummy", ["SDL_AUDIO_DRIVER"] = "dummy" },
        };
        foreach (var (name, value) in environment ?? [])
            program.Environment[name] = value;
        process = Process.Start(program)!;
        output = process.StandardOutput.ReadToEndAsync();
        errors = process.StandardError.ReadToEndAsync();
    }

    public static RunningGame On(VirtualDisplay display, string[] options, string? installation = null) =>
        new(options, new() { ["DISPLAY"] = display.Name, ["SDL_VIDEO_DRIVER"] = "x11" }, installation);

    public static string LogIn(string folder) => Path.Combine(folder, "game.log") is var log && File.Exists(log) ? File.ReadAllText(log) : "";

    /// <summary>For whoever has waited for it in vain. It ends the game, or its terminal would never have told all.</summary>
    public string Describe(string folder)
    {
        var state = process.HasExited ? $"It has ended with {process.ExitCode}." : "It is still running.";
        process.Kill();
        return $"{state}\n{output.Result}{errors.Result}\n{LogIn(folder)}";
    }

    /// <summary>The game writes its configuration after its first picture.</summary>
    public static void AwaitFirstPicture(string folder) =>
        Assert.That(() => File.Exists(Path.Combine(folder, "data", "game.cfg")), Is.True.After(PatienceInMilliseconds, 50), "first picture");

    /// <returns>All that it has told its terminal.</returns>
    public string AwaitEnd(int code)
    {
        Assert.That(process.WaitForExit(PatienceInMilliseconds), "ends");
        Assert.That(process.ExitCode, Is.EqualTo(code), errors.Result);
        return output.Result + errors.Result;
    }

    /// <inheritdoc cref="AwaitEnd"/>
    public string EndInGoodOrder(string signal = "TERM")
    {
        // The shell's own: small systems lack the program. In Turkish, it doesn't know the signal HUP.
        using (var end = Process.Start(new ProcessStartInfo("sh", ["-c", $"kill -{signal} {process.Id}"]) { Environment = { ["LC_ALL"] = "C" } })!)
            end.WaitForExit();
        return AwaitEnd(0);
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
