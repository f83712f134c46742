using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Stage.Sound;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>One sound on its way to the device, which fetches what it needs by itself: music goes on while a frame stalls.</summary>
internal sealed unsafe class VoiceStream(SampleReader reader) : IDisposable
{
    private const int PieceLength = 2048;

    // Converting to the device's rate looks a few samples ahead. Given only what it asks for, it leaves a gap after the first piece.
    private const int BytesAhead = 256;

    private GCHandle handle;
    private SDL_AudioStream* stream;

    public bool IsDone => reader.HasEnded && (stream is null || SDL_GetAudioStreamAvailable(stream) <= 0);

    /// <summary>Does nothing the second time.</summary>
    public void Bind(SDL_AudioDeviceID device)
    {
        if (handle.IsAllocated)
            return;

        handle = GCHandle.Alloc(reader);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = reader.Clip.Channels, freq = reader.Clip.Rate };
        stream = SDL_CreateAudioStream(&format, null);
        if (stream is null || !SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle.ToIntPtr(handle)) || !SDL_BindAudioStream(device, stream))
        {
            Log.Warning($"The sound \"{reader.Clip.Name}\" can't be played: {SDL_GetError()}");
            reader.Dispose();
        }
    }

    public void Dispose()
    {
        // This waits for a running callback, and no further one comes.
        SDL_DestroyAudioStream(stream);
        stream = null;
        if (handle.IsAllocated)
            handle.Free();
        reader.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(IntPtr handle, SDL_AudioStream* stream, int bytesNeeded, int bytesInAll)
    {
        var reader = (SampleReader)GCHandle.FromIntPtr(handle).Target!;
        var piece = stackalloc short[PieceLength];
        if (bytesNeeded > 0)
            bytesNeeded += BytesAhead;
        while (bytesNeeded > 0 && !reader.HasEnded)
        {
            var length = Math.Clamp(bytesNeeded / sizeof(short), reader.Clip.Channels, PieceLength);
            var bytes = reader.Read(new Span<short>(piece, length)) * sizeof(short);
            SDL_PutAudioStreamData(stream, (IntPtr)piece, bytes);
            bytesNeeded -= bytes;

            // Otherwise the stream holds the last samples back, waiting for what follows them.
            if (reader.HasEnded)
                SDL_FlushAudioStream(stream);
        }
    }
}
