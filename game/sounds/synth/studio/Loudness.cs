namespace Tricks.Sounds;

/// <summary>
/// How loud a recording seems, in LUFS: a dull thud and a bright tick of the same number seem equally loud.
/// </summary>
public static class Loudness
{
    /// <summary>The loudest tenth of a second, which is what one notices of a short sound.</summary>
    public static double OfPeak(IReadOnlyList<float[]> tracks) => ToLufs(Windows(tracks, Tape.Rate / 10).Max());

    /// <summary>The whole, without its pauses.</summary>
    public static double OfWhole(IReadOnlyList<float[]> tracks)
    {
        var windows = Windows(tracks, Tape.Rate * 2 / 5);
        var loudEnough = windows.Average() / 10;
        return ToLufs(windows.Where(power => power > loudEnough).Average());
    }

    private static double ToLufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static List<double> Windows(IReadOnlyList<float[]> tracks, int window)
    {
        var weighted = tracks.Select(Weighted).ToList();
        var length = weighted[0].Length;
        var powers = new List<double>();
        for (var start = 0; start == 0 || start + window <= length; start += window / 4)
        {
            var sum = 0.0;
            foreach (var track in weighted)
                for (var i = start; i < Math.Min(start + window, length); i++)
                    sum += track[i] * track[i];
            powers.Add(sum / window * (tracks.Count == 1 ? 2 : 1));
        }
        return powers;
    }

    /// <summary>The ear hardly minds the lowest tones, and minds those above 1.5 kHz more.</summary>
    private static double[] Weighted(float[] track)
    {
        var shelf = Filter.HighShelf(1500, 4);
        var cut = Filter.HighPass(60);
        return Array.ConvertAll(track, sample => cut.Next(shelf.Next(sample)));
    }
}
