using System.Diagnostics;

namespace Benchmarks.game;

/// <summary>
/// Players run the game as ./play publishes it, with its code compiled beforehand. A benchmark in which the first time counts must
/// do so too, or it measures the compiler.
/// </summary>
internal static class Precompiled
{
    /// <summary>After a benchmark's name: it runs in this very process.</summary>
    public const string AsItIs = "as-it-is";

    private static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../.."));

    /// <summary>Publishes the benchmarks in that way, and runs the named one from there.</summary>
    /// <returns>Its exit code.</returns>
    public static int Run(string benchmark)
    {
        var folder = Path.Combine(Root, "artifacts", "benchmarks");
        Console.WriteLine($"Compiling as ./play does. \"{benchmark} {AsItIs}\" measures without that.");
        var fault = Dotnet("publish", Path.Combine(Root, "benchmarks"), "--nologo", "-v", "quiet", "--use-current-runtime", "--output", folder);
        var gamesSettings = Path.Combine(folder, "ThirteenTricks.runtimeconfig.json");
        return fault != 0 ? fault : Dotnet("exec", "--runtimeconfig", gamesSettings, Path.Combine(folder, "Benchmarks.dll"), benchmark, AsItIs);
    }

    private static int Dotnet(params string[] arguments)
    {
        using var process = Process.Start("dotnet", arguments);
        process.WaitForExit();
        return process.ExitCode;
    }
}
