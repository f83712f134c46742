using System.Runtime.InteropServices;

namespace Tests.Sound;

/// <summary>A folder of small WAV files that goes with its test.</summary>
public sealed class WaveFolder : IDisposable
{
    public const int Rate = 32_000;

    public string Path { get; } = Directory.CreateTempSubdirectory("sounds").FullName;

    public static short[] Tone(float frequency, float seconds) =>
        [.. Enumerable.Range(0, (int)(seconds * Rate)).Select(i => (short)(16384 * Math.Sin(Math.Tau * frequency * i / Rate)))];

    public string Write(string name, short[] samples, short channels = 1, short bits = 16)
    {
        var file = System.IO.Path.Combine(Path, name + ".wav");
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF\0\0\0\0WAVEfmt \x10\0\0\0\x01\0"u8);
        writer.Write(channels);
        writer.Write(Rate);
        writer.Write(Rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write(bits);
        // Editors put notes of their own before the samples; one of odd length is padded.
        writer.Write("note\x03\0\0\0xyz\0"u8);
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        writer.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        return file;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
