/*
 * Checks that a clip listed by a CacheAudio in the scene is played in place of the asset; the
 * three seconds of silence tell the two apart.
 */
using marro;
using Stage;
using Stage.Sound;

namespace Tests.Audio;

public sealed class CacheAudioTests : SoundTest
{
    [Test]
    public void The_clips_of_a_scene_go_before_the_assets()
    {
        // The card game brings a resolver of its own.
        Scenes.FindAll<GameAudioResolver>().ForEach(static resolver => resolver.DestroyNow());
        Sounds.gameObject.Add(new GameAudioResolver());
        Place(new CacheAudio { resources = [new AudioResource("clip", SoundClip.Silence(seconds: 3))] });
        Host.RunFrames(1);

        Assert.That(Sounds.Play("a")?.Clip.Seconds, Is.EqualTo(3));
    }
}
