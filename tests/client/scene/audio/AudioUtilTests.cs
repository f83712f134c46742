/*
 * Checks how AudioUtil plays sounds by name through the SoundController in the scene. The setup
 * registers a one-second silent clip as "bell" and enters a controller that knows it. Sounds are
 * then started directly or through a command, which is stepped with MoveNext while the host runs
 * frames.
 */
using System.ComponentModel;
using Stage;
using Stage.Sound;
using zyv.core.audio;

namespace Tests.Audio;

public sealed class AudioUtilTests : StageTest
{
    private SoundController sounds = null!;

    [SetUp]
    public void MakeController()
    {
        // Four frames make up the one-second clip, which is where the count of 4 for a full
        // command comes from.
        Host.FrameLength = 0.25f;
        Assets.Register("clip", () => SoundClip.Silence(seconds: 1));
        sounds = new SoundController { Bank = new SoundBank(new SoundCategory("UI") { new SoundItem("bell", "clip") }) };
        new SceneObject("Sound") { sounds }.EnterScene();
    }

    [TestCase(PlayAudioLocation.Default, 0)]
    [TestCase(PlayAudioLocation.StartAtTransform, 1)]
    [TestCase(PlayAudioLocation.FollowTransform, 5)]
    public void A_sound_plays_at_its_object_follows_it_or_does_neither(PlayAudioLocation location, float x)
    {
        var card = new SceneObject("Card") { new Transform { LocalPosition = new Vector3(1, 0, 0) } }.EnterScene().transform;
        var sound = AudioUtil.Play("bell", location, card)!;

        // The card moves from 1 to 5 after the sound began, so X tells the three apart: 0 ignores
        // the card, 1 kept its starting place and 5 follows it.
        card.Position = new Vector3(5, 0, 0);
        Assert.That(sound.Position.X, Is.EqualTo(x));
    }

    [Test]
    public void An_unknown_location_is_refused() => Assert.That(
        () => AudioUtil.Play("bell", (PlayAudioLocation)7, sounds.transform),
        Throws.TypeOf<InvalidEnumArgumentException>().With.Message.EqualTo("Unexpected value for location: 7"));

    [TestCase(null, true)]
    [TestCase("", true)]
    [TestCase("bell", false)]
    public void Without_a_name_or_a_controller_nothing_plays_and_nothing_is_logged(string? name, bool hasController)
    {
        // Deactivating its object takes the controller out of use, so even the known name "bell"
        // stays silent.
        sounds.gameObject.IsActive = hasController;

        Assert.That(AudioUtil.Play(name, null), Is.Null);
        Assert.That(AudioUtil.Play(name, Vector3.One, null), Is.Null);
        Assert.That(AudioUtil.PlayCommand(name, null).MoveNext(), Is.False);
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(false, 4)]
    [TestCase(true, 0)]
    public void A_command_lasts_as_long_as_its_sound(bool isStopped, int frames)
    {
        // Creating the command plays nothing; the sound begins with the first MoveNext, and only
        // then is AudioObject there to be read.
        var command = AudioUtil.PlayCommand("bell", Vector3.One, null);
        Assert.That(Host.Heard, Is.Empty);
        Assert.That(command.MoveNext());
        Assert.That(command.AudioObject!.Position, Is.EqualTo(Vector3.One));

        if (isStopped)
            command.AudioObject.Stop();
        // The limit of 10 frames keeps a command that never ends from hanging the test; the count
        // below then fails instead.
        while (command.MoveNext() && Clock.FrameNumber < 10)
            Host.RunFrames(1);
        Assert.That(Clock.FrameNumber, Is.EqualTo(frames));
    }

    [Test]
    public void After_the_first_sound_another_source_is_refused()
    {
        // Even an empty name, which plays nothing, sets up the source. The later SetSource is only
        // logged and the existing source goes on working.
        AudioUtil.Play("", null);
        Assert.That(AudioUtil.Initialized);

        AudioUtil.SetSource(null!);
        Assert.That(Logged, Has.One.Contains("IAudioUtilSource is not null!"));
        Assert.That(AudioUtil.Play("bell", null), Is.Not.Null);
    }
}
