/*
 * Reads small wave files through a SampleReader, much as a sound device would, and compares the
 * samples that come out. The private Read helper asks for a given room and cuts the buffer to what
 * was filled, so a length of zero means silence. The tests share no reader; each builds its
 * folder, clip and reader anew.
 */
using Stage.Sound;

namespace Tests.Sound;

public sealed class SampleReaderTests : StageTest
{
    [TestCase(false, new short[] { 1, 2, 3, 4, 5, 6 })]
    [TestCase(true, new short[] { 1, 2, 3, 4, 5, 6, 1, 2, 3, 4, 5, 6, 1, 2, 3, 4 })]
    public void It_gives_whole_frames_to_the_end_or_round_and_round(bool loops, short[] expected)
    {
        // With two channels, a room of 9 holds four whole frames, so 8 samples come and one place
        // stays unused. The looping reader thus gives 8 and 8, which is the sixteen expected;
        // volume 0.5 turns 2 into 1.
        using var folder = new WaveFolder();
        using var reader = new SampleReader(SoundClip.FromFile(folder.Write("count", [2, 4, 6, 8, 10, 12], channels: 2)), loops, 0, volume: 0.5f);
        Assert.That(Read(reader, 9).Concat(Read(reader, 8)), Is.EqualTo(expected));
        Assert.That(reader.HasEnded, Is.Not.EqualTo(loops));
    }

    [Test]
    public void Joining_late_changing_the_volume_and_stopping_do_not_click()
    {
        using var folder = new WaveFolder();
        var level = SoundClip.FromFile(folder.Write("level", [.. Enumerable.Repeat<short>(20_000, 1000)]));
        using var reader = new SampleReader(level, loops: true, fromSeconds: 7.3, volume: 1);
        // The zeros at both ends stand for the silence around the sound, so the fade in and the
        // fade out are measured too.
        List<short> heard = [0, .. Read(reader, 4000)];
        reader.Volume = 0.25f;
        heard.AddRange(Read(reader, 4000));
        reader.Stop();
        heard.AddRange([.. Read(reader, 4000), 0]);

        Assert.That(new[] { heard[4000], heard[8000] }, Is.EqualTo(new[] { 20_000, 5000 }).Within(5));
        // A bare jump would be 20,000 or 15,000; below 60 a sample, the full rise takes more than
        // 333 samples.
        Assert.That(heard.Zip(heard.Skip(1), (before, after) => Math.Abs(after - before)).Max(), Is.LessThan(60));
        Assert.That(reader.HasEnded);
    }

    [Test]
    public void What_is_stopped_before_the_device_asks_for_it_is_never_heard()
    {
        using var folder = new WaveFolder();
        using var reader = new SampleReader(SoundClip.FromFile(folder.Write("clack", [20_000, 10_000])), loops: false, 0, 1);
        reader.Stop();
        Assert.That((Read(reader, 8).Length, reader.HasEnded), Is.EqualTo((0, true)));
    }

    [Test]
    public void A_file_that_has_vanished_ends_the_sound_with_a_warning()
    {
        using var folder = new WaveFolder();
        var file = folder.Write("gone", [1, 2, 3]);
        // The reader is built while the file exists, so the failure comes up in Read and must end
        // even a looping sound.
        using var reader = new SampleReader(SoundClip.FromFile(file), loops: true, 0, 1);
        File.Delete(file);
        Assert.That((Read(reader, 8).Length, reader.HasEnded, Logged.Count()), Is.EqualTo((0, true, 1)));
    }

    private static short[] Read(SampleReader reader, int room)
    {
        var samples = new short[room];
        return samples[..reader.Read(samples)];
    }
}
