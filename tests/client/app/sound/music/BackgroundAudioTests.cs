/*
 * Checks how BackgroundAudio steps through the sounds of a track and keeps its channels apart. The
 * sounds "a" and "b" last one second each and "loop" never ends by itself, so the seconds a test
 * runs decide which sound a track has reached. Heard then shows the order and Playing what is
 * left.
 */
using marro;
using Stage;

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
    public void A_track_plays_its_sounds_in_turn_and_is_not_begun_anew_while_it_does()
    {
        // Names match whatever their case. After one second "a" gives way to "loop", and the
        // second request must not add another "a" to Heard.
        audio.PlayTrack("MUSIC", "Menu");
        Host.RunSeconds(5);
        audio.PlayTrack("Music", "menu");

        Assert.That((Heard, Playing), Is.EqualTo(("a loop", "loop")));
    }

    [Test]
    public void Another_track_ends_the_one_of_its_own_channel_only()
    {
        audio.PlayTrack("Ambience", "wind");
        audio.PlayTrack("Music", "menu");
        audio.PlayTrack("Music", "table");
        // The "loop" here belongs to "wind" on the other channel, for "menu" was cut off during
        // its "a".
        Assert.That(Playing, Is.EqualTo("loop b"));

        Host.RunSeconds(5);
        // "table" is over after two seconds and does not repeat, so only the ambience still plays.
        Assert.That((Heard, Playing), Is.EqualTo(("loop a b a", "loop")));
    }

    [Test]
    public void A_stopped_track_begins_again_with_its_first_sound()
    {
        audio.PlayTrack("Music", "menu");
        Host.RunSeconds(2);
        audio.StopChannel("Music");
        // Stopping leaves ActiveTrack at "menu", so that name alone does not mean the track is
        // playing, and the next request has to start it.
        Assert.That((Playing, audio.GetChannels()[0].ActiveTrack), Is.EqualTo(("", "menu")));

        audio.PlayTrack("Music", "menu");
        Assert.That(Playing, Is.EqualTo("a"));
    }

    /// <summary>
    /// The checks run in this order: empty channel, empty track, unknown channel, unknown track.
    /// That is why "Voices" with an empty track complains of the track. The last message spells the
    /// channel as it was defined, not as it was asked for.
    /// </summary>
    [TestCase("", "", "Channel must be specified.")]
    [TestCase("Voices", "", "Track must be specified.")]
    [TestCase("Voices", "menu", "Channel Voices could not be found.")]
    [TestCase("music", "credits", "Channel Music does not contain track credits")]
    public void A_wrong_name_is_logged_and_the_music_plays_on(string channel, string track, string error)
    {
        audio.PlayTrack("Music", "menu");
        audio.PlayTrack(channel, track);

        Assert.That(Logged.Single(), Does.Contain(error));
        Assert.That(Playing, Is.EqualTo("a"));
    }

    [Test]
    public void A_gap_in_a_track_is_reported_and_passed_over()
    {
        audio.PlayTrack("Music", "gaps");
        Host.RunSeconds(3);

        // The empty item takes no turn: "b" follows "a", and both are over within the three
        // seconds.
        Assert.That(Heard, Is.EqualTo("a b"));
        Assert.That(Logged, Has.One.Contains("Track gaps contains empty elements!").And.One.Contains("Track gaps contains empty item at index 1"));
    }

    [Test]
    public void A_track_can_wait_for_its_scene()
    {
        Scenes.Register("Menus", () => []);
        // The managers must outlive the load of "Menus", or the audio and the waiting component
        // would go with the old scene.
        Managers.SurviveSceneChanges();
        Managers.Add(new PlayTrackOnFirstTimeInScene { channel = "Music", track = "menu" });
        Host.RunSeconds(1);
        Assert.That(audio.GetChannels()[0].ActiveTrack, Is.Null);

        Scenes.Load("Menus");
        Host.RunSeconds(1);
        Assert.That(audio.GetChannels()[0].ActiveTrack, Is.EqualTo("menu"));
    }
}
