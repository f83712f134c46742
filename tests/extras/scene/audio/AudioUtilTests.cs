/*
 * Tests where a sound started from an animation clip is heard for each of three PlayAudioLocation
 * values, with a real SoundController and a bank of one silent sound.
 */
using Stage;
using Stage.Animation;
using Stage.Sound;
using zyv.core.audio;
using zyv.core.audio.components;

namespace Tests.Audio;

public sealed class AudioUtilTests : StageTest
{
    private SoundController sounds = null!;

    [SetUp]
    public void MakeController()
    {
        // The clip lasts 1 second and a frame 0.25, so the sound is still playing when the test
        // looks for it.
        Host.FrameLength = 0.25f;
        Assets.Register("clip", () => SoundClip.Silence(seconds: 1));
        sounds = new SoundController { Bank = new SoundBank(new SoundCategory("UI") { new SoundItem("bell", "clip") }) };
        new SceneObject("Sound") { sounds }.EnterScene();
    }

    /// <summary>
    /// The card starts the sound at x = 1 and then moves to 5. Default ignores the card and gives
    /// 0, StartAtTransform keeps 1, and FollowTransform gives 5 without another frame being run.
    /// </summary>
    [TestCase(PlayAudioLocation.Default, 0)]
    [TestCase(PlayAudioLocation.StartAtTransform, 1)]
    [TestCase(PlayAudioLocation.FollowTransform, 5)]
    public void The_sound_of_a_clip_plays_where_its_object_says(PlayAudioLocation location, float x)
    {
        var clip = new Clip().Call<AnimationPlaySound, string>(static (player, name) => player.PlaySound(name), "bell");
        var card = new SceneObject("Card")
        {
            new Transform { LocalPosition = new Vector3(1, 0, 0) },
            new Animator { Controller = AnimatorController.Playing(clip) },
            new AnimationPlaySound { location = location },
        }.EnterScene();
        Host.RunFrames(1);

        card.transform.Position = new Vector3(5, 0, 0);
        Assert.That(sounds.Sounds.Single().Position.X, Is.EqualTo(x));
    }
}
