using System.Runtime.InteropServices;
using Stage;
using Stage.Drawing;
using Stage.Sound;
using Tricks;

namespace Tests.Sounds;

/// <summary>The sounds as the build has rendered them.</summary>
public sealed class GameSoundsTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "sounds");

    private static IEnumerable<string> Names =>
        typeof(GameSounds).GetFields().Where(member => member.IsLiteral).Select(member => (string)member.GetRawConstantValue()!);

    [Test]
    public void Every_name_plays_in_any_scene_and_every_rendered_sound_has_a_name()
    {
        using var host = new HeadlessHost();
        Scenes.Register("Next", () => []);
        Scenes.Load("Next");
        host.RunFrames(2);

        foreach (var name in Names.SelectMany(name => Enumerable.Repeat(name, 10)))
        {
            Assert.That(GameSounds.Play(name), Is.Not.Null, name);
            host.RunSeconds(1);
        }

        Assert.That(host.Logged, Is.Empty);
        Assert.That(host.Heard.Select(sound => sound.Clip).Distinct(), Is.SupersetOf(Tricks.Sounds.Effects.All.Select(effect => effect.Name)));
    }

    [TestCase(true, "Music", "2DAmbience")]
    [TestCase(false, "UI", "WinLoseLevelUpChallenge")]
    public void Each_slider_of_the_settings_silences_its_half(bool isMusic, params string[] categories)
    {
        using var host = new HeadlessHost();
        foreach (var category in categories)
            SoundController.Current!.SetVolume(category, 0);
        foreach (var name in Names)
        {
            GameSounds.Play(name);
            host.RunSeconds(1);
        }

        string[] music = [GameSounds.MenuMusic, GameSounds.TableMusic];
        Assert.That(host.Heard.Select(sound => sound.Name), Is.EquivalentTo(isMusic ? Names.Except(music) : music));
    }

    [Test]
    public void Effects_begin_and_end_in_silence_and_two_at_once_do_not_clip()
    {
        foreach (var name in Tricks.Sounds.Effects.All.Select(effect => effect.Name))
        {
            var samples = SamplesOf(name);
            Assert.That(new[] { samples[0], samples[^1] }, Is.All.InRange(-8, 8), name);
            Assert.That(samples.Max(Math.Abs), Is.InRange(1000, short.MaxValue / 2), name);
        }
    }

    [TestCase(GameSounds.MenuMusic)]
    [TestCase(GameSounds.TableMusic)]
    public void Music_has_no_click_where_it_closes_nor_anywhere_else(string name)
    {
        var samples = SamplesOf(name);
        Assert.That(samples.Max(Math.Abs), Is.InRange(1000, short.MaxValue / 2));

        // A click is a sudden bend in the wave. The channels take turns, so neighbours lie two apart.
        var sharpestBend = Enumerable.Range(0, samples.Length).Max(i => Math.Abs(At(i) - 2 * At(i + 2) + At(i + 4)));
        Assert.That(sharpestBend, Is.LessThan(1000));

        int At(int index) => samples[index % samples.Length];
    }

    private static short[] SamplesOf(string clip)
    {
        const int head = 44;
        return MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(Path.Combine(Folder, clip + ".wav")).AsSpan(head)).ToArray();
    }
}
