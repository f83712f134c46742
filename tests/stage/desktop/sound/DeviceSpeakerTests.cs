/*
 * Plays a short tone through a DeviceSpeaker and examines what SDL's disk driver writes to
 * output.raw. Each test first calls Choose, because SDL reads the driver hint when audio starts,
 * and then steps the host until the device has opened or closed. SpeakerHost ties the two halves
 * together: a frame of the engine, then a step of the speaker.
 */
using System.Runtime.InteropServices;
using SDL;
using Stage;
using Stage.Desktop;
using Stage.Sound;
using static SDL.SDL3;

namespace Tests.Sound;

/// <summary>With the driver that writes into a file what it would send to a loudspeaker.</summary>
public sealed class DeviceSpeakerTests
{
    private WaveFolder folder = null!;
    private DeviceSpeaker speaker = null!;
    private SpeakerHost host = null!;

    private string Output => Path.Combine(folder.Path, "output.raw");

    [SetUp]
    public void MakeHost()
    {
        folder = new WaveFolder();
        folder.Write("tone", WaveFolder.Tone(500, seconds: 0.2f));
        // With no time kept open, the device closes after the sound, which is what PlayUntilClosed
        // waits for.
        speaker = new DeviceSpeaker { SecondsKeptOpen = 0 };
        host = new SpeakerHost(speaker);
        Assets.AddSource(new SoundFolder(folder.Path));
        var bank = new SoundBank(new SoundCategory("UI") { new SoundItem("beep", "tone") { Volume = 0.5f } });
        new SceneObject("Sound") { new SoundController { Bank = bank } }.EnterScene();
    }

    /// <summary>
    /// SDL_Quit lets the next test start with audio uninitialised and choose its driver anew. The
    /// folder goes last, since the output lies in it.
    /// </summary>
    [TearDown]
    public void EndHost()
    {
        host.Dispose();
        speaker.Dispose();
        SDL_Quit();
        folder.Dispose();
    }

    [Test]
    public void The_device_is_open_only_for_a_sound_and_gets_all_of_it()
    {
        Choose("disk", Output);
        host.Step();
        Assert.That(SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO), Is.EqualTo((SDL_InitFlags)0));

        PlayUntilClosed();
        // The file holds 16-bit samples, left and right in turn, so the even indices are the left
        // channel.
        var left = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(Output)).ToArray().Where((_, i) => i % 2 == 0).ToArray();
        // Dropping the quiet samples leaves a run of 1 for each crest and of -1 for each trough. A
        // step from 1 to -1 then occurs once a wave: 0.2 * 500 = 100.
        var waves = left.Where(sample => Math.Abs((int)sample) > 4000).Select(Math.Sign).ToArray();
        Assert.That(left.Max(), Is.EqualTo(8192).Within(200));
        Assert.That(waves.Zip(waves.Skip(1)).Count(pair => pair.First > pair.Second), Is.EqualTo(100), "0.2 seconds of 500 Hz");
        // Silence before and after the tone is allowed. Within it a lone zero may be a crossing,
        // but two in a row are a gap.
        var tone = left.AsSpan().Trim((short)0);
        Assert.That(tone.IndexOf(new short[2]), Is.EqualTo(-1), "no gap between two pieces, which would click");
    }

    [Test]
    public void It_has_enough_in_hand_for_a_busy_machine()
    {
        Choose("disk", Output);
        Assert.That(SoundController.Current!.Play("beep")!.IsPlaying);
        // The driver creates the file when the device opens, so its existence shows that the
        // device can be asked.
        Assert.That(SpinWait.SpinUntil(() => host.Step() && File.Exists(Output), TimeSpan.FromSeconds(60)));
        Assert.That(SamplesAhead, Is.EqualTo(2048));
    }

    /// <summary>
    /// The first driver doesn't exist; the second does, but can't create its file in a missing
    /// folder.
    /// </summary>
    [TestCase("no such driver", "output.raw")]
    [TestCase("disk", "no such folder/output.raw")]
    public void Without_a_driver_or_a_device_it_stays_silent(string driver, string file)
    {
        Choose(driver, Path.Combine(folder.Path, file));
        PlayUntilClosed();
        Assert.That(File.Exists(Output), Is.False);
    }

    private static unsafe int SamplesAhead()
    {
        SDL_AudioSpec format;
        int samples;
        return SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &samples) ? samples : 0;
    }

    private static void Choose(string driver, string file)
    {
        // The override also wins over a driver set in the environment. Format and channels are
        // fixed because the tests read the file as 16-bit stereo.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        SDL_SetHint(SDL_HINT_AUDIO_FORMAT, "S16"u8);
        SDL_SetHint(SDL_HINT_AUDIO_CHANNELS, "2"u8);
    }

    private void PlayUntilClosed()
    {
        Assert.That(SoundController.Current!.Play("beep")!.IsPlaying);
        // The step comes first in the condition, so the speaker, closed at the beginning, gets to
        // open before IsOpen is asked.
        Assert.That(SpinWait.SpinUntil(() => host.Step() && !speaker.IsOpen, TimeSpan.FromSeconds(60)));
        // Ends the output before a test reads it. EndHost disposes of the speaker again, so
        // Dispose has to bear a second call.
        speaker.Dispose();
    }

    private sealed class SpeakerHost(DeviceSpeaker speaker) : Host(new HostServices { Speaker = speaker })
    {
        public bool Step()
        {
            RunFrame(1 / 30.0);
            speaker.Step();
            return true;
        }
    }
}
