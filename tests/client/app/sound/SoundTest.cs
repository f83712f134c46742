/*
 * Gives the sound tests a SoundController over silent clips and two strings to compare. Playing
 * lists what sounds at this moment, while Heard also keeps what has ended, so a test can check
 * both the order and the present state.
 */
using Stage;
using Stage.Sound;

namespace Tests.Audio;

/// <summary>A controller with the usual categories, the sounds "a" and "b" of a second each, and a "loop".</summary>
public abstract class SoundTest : ClientTest
{
    protected SoundController Sounds { get; private set; } = null!;

    protected string Playing => string.Join(' ', Sounds.Sounds.Where(sound => sound.IsPlaying).Select(sound => sound.Item.Name));

    protected string Heard => string.Join(' ', Host.Heard.Select(sound => sound.Name));

    [SetUp]
    public void MakeController()
    {
        Assets.Register("clip", () => SoundClip.Silence(seconds: 1));
        var bank = new SoundBank(
            new SoundCategory("Music") { new SoundItem("loop", "clip") { Loops = true } },
            new SoundCategory("2DAmbience"),
            new SoundCategory("UI") { new SoundItem("a", "clip"), new SoundItem("b", "clip") },
            new SoundCategory("WinLoseLevelUpChallenge"));
        Sounds = Place(new SoundController { Bank = bank });
    }

    /// <summary>
    /// Puts the component on a scene object of its own and enters the scene, so it is live when the
    /// caller gets it back.
    /// </summary>
    protected static T Place<T>(T component) where T : Component => new SceneObject(typeof(T).Name) { component }.EnterScene().Get<T>()!;
}
