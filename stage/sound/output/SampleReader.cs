using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Stage.Sound;

/// <summary>
/// Gives a device the samples of one sound, piece by piece, on the device's own thread. A loop closes without a gap, and the
/// volume glides to what the frames ask for, since a jump would click.
/// </summary>
internal sealed class SampleReader(SoundClip clip, bool loops, double fromSeconds, float volume) : IVoice, IDisposable
{
    private const float GlideSeconds = 0.012f;
    private const float Inaudible = 0.0005f;

    private readonly float glide = 1 / (GlideSeconds * clip.Rate);
    private SafeFileHandle? file;
    private long frame = (long)(fromSeconds * clip.Rate) % Math.Max(1, clip.Frames);
    private float gain = fromSeconds > 0 ? 0 : volume;
    private volatile float wanted = volume;
    private volatile bool isStopped;
    private volatile bool hasEnded = clip.File is null || clip.Frames == 0;

    public SoundClip Clip => clip;

    public bool HasEnded => hasEnded;

    public float Volume
    {
        set => wanted = value;
    }

    public void Stop() => isStopped = true;

    /// <returns>How many samples it gave: fewer than fit only at its end.</returns>
    public int Read(Span<short> samples)
    {
        // What is cut off before the device first asks for it is never heard, or all that began since the last piece would sound at once.
        if (isStopped && file is null)
            hasEnded = true;

        var filled = 0;
        while (!hasEnded && samples.Length - filled >= clip.Channels)
        {
            var piece = samples.Slice(filled, ReadFile(samples[filled..]));
            ApplyVolume(piece);
            filled += piece.Length;
            frame = (frame + piece.Length / clip.Channels) % clip.Frames;
            hasEnded = piece.IsEmpty || (frame == 0 && !loops) || (isStopped && gain < Inaudible);
        }
        return filled;
    }

    public void Dispose()
    {
        hasEnded = true;
        file?.Dispose();
    }

    private int ReadFile(Span<short> samples)
    {
        var frames = (int)Math.Min(samples.Length / clip.Channels, clip.Frames - frame);
        var frameSize = clip.Channels * sizeof(short);
        try
        {
            file ??= File.OpenHandle(clip.File!);
            var bytes = RandomAccess.Read(file, MemoryMarshal.AsBytes(samples)[..(frames * frameSize)], clip.FirstByte + frame * frameSize);
            return bytes / frameSize * clip.Channels;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The sound \"{clip.Name}\" breaks off: {fault.Message}");
            return 0;
        }
    }

    private void ApplyVolume(Span<short> samples)
    {
        var goal = isStopped ? 0 : Scalar.Clamp01(wanted);
        for (var i = 0; i < samples.Length; i += clip.Channels)
        {
            gain += (goal - gain) * glide;
            for (var channel = 0; channel < clip.Channels; channel++)
                samples[i + channel] = (short)MathF.Round(samples[i + channel] * gain);
        }
    }
}
