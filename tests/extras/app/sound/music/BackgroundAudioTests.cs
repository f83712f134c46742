/*
 * Drives a BackgroundAudio with two channels through the life of a screen object: enabling it asks
 * for one track, disabling it for another.
 */
using marro;

namespace Tests.Audio;

public sealed class BackgroundAudioTests : SoundTest
{
    private BackgroundAudio audio = null!;

    [SetUp]
    public void MakeChannels() => audio = Managers.Add(new BackgroundAudio
    {
        channels =
        [
            new Channel("Music", new Track("menu", "a", "loop"), new Track("table", "b", "a"), new Track("gaps", "a", "", "b")),
            new Channel("Ambience", new Track("wind", "loop")),
        ],
    });

    [Test]
    public void Tracks_follow_the_life_of_an_object()
    {
        var screen = Place(new PlayTrackOnLifecycleEvent
        {
            trackDataArray = [new(LifecycleEvent.Enabled, "Music", "menu"), new(LifecycleEvent.Disabled, "Music", "table"), new(LifecycleEvent.Started, "Music", "")],
        });
        // The frame lets Started come; its empty track name may neither add a sound nor log
        // anything, so a is followed directly by b.
        Host.RunFrames(1);
        screen.gameObject.IsActive = false;

        Assert.That((Heard, Playing), Is.EqualTo(("a b", "b")));
        Assert.That(Logged, Is.Empty);
    }
}
