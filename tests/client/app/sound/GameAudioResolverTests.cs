/*
 * Gives the cached clip three seconds and the asset two, so the length of the clip that plays
 * tells where GameAudioResolver found it.
 */
using marro;
using Stage;
using Stage.Sound;

namespace Tests.Audio;

public sealed class GameAudioResolverTests : SoundTest
{
    /// <summary>
    /// A cached "clip" without its folder is no match for "Music/clip", so the asset answers.
    /// "Voices" has neither, so Play gives null and logs once.
    /// </summary>
    [TestCase("Music", "Music/clip", 3)]
    [TestCase("Music", "clip", 2)]
    [TestCase("Voices", "clip", null)]
    public void A_clip_comes_from_the_cache_before_the_assets_and_by_its_folder_in_both(string folder, string cachedAs, int? seconds)
    {
        Assets.Register("Music/clip", () => SoundClip.Silence(seconds: 2));
        Sounds.gameObject.Add(new GameAudioResolver { folder = folder }).PoolItems([new AudioResource(cachedAs, SoundClip.Silence(seconds: 3))]);

        Assert.That(Sounds.Play("a")?.Clip.Seconds, Is.EqualTo(seconds));
        Assert.That(Logged, Has.Exactly(seconds is null ? 1 : 0).Contains("Voices/clip"));
    }
}
