/*
 * Checks how ducking by MarroAudioController reaches the category volumes of the sound bank, frame
 * by frame where two fades overlap.
 */
using marro;

namespace Tests.Audio;

public sealed class MarroAudioControllerTests : SoundTest
{
    private MarroAudioController controller = null!;

    [SetUp]
    public void AddController() => (controller = Managers.Add(new MarroAudioController())).Model.MusicVolume = 1;

    /// <summary>
    /// A duration of 0 needs a single frame. Muted music stays at 0 when ducked, and "2DAmbience"
    /// follows the music while "UI" keeps 1.
    /// </summary>
    [TestCase(false, 0.25f)]
    [TestCase(true, 0f)]
    public void Ducking_lowers_only_the_music(bool isMuted, float music)
    {
        controller.Model.MusicMuted = isMuted;
        controller.Duck(0.25f, duration: 0);
        Host.RunFrames(1);

        Assert.That((VolumeOf("Music"), VolumeOf("2DAmbience"), VolumeOf("UI")), Is.EqualTo((music, music, 1f)));
    }

    [Test]
    public void A_second_duck_does_not_raise_the_music_again()
    {
        var volumes = new List<float>();
        for (var frame = 0; frame < 24; frame++)
        {
            if (frame is 0 or 6)
                controller.Duck(0.25f, 0.4f);
            Host.RunFrames(1);
            volumes.Add(VolumeOf("Music"));
        }

        // A second duck that started again from 1 would break the falling order. A value between
        // 0.5 and 0.7 proves that the volume slides and does not jump.
        Assert.That(volumes, Is.Ordered.Descending.And.Some.InRange(0.5f, 0.7f));
        Assert.That(volumes[^1], Is.EqualTo(0.25f));
    }

    [Test]
    public void A_quick_unduck_is_not_undone_by_the_slow_duck_before_it()
    {
        // The unduck ends at about 0.3 seconds, before the duck would have at 0.4. A duck still
        // running would pull the volume back to 0.25 within the second that follows.
        controller.Duck(0.25f, 0.4f);
        Host.RunSeconds(0.1f);
        controller.Unduck(0.2f);
        Host.RunSeconds(1);

        Assert.That(VolumeOf("Music"), Is.EqualTo(1));
    }

    private float VolumeOf(string category) => Sounds.Bank.Category(category)!.Volume;
}
