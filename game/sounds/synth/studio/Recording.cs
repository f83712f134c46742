namespace Tricks.Sounds;

/// <summary>A finished sound: one track, or two for music.</summary>
public sealed class Recording
{
    // Leaves room for players that add up several sounds.
    private const float Ceiling = 0.89f;

    private Recording(params float[][] tracks) => Tracks = tracks;

    public IReadOnlyList<float[]> Tracks { get; }

    public static Recording Music(Tape tape, double lufs)
    {
        var recording = new Recording(tape.Left, tape.Right);
        recording.Scale(lufs - Loudness.OfWhole(recording.Tracks));
        return recording;
    }

    /// <summary>Ends where nothing is heard any more, fading out over the last moments.</summary>
    public static Recording Effect(Tape tape, double lufs)
    {
        var track = tape.Left.Zip(tape.Right, (left, right) => (left + right) / 2).ToArray();
        var recording = new Recording(track);
        recording.Scale(lufs - Loudness.OfPeak(recording.Tracks));

        var end = Array.FindLastIndex(track, sample => Math.Abs(sample) > 0.0008f) + 1;
        var fade = Math.Min(end, Tape.Rate / 50);
        for (var i = 0; i < fade; i++)
            track[end - 1 - i] *= (float)i / fade;
        return new Recording(track[..end]);
    }

    private void Scale(double decibels)
    {
        var gain = (float)Math.Pow(10, decibels / 20);
        var peak = Tracks.Max(track => track.Max(Math.Abs));
        gain = Math.Min(gain, Ceiling / peak);
        foreach (var track in Tracks)
            for (var i = 0; i < track.Length; i++)
                track[i] *= gain;
    }
}
