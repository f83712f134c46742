/*
 * Writes wave files into a temporary WaveFolder, adds it to Assets as a SoundFolder and loads
 * clips by bare file name.
 */
using Stage;
using Stage.Sound;

namespace Tests.Sound;

public sealed class SoundFolderTests : StageTest
{
    [Test]
    public void Files_become_clips_and_unreadable_ones_are_named()
    {
        using var folder = new WaveFolder();
        folder.Write("stereo", new short[WaveFolder.Rate], channels: 2);
        folder.Write("coarse", [1, 2], bits: 8);
        File.WriteAllText(Path.Combine(folder.Path, "short.wav"), "RIFF");
        Assets.AddSource(new SoundFolder(folder.Path));

        // One second's worth of samples shared by two channels makes half a second.
        Assert.That(Assets.Load<SoundClip>("stereo"), Has.Property("Seconds").EqualTo(0.5).And.Property("Channels").EqualTo(2));
        Assert.That(new[] { "coarse", "short", "absent" }.Select(Assets.Load<SoundClip>), Is.All.Null);
        // Three loads gave null but two messages came: "absent" has no file to complain about.
        Assert.That(Logged, Has.Exactly(2).Items.And.Some.Contains("coarse.wav").And.Some.Contains("short.wav"));
    }
}
