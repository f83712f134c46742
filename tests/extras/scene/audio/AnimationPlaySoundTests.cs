/*
 * Checks that a sound started by an animation clip with StartAtTransform keeps the place its
 * object had at that moment.
 */
using Stage;
using Stage.Animation;
using zyv.core.audio;
using zyv.core.audio.components;

namespace Tests.Audio;

public sealed class AnimationPlaySoundTests : SoundTest
{
    [Test]
    public void The_sound_of_a_clip_plays_where_its_object_says()
    {
        var clip = new Clip().Call<AnimationPlaySound, string>(static (player, name) => player.PlaySound(name), "a");
        var card = new SceneObject("Card")
        {
            new Transform { LocalPosition = new Vector3(1, 0, 0) },
            new Animator { Controller = AnimatorController.Playing(clip) },
            new AnimationPlaySound { location = PlayAudioLocation.StartAtTransform },
        }.EnterScene();
        // The clip calls PlaySound at its start, so this frame begins the sound while the card is
        // still at x = 1. Moving the card to 5 afterwards must leave it there.
        Host.RunFrames(1);

        card.transform.Position = new Vector3(5, 0, 0);
        Assert.That(Sounds.Sounds.Single().Position.X, Is.EqualTo(1));
    }
}
