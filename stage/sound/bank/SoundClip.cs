using System.Text;

namespace Stage.Sound;

/// <summary>A recording. It knows only where its samples lie: they are read piece by piece while it plays, and take no memory.</summary>
public sealed class SoundClip : Asset
{
    private SoundClip()
    {
    }

    /// <summary>Frames a second; a frame is one sample for each channel.</summary>
    public int Rate { get; private init; }

    public int Channels { get; private init; }

    public long Frames { get; private init; }

    public double Seconds => (double)Frames / Rate;

    /// <summary>None for silence.</summary>
    internal string? File { get; private init; }

    internal long FirstByte { get; private init; }

    /// <summary>Takes its time and is not heard: a pause in a sequence, or a stand-in.</summary>
    public static SoundClip Silence(float seconds) => new() { Name = "Silence", Rate = 8000, Channels = 1, Frames = (long)Math.Round(seconds * 8000.0) };

    /// <summary>Reads the head of a WAV file with 16-bit samples.</summary>
    /// <exception cref="InvalidDataException">It is something else.</exception>
    public static SoundClip FromFile(string file)
    {
        using var reader = new BinaryReader(System.IO.File.OpenRead(file));
        var stream = reader.BaseStream;
        if (stream.Length < 12 || (ReadTag(reader), reader.ReadUInt32(), ReadTag(reader)) is not ("RIFF", _, "WAVE"))
            throw Unreadable(file);

        var (channels, rate) = (0, 0);
        while (stream.Position + 8 <= stream.Length)
        {
            var (tag, size, start) = (ReadTag(reader), Math.Min(reader.ReadUInt32(), stream.Length - stream.Position), stream.Position);
            if (tag == "fmt " && size >= 16)
                (channels, rate) = ReadFormat(reader) ?? throw Unreadable(file);
            if (tag == "data" && channels > 0)
                return new SoundClip { Name = Path.GetFileNameWithoutExtension(file), File = file, FirstByte = start, Rate = rate, Channels = channels, Frames = size / (2 * channels) };
            stream.Position = start + size + size % 2;
        }
        throw Unreadable(file);
    }

    private static string ReadTag(BinaryReader reader) => Encoding.ASCII.GetString(reader.ReadBytes(4));

    private static (int Channels, int Rate)? ReadFormat(BinaryReader reader)
    {
        const int plainSamples = 1;
        var (coding, channels, rate) = (reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt32());
        reader.BaseStream.Position += 6;
        return coding == plainSamples && channels is 1 or 2 && rate > 0 && reader.ReadInt16() == 16 ? (channels, rate) : null;
    }

    private static InvalidDataException Unreadable(string file) => new($"\"{file}\" can't be played. Save it as WAV, 16 bit, mono or stereo.");
}
