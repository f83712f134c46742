/*
 * Checks the rendered sound files together with the names and categories under which the game
 * plays them. Some tests play through GameSounds in a headless host and look at what was heard;
 * others read the samples straight from the files with SamplesOf and measure peaks, loudness,
 * pitch or bends. The names come from the constants of GameSounds and the effects from
 * Effects.All, so a new sound is covered without a change here.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Stage;
using Stage.Drawing;
using Stage.Sound;
using Tricks;
using Tricks.Sounds;

namespace Tests.Sounds;

/// <summary>The sounds as the build has rendered them.</summary>
public sealed class GameSoundsTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "sounds");

    /// <summary>
    /// IsLiteral picks the constants, whose values are the names to play.
    /// </summary>
    private static IEnumerable<string> Names =>
        typeof(GameSounds).GetFields().Where(member => member.IsLiteral).Select(member => (string)member.GetRawConstantValue()!);

    [Test]
    public void Every_name_plays_in_any_scene_and_every_rendered_sound_has_a_name()
    {
        using var host = new HeadlessHost();
        Scenes.Register("Next", () => []);
        Scenes.Load("Next");
        host.RunFrames(2);

        // Each name is played ten times so that a sound with several variants gets the chance to
        // play them all; the last assertion needs every effect's clip to have been heard.
        foreach (var name in Names.SelectMany(name => Enumerable.Repeat(name, 10)))
        {
            Assert.That(GameSounds.Play(name), Is.Not.Null, name);
            // Without the pause a sound could yield to the one before it, and Play would return
            // nothing.
            host.RunSeconds(1);
        }

        Assert.That(host.Logged, Is.Empty);
        Assert.That(host.Heard.Select(sound => sound.Clip).Distinct(), Is.SupersetOf(Effects.All.Select(effect => effect.Name)));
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
        // With the music categories at zero everything but the two tracks is heard, and the other
        // way round. A category missing from a row would show up here as a sound too many.
        Assert.That(host.Heard.Select(sound => sound.Name), Is.EquivalentTo(isMusic ? Names.Except(music) : music));
    }

    [Test]
    public void Effects_begin_and_end_in_silence()
    {
        foreach (var name in Effects.All.Select(effect => effect.Name))
        {
            var samples = SamplesOf(name);
            // Of a range up to 32767, 8 is practically silence; a larger first or last sample
            // would click. The peak below rules out a file that is silent throughout.
            Assert.That(new[] { samples[0], samples[^1] }, Is.All.InRange(-8, 8), name);
            Assert.That(PeakOf(samples), Is.GreaterThan(1000), name);
        }
    }

    [Test]
    public void Small_speakers_without_bass_play_every_effect()
    {
        foreach (var effect in Effects.All)
        {
            var whole = Array.ConvertAll(SamplesOf(effect.Name), sample => (float)sample / short.MaxValue);
            // Two filters in a row cut the bass more steeply than one. They carry state from
            // sample to sample, so each effect needs a new pair.
            var (lean, leaner) = (Filter.HighPass(300), Filter.HighPass(300));
            var heard = Array.ConvertAll(whole, sample => (float)leaner.Next(lean.Next(sample)));
            Assert.That(Loudness.OfPeak([heard]), Is.GreaterThan(Loudness.OfPeak([whole]) - 6), effect.Name);
        }
    }

    [Test]
    public void Any_two_effects_may_begin_together_over_the_loudest_moment_of_music()
    {
        const double almostFull = 0.89 * short.MaxValue;
        const double usualMusicVolume = 0.5;
        using var host = new HeadlessHost();
        // Splits the bank into music under true and effects under false, each item as the list of
        // its variants' samples.
        var items = SoundController.Current!.Bank.Items.ToLookup(item => item.Category.Name == "Music", VoicesOf);
        var (music, effects) = (items[true].Max(Loudest), items[false].ToList());

        // Pairs each effect only with later ones, in all combinations of their variants, so no
        // pair comes twice and none is an effect with itself. Zip ends with the shorter sound,
        // since after that only one is left.
        var pairs =
            from first in Enumerable.Range(0, effects.Count)
            from one in effects[first]
            from other in effects.Skip(first + 1).SelectMany(voices => voices)
            select one.Zip(other, (left, right) => left + right).ToArray();
        // Adds the peaks as if they fell on the same moment, which is the worst case. The limit is
        // about 29162: music with a peak of 10000 counts 5000, which leaves 24162 for the two
        // effects.
        Assert.That(Loudest(pairs) + usualMusicVolume * music, Is.LessThan(almostFull));
        Assert.That(effects.Max(Loudest) + music, Is.LessThan(short.MaxValue), "one effect, with both sliders at their end");

        static List<int[]> VoicesOf(SoundItem item) => [.. item.Variants.Select(clip => SamplesOf(clip.ClipReference))];
        static int Loudest(IEnumerable<int[]> sounds) => sounds.Max(PeakOf);
    }

    [TestCase(GameSounds.TrickYours)]
    [TestCase(GameSounds.TrickTheirs)]
    [TestCase(GameSounds.LoneWitch)]
    [TestCase(GameSounds.LastPoint)]
    [TestCase(GameSounds.GameWon)]
    [TestCase(GameSounds.GameLost)]
    public void What_rings_over_the_table_keeps_to_its_key(string name)
    {
        string[] notes = ["c", "c#", "d", "eb", "e", "f", "f#", "g", "g#", "a", "bb", "b"];
        var samples = SamplesOf(name);
        // Adds up each note over octaves 3 to 6. Index 9 is the a, so octave 4 gives 440 there,
        // and c at index 0 gives 440 · 2^(-9/12), about 261.6.
        var strengths = notes.Select((_, steps) => Enumerable.Range(3, 4).Sum(octave => StrengthOf(440 * Math.Pow(2, octave - 4 + (steps - 9) / 12.0))));

        // The four notes named here go under true. C# stays with the others, as the raised seventh
        // of D minor.
        var heard = notes.Zip(strengths.ToList()).ToLookup(note => note.First is "eb" or "f#" or "g#" or "b", note => note.Second);
        Assert.That(heard[true].Max(), Is.LessThan(0.05 * heard[false].Max()), "notes that D minor doesn't have");

        // The strength of a single frequency, as in a Fourier transform: each sample is turned by
        // the angle the wave has reached, so what swings at that frequency adds up and the rest
        // largely cancels out.
        double StrengthOf(double frequency)
        {
            var sum = Complex.Zero;
            for (var i = 0; i < samples.Length; i++)
                sum += samples[i] * Complex.FromPolarCoordinates(1, Math.Tau * frequency * i / Tape.Rate);
            return sum.Magnitude * sum.Magnitude;
        }
    }

    [TestCase(GameSounds.MenuMusic)]
    [TestCase(GameSounds.TableMusic)]
    public void Music_has_no_click_where_it_closes_nor_anywhere_else(string name)
    {
        var samples = SamplesOf(name);
        Assert.That(PeakOf(samples), Is.GreaterThan(1000));

        // A click is a sudden bend in the wave. The channels take turns, so neighbours lie two apart.
        var sharpestBend = Enumerable.Range(0, samples.Length).Max(i => Math.Abs(At(i) - 2 * At(i + 2) + At(i + 4)));
        // The bend is zero on a straight slope: 10, 20, 30 gives 10 - 40 + 30 = 0, while a jump as
        // in 10, 20, 130 gives 100. The limit grows with the peak, as louder music bends more.
        Assert.That(sharpestBend, Is.LessThan(PeakOf(samples) / 8));

        // Wraps round at the end, so the seam where the loop closes is measured like any other
        // place.
        int At(int index) => samples[index % samples.Length];
    }

    /// <summary>
    /// Works on int because Math.Abs throws for the lowest short, -32768.
    /// </summary>
    private static int PeakOf(int[] samples) => samples.Max(Math.Abs);

    private static int[] SamplesOf(string clip)
    {
        // The bytes before the first sample in a plain WAV file. With a longer header, part of it
        // would be read as sound.
        const int head = 44;
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(Path.Combine(Folder, clip + ".wav")).AsSpan(head));
        return Array.ConvertAll(samples.ToArray(), sample => (int)sample);
    }
}
