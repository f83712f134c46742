namespace Tricks.Sounds;

/// <summary>Writes 16-bit WAV, the one format that every player reads without a library.</summary>
public static class WaveFile
{
    public static void Write(string path, Recording recording)
    {
        var channels = recording.Tracks.Count;
        var length = recording.Tracks[0].Length;
        var dataLength = length * channels * 2;

        using var writer = new BinaryWriter(new BufferedStream(File.Create(path), 1 << 16));
        writer.Write("RIFF"u8);
        writer.Write(36 + dataLength);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1); // plain samples
        writer.Write((short)channels);
        writer.Write(Tape.Rate);
        writer.Write(Tape.Rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(dataLength);

        // A touch of noise turns the roughness of very soft tails into an even whisper.
        var random = new Random(1);
        for (var i = 0; i < length; i++)
            foreach (var track in recording.Tracks)
                writer.Write((short)Math.Round(track[i] * 32767 + random.NextDouble() - random.NextDouble()));
    }
}
