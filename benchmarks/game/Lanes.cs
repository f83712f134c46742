using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Stage.Drawing;
using Tests;

namespace Benchmarks.game;

/// <summary>A process has one host, so a benchmark that plays many seeds starts itself several times, and each lane takes its share.</summary>
internal static class Lanes
{
    private const string Lane = "lane";

    /// <summary>A disk would take most of the time: a game saves at every choice.</summary>
    private static readonly string FolderInMemory = Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath();

    /// <summary>What follows the benchmark's name on the command line.</summary>
    public static string[] Words => Environment.GetCommandLineArgs()[2..];

    private static string Benchmark => Environment.GetCommandLineArgs()[1];

    /// <summary>The seed or the range that the command line names; else so many, from 1 on.</summary>
    public static (int First, int Last) Seeds(int usually) =>
        Words.Select(word => int.TryParse(word, CultureInfo.InvariantCulture, out var seed) ? seed : (int?)null).OfType<int>().ToList() is [var first, ..] seeds
            ? (first, seeds[^1])
            : (1, usually);

    /// <param name="play">Plays every <paramref name="count"/>th seed, from the one it is given up to the last.</param>
    /// <returns>The reports of the lanes that didn't die. None in a lane's own process, which has nothing more to do.</returns>
    public static List<T>? Share<T>(int count, int first, int last, Func<int, T> play)
    {
        if (Words.Contains(Lane))
        {
            Console.WriteLine(JsonSerializer.Serialize(play(first)));
            return null;
        }
        if (first == last)
            return [play(first)];

        var lanes = Enumerable.Range(first, Math.Min(count, last - first + 1)).Select(seed => Start(seed, last)).ToList();
        return [.. lanes.SelectMany(ReportOf<T>)];
    }

    public static DirectoryInfo NewPlayerFolder() => Directory.CreateDirectory(Path.Combine(FolderInMemory, $"{Benchmark}-{Guid.NewGuid()}"));

    /// <summary>A failure names its seed, and leaves a picture of the screen.</summary>
    public static bool IsSound(int seed, HeadlessGame game, Action play)
    {
        try
        {
            play();
            return true;
        }
        catch (Exception exception)
        {
            var picture = Path.Combine(Path.GetTempPath(), $"{Benchmark}-{seed}.png");
            Console.Error.WriteLine($"Seed {seed}: {exception}\n{(game.Host.HasQuit ? "The window has closed" : $"The screen is in {picture}")}.\n");
            if (!game.Host.HasQuit)
                game.Host.SavePicture(picture);
            return false;
        }
    }

    /// <summary>Of the numbers on its command line, the first and the last count.</summary>
    private static Process Start(int first, int last) => Process.Start(
        new ProcessStartInfo("dotnet", [typeof(Lanes).Assembly.Location, Benchmark, Lane, $"{first}", .. Words, $"{last}"]) { RedirectStandardOutput = true })!;

    private static T[] ReportOf<T>(Process lane)
    {
        using (lane)
        {
            var report = lane.StandardOutput.ReadToEnd();
            lane.WaitForExit();
            if (lane.ExitCode == 0)
                return [JsonSerializer.Deserialize<T>(report.TrimEnd().Split('\n')[^1])!];
            Console.WriteLine($"\"{string.Join(' ', lane.StartInfo.ArgumentList.Skip(1))}\" died with code {lane.ExitCode}. None of its seeds count.");
            return [];
        }
    }
}
