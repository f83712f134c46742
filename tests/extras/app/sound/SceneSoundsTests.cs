/*
 * Plays sounds through the small scene components and compares what was heard, and what still
 * plays, with the expected names. The match start flag is static, so each case sets it before it
 * places its components.
 */
using marro;

namespace Tests.Audio;

public sealed class SceneSoundsTests : SoundTest
{
    [TestCase(false, true, "a b")]
    [TestCase(true, true, "")]
    [TestCase(true, false, "a b")]
    public void They_keep_silent_while_a_match_starts_unless_told_otherwise(bool isStarting, bool skips, string heard)
    {
        AudioUtil.MatchStartAudioSkip = isStarting;
        Place(new PlaySoundByName { conditionallySkipMatchStartAudio = skips }).PlaySound("a");
        var byIndex = Place(new AnimationPlaySoundByIndex { sounds = ["b"], conditionallySkipMatchStartAudio = skips });
        // The list has one sound, so -1 and 1 lie outside it and must add nothing, while 0 plays
        // b.
        foreach (var index in new[] { -1, 0, 1 })
            byIndex.PlaySound(index);

        Assert.That(Heard, Is.EqualTo(heard));
    }

    [Test]
    public void A_loop_that_was_started_twice_leaves_nothing_playing()
    {
        var loop = Place(new LoopSound { loop = "loop", stopLoopingOnDisable = true });
        loop.StartLooping();
        loop.StartLooping();
        loop.gameObject.IsActive = false;

        Assert.That(Playing, Is.Empty);
    }

    [TestCase(0.3f, "")]
    [TestCase(0.8f, "loop")]
    public void A_delayed_sound_can_be_stopped_before_or_after_it_begins(float stoppedAfter, string heard)
    {
        var sound = Place(new PlayAudioSoundWithDelay { soundName = "loop", delay = 0.5f });
        Host.RunSeconds(stoppedAfter);
        sound.Stop();
        // The delay is 0.5 seconds: stopped at 0.3 nothing may be heard, even in this further
        // second; stopped at 0.8 the loop was heard but must have ended.
        Host.RunSeconds(1);

        Assert.That((Heard, Playing), Is.EqualTo((heard, "")));
    }

    [Test]
    public void A_sound_that_a_clip_starts_can_be_cut_short_and_start_again()
    {
        var sound = Place(new PlayAudioSound { SoundName = "loop" });
        sound.Stop();
        sound.Play();
        Assert.That(Playing, Is.EqualTo("loop"));
        sound.Stop();
        Assert.That(Playing, Is.Empty);
        sound.Play();
        Assert.That(Playing, Is.EqualTo("loop"));
    }
}
