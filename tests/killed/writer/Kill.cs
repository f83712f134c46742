using System.Diagnostics;
using System.Globalization;
using zyv.core.util;

namespace Tests.Killed;

/// <summary>What a program left behind that was killed at a random moment while it stored preferences.</summary>
/// <param name="Confirmed">The number of the last setting that it said was stored.</param>
/// <param name="Found">What the next start reads; none when that is nothing whole.</param>
/// <param name="WasMidWrite">A new file had been begun and was not in its place yet.</param>
public sealed record Kill(int Confirmed, ScreenSettings? Found, bool WasMidWrite)
{
    private const int LongestLifeInMicroseconds = 20_000;

    public bool LeftOldOrNew => Found == Writer.Setting(Confirmed) || Found == Writer.Setting(Confirmed + 1);

    /// <summary>Starts and kills so many writers, a few at a time. No host may be running.</summary>
    public static List<Kill> Run(int times)
    {
        var folder = Directory.CreateTempSubdirectory("killed-");
        try
        {
            var files = Enumerable.Range(0, times).Select(index => Path.Combine(folder.FullName, $"{index}.json"));
            var ends = files.AsParallel().WithDegreeOfParallelism(3).Select(file => (file, confirmed: StartAndKill(file))).ToList();
            return [.. ends.Select(end => Examine(end.file, end.confirmed))];
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static int StartAndKill(string file)
    {
        using var writer = Process.Start(new ProcessStartInfo("dotnet", [typeof(Writer).Assembly.Location, file]) { RedirectStandardOutput = true })!;
        var first = writer.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The writer ended before it had stored anything.");
        Thread.Sleep(TimeSpan.FromMicroseconds(Random.Shared.Next(LongestLifeInMicroseconds)));
        writer.Kill();
        writer.WaitForExit();

        var later = writer.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return int.Parse(later.LastOrDefault(first), CultureInfo.InvariantCulture);
    }

    private static Kill Examine(string file, int confirmed)
    {
        using var host = Writer.HostOver(file);
        var isWhole = ScreenPrefsDefinition.TryGet(ScreenPrefsDefinition.KEY, out var found);
        return new Kill(confirmed, isWhole ? found : null, File.Exists(file + ".new"));
    }
}
