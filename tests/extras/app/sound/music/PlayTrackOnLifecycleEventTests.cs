/*
 * Checks that enabling and disabling an object switches the track of a channel, here from a to b.
 */
using marro;

namespace Tests.Audio;

public sealed class PlayTrackOnLifecycleEventTests : SoundTest
{
    [Test]
    public void Tracks_follow_the_life_of_an_object()
    {
        Managers.Add(new BackgroundAudio { channels = [new Channel("Music", new Track("menu", "a"), new Track("table", "b"))] });
        var screen = Place(new PlayTrackOnLifecycleEvent
        {
            trackDataArray = [new(LifecycleEvent.Enabled, "Music", "menu"), new(LifecycleEvent.Disabled, "Music", "table"), new(LifecycleEvent.Started, "Music", "")],
        });
        // Started needs a frame to arrive, and its empty track name must pass without a sound or a
        // log line.
        Host.RunFrames(1);
        screen.gameObject.IsActive = false;

        Assert.That((Heard, Playing), Is.EqualTo(("a b", "b")));
        Assert.That(Logged, Is.Empty);
    }
}
