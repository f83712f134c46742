/*
 * Plays sounds of a small bank through a SoundController and checks volumes, fades, voices and
 * lifetimes against what the host has heard. Sounds.Sounds holds what the controller still tracks,
 * and Host.Heard the voices that were started, including stopped ones. Clips last one second and
 * frames a quarter, so a clip ends with the fourth frame. Each test has a new controller.
 */
using Stage;
using Stage.Animation;
using Stage.Sound;

namespace Tests.Sound;

public sealed class SoundControllerTests : StageTest
{
    private static SoundController Sounds => SoundController.Current!;

    [SetUp]
    public void MakeController()
    {
        Host.FrameLength = 0.25f;
        foreach (var name in new[] { "a", "b", "c" })
            Assets.Register(name, () => Named(name));

        // The categories are nested to test how volumes multiply: SFX lies in UI, and Music is
        // apart. The clip "nowhere" is not registered, so "lost" can be played only with the help
        // of a resolver.
        var bank = new SoundBank(
            new SoundCategory("Music") { new SoundItem("tune", "a") { Loops = true, FadeIn = 0.5f, FadeOut = 0.5f } },
            new SoundCategory("UI")
            {
                new SoundItem("lost", "nowhere"),
                new SoundCategory("SFX") { new SoundItem("clack", "a", "b", "c") { Volume = 0.5f, MostAtOnce = 2 } },
            });
        new SceneObject("Sound") { new SoundController { Bank = bank } }.EnterScene();
    }

    /// <summary>
    /// The volume is also the number of voices expected: a muted sound keeps its time but never
    /// reaches the host.
    /// </summary>
    [TestCase(1)]
    [TestCase(0)]
    public void A_sound_lasts_as_long_as_its_clip_heard_or_not_and_whatever_the_time_scale(int volume)
    {
        Clock.Scale = 0;
        Sounds.SetVolume("UI", volume);
        var sound = Sounds.Play("clack")!;
        Host.RunFrames(3);
        Assert.That(sound.IsPlaying);
        Host.RunFrames(1);
        Assert.That((sound.IsPlaying, Sounds.Sounds.Count, Host.Heard.Count), Is.EqualTo((false, 0, volume)));
    }

    [Test]
    public void Volumes_multiply_up_the_categories_and_reach_what_is_playing()
    {
        Sounds.Play("clack");
        Sounds.SetVolume("SFX", 0.5f);
        Sounds.SetVolume("UI", 0.5f);
        Sounds.SetVolume("Music", 0);
        Host.RunFrames(1);
        // The item's 0.5 times 0.5 for SFX and 0.5 for UI is 0.125; the silent Music is no
        // ancestor and changes nothing.
        Assert.That(Host.Heard.Single().Volume, Is.EqualTo(0.125f));
    }

    [Test]
    public void A_loop_swells_goes_on_until_it_is_stopped_and_dies_away()
    {
        var tune = Sounds.Play("tune")!;
        var heard = Host.Heard.Single();
        Assert.That(heard.Volume, Is.Zero);
        Host.RunFrames(1);
        // Half of the fade gives a quarter of the volume, not a half: the loudness is the square
        // of the progress.
        Assert.That(heard.Volume, Is.EqualTo(0.25f));
        Host.RunSeconds(5);
        Assert.That((tune.IsPlaying, heard.Volume), Is.EqualTo((true, 1f)));

        tune.Stop();
        Host.RunFrames(1);
        // Stopping again must not begin the fade anew, or the voice would outlast the next frame.
        // The sound counts as ended from the first Stop, though its voice is still dying away.
        tune.Stop();
        Assert.That((tune.IsPlaying, heard.Volume, heard.WasStopped), Is.EqualTo((false, 0.25f, false)));
        Host.RunFrames(1);
        Assert.That((heard.WasStopped, Sounds.Sounds.Count), Is.EqualTo((true, 0)));
    }

    [Test]
    public void Muted_music_gives_up_its_voice_and_comes_back_where_it_would_be()
    {
        Sounds.Play("tune");
        Sounds.SetVolume("Music", 0);
        Host.RunSeconds(2);
        Sounds.SetVolume("Music", 1);
        Host.RunFrames(1);
        // Two seconds and one frame make 2.25. The new voice starts from the whole time passed,
        // which is not reduced to the length of the one-second clip.
        Assert.That(Host.Heard.Select(heard => (heard.From, heard.WasStopped)), Is.EqualTo([(0.0, true), (2.25, false)]));
    }

    [Test]
    public void Clips_vary_without_repeating_and_the_oldest_copies_give_way()
    {
        var played = Enumerable.Range(0, 30).Select(_ => Sounds.Play("clack")!).ToList();
        var clips = Host.Heard.Select(heard => heard.Clip).ToList();
        Assert.That(clips.Distinct(), Is.EquivalentTo(["a", "b", "c"]));
        // Pairs each clip with its successor, so one repetition anywhere fails.
        Assert.That(clips.Zip(clips.Skip(1), string.Equals), Is.All.False);
        // The item allows two copies at once, so of thirty just the last two remain.
        Assert.That(played.Where(sound => sound.IsPlaying), Is.EqualTo(played[^2..]));
    }

    [Test]
    public void A_sound_follows_its_transform_and_only_a_loop_ends_with_it()
    {
        var card = new SceneObject("Card").EnterScene().transform;
        // With a transform the position is an offset from it: up by one from a card at 1, 0 gives
        // 1, 1. Without one it is fixed in the world. Two clacks are just within the item's limit,
        // so neither displaces the other.
        var (tune, clack, fixedClack) = (Sounds.Play("tune", card)!, Sounds.Play("clack", Vector3.Up, card)!, Sounds.Play("clack", Vector3.Up)!);
        card.Position = Vector3.Right;
        Assert.That((tune.Position, clack.Position, fixedClack.Position), Is.EqualTo((Vector3.Right, new Vector3(1, 1, 0), Vector3.Up)));

        card.gameObject.DestroyNow();
        Host.RunFrames(1);
        Assert.That((tune.IsPlaying, clack.IsPlaying), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_resolver_is_asked_once_and_again_after_unloading_which_stops_nothing()
    {
        Sounds.gameObject.Add(new Resolver(Happened));
        var first = Sounds.Play("lost")!;
        Sounds.Play("lost");
        Sounds.UnloadAll();
        Sounds.Play("lost");
        // The second play uses the clip found for the first. Unloading forgets it, so the third
        // asks again, while the first sound keeps its clip and goes on.
        Assert.That((TakeHappened(), first.Clip.Name, first.IsPlaying), Is.EqualTo(("nowhere, nowhere", "found", true)));
    }

    /// <summary>
    /// One name is not in the bank; the other is, but its clip cannot be found. Either way the
    /// warning quotes the name that was asked for, not that of the clip.
    /// </summary>
    [TestCase("unknown")]
    [TestCase("lost")]
    public void What_cannot_be_played_gives_none_and_a_warning(string name)
    {
        Assert.That(Sounds.Play(name), Is.Null);
        Assert.That(Logged.Single(), Does.Contain($"\"{name}\""));
    }

    [Test]
    public void Sounds_end_with_their_controller_and_clips_play_on_without_one()
    {
        // The animation loops, so it goes on after the controller is gone; its sound cue must then
        // pass without an error in the log.
        var ringing = AnimatorController.Playing(new Clip { Loops = true }.At(0.25f).Sound("tune"));
        new SceneObject("Bell") { new Animator { Controller = ringing } }.EnterScene();
        Host.RunFrames(1);
        Sounds.gameObject.DestroyNow();
        Host.RunFrames(1);
        Assert.That((SoundController.Current is null, Host.Heard.Single().WasStopped, Logged.Count()), Is.EqualTo((true, true, 0)));
    }

    private static SoundClip Named(string name)
    {
        var clip = SoundClip.Silence(1);
        clip.Name = name;
        return clip;
    }

    private sealed class Resolver(List<string> asked) : Component, IClipResolver
    {
        public void Resolve(SoundVariant subItem, SoundController context)
        {
            // Noted at each call, so the test can count how often the controller asks.
            asked.Add(subItem.ClipReference);
            subItem.Clip = Named("found");
        }
    }
}
