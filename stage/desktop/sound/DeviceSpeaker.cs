using SDL;
using Stage.Sound;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// The machine's own loudspeaker. An open device wakes the processor fifty times a second even for silence, so it is opened
/// for the first sound and closed after the last; both in the background, since they can take longer than a frame.
/// Without a device the game is silent.
/// </summary>
internal sealed class DeviceSpeaker : ISpeaker, IDisposable
{
    // At the usual rate of 48,000 a second; SDL's own choice is half as long. A busy machine is late by more than that, which
    // is heard as a click, while nobody notices that a card sounds a fiftieth of a second later.
    private const int SamplesAhead = 2048;
    private const int UsualRate = 48_000;

    private readonly List<VoiceStream> streams = [];
    private Task<SDL_AudioDeviceID>? opening;
    private Task closing = Task.CompletedTask;
    private bool? hasDriver;
    private bool hasMissedDevice;
    private float lastHeardAt;

    /// <summary>Long enough for the pauses of ordinary play: the first sound after it comes a moment late.</summary>
    public float SecondsKeptOpen { get; init; } = 10;

    public bool IsOpen => opening is not null;

    public IVoice Start(PlayingSound sound)
    {
        var reader = new SampleReader(sound.Clip, sound.Item.Loops, sound.Seconds, sound.Volume);
        if (hasDriver != false)
            streams.Add(new VoiceStream(reader));
        return reader;
    }

    /// <summary>After each frame, so that the first picture never waits for the device.</summary>
    public void Step()
    {
        if (streams.Count > 0)
            Play();
        else if (opening is not null && Clock.UnscaledTime > lastHeardAt + SecondsKeptOpen)
            Close();
    }

    public void Dispose()
    {
        DropStreams();
        Close();
        closing.Wait();
    }

    private void Play()
    {
        lastHeardAt = Clock.UnscaledTime;
        opening ??= Open();
        if (!opening.IsCompleted)
            return;

        if (opening.Result == 0)
        {
            if (hasDriver == true && !hasMissedDevice)
                Log.Info("There is no sound: no device can be opened.");
            hasMissedDevice = true;

            // The next sound tries again: by then headphones may be plugged in.
            opening = null;
            DropStreams();
            return;
        }

        for (var i = streams.Count - 1; i >= 0; i--)
        {
            streams[i].Bind(opening.Result);
            if (!streams[i].IsDone)
                continue;
            streams[i].Dispose();
            streams.RemoveAt(i);
        }
    }

    private Task<SDL_AudioDeviceID> Open()
    {
        hasDriver ??= StartDriver();
        return hasDriver.Value ? Task.Run(OpenDevice) : Task.FromResult<SDL_AudioDeviceID>(0);
    }

    private static bool StartDriver()
    {
        QuietDrivers.Hush();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return true;
        Log.Info($"There is no sound: {SDL_GetError()}");
        return false;
    }

    private static unsafe SDL_AudioDeviceID OpenDevice()
    {
        SDL_AudioSpec device;
        var rate = SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &device, null) ? device.freq : UsualRate;
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{SamplesAhead * Math.Max(1, rate / UsualRate)}");
        return SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
    }

    private void Close()
    {
        if (opening is null)
            return;
        closing = Task.WhenAll(closing, opening.ContinueWith(static opened => SDL_CloseAudioDevice(opened.Result), TaskScheduler.Default));
        opening = null;
    }

    private void DropStreams()
    {
        foreach (var stream in streams)
            stream.Dispose();
        streams.Clear();
    }
}
