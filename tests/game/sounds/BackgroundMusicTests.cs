/*
 * Checks which music plays, how loudly, and how it follows the scenes and the player's volume
 * settings. Each test gets a fresh HeadlessGame, and closing it fails the test if errors were
 * logged. Music lists what sounds at this moment, while Host.Heard also remembers what has ended.
 */
using marro;
using Stage.Sound;
using Tricks;
using Tricks.Solo;
using zyv.core;

namespace Tests;

public sealed class BackgroundMusicTests
{
    private HeadlessGame game = null!;

    private static AudioPreferencesModel Volumes => Finder.FindOrThrow<MarroAudioController>().Model;

    /// <summary>
    /// Evaluated anew at each use, so a stored result has to be taken out with Single or the like
    /// before the scene changes.
    /// </summary>
    private static IEnumerable<PlayingSound> Music => SoundController.Current!.Sounds.Where(sound => sound.Item.Category.Name == "Music");

    [SetUp]
    public void Open() => game = new HeadlessGame();

    [TearDown]
    public void Close()
    {
        // The game is disposed even if the assertion fails, so a faulty test doesn't leave it to
        // the next one.
        using (game)
            Assert.That(game.TakeErrors(), Is.Empty);
    }

    [Test]
    public void The_tracks_of_menus_and_table_fade_into_each_other()
    {
        VisitMenus();
        var volumes = new List<(float Menu, float Table)>();
        // Wraps each frame and reads the volumes after it has run, so the list holds one entry for
        // each frame of both changes.
        game.Host.AroundEachFrame = frame =>
        {
            frame();
            volumes.Add((VolumeOf(GameSounds.MenuMusic), VolumeOf(GameSounds.TableMusic)));
        };

        game.Start(Setups.Solo());
        game.Host.RunSeconds(2);
        Assert.That(volumes[^1], Is.EqualTo((0f, 0.5f)));
        game.Leave();
        game.Host.RunSeconds(2);
        Assert.That(volumes[^1], Is.EqualTo((0.5f, 0f)));

        var steps = volumes.Zip(volumes.Skip(1), (before, after) => Math.Max(Math.Abs(after.Menu - before.Menu), Math.Abs(after.Table - before.Table)));
        // A hard cut would be a step of 0.5 between two frames; a fade stays below a tenth of
        // that.
        Assert.That(steps.Max(), Is.LessThan(0.05f));
        // The sum of both tracks never comes near zero, so one has to rise before the other is
        // gone.
        Assert.That(volumes.Min(both => both.Menu + both.Table), Is.GreaterThan(0.05f));

        // Sum gives 0 for a track that isn't playing, where Single would throw.
        static float VolumeOf(string track) => Music.Where(sound => sound.Item.Name == track).Sum(sound => sound.Volume);
    }

    [Test]
    public void It_plays_on_while_the_menus_are_built_anew()
    {
        VisitMenus();
        var before = Music.Single();

        game.Run(new ChangeScene(SceneNames.EmptyScene));
        VisitMenus();

        Assert.That(Music, Is.EqualTo([before]));
        // Single also fails if the menu music was started a second time.
        Assert.That(game.Host.Heard.Single(heard => heard.Name == GameSounds.MenuMusic).WasStopped, Is.False);
    }

    [Test]
    public void A_muted_player_hears_nothing_from_the_start_and_the_music_as_soon_as_they_want_it()
    {
        (Volumes.MusicMuted, Volumes.SFXMuted) = (true, true);
        // Saved before the restart, so that the new game reads the muted settings as it starts.
        Volumes.Save();
        game.Restart();

        GameSounds.Play(GameSounds.PanelOpen);
        VisitMenus();
        game.Start(Setups.Solo());
        game.Host.RunSeconds(2);
        Assert.That(game.Host.Heard, Is.Empty);

        Volumes.MusicMuted = false;
        game.Host.RunFrames(2);
        // The menu music is absent from the list as well: only the track that belongs to the
        // present scene begins once the music is wanted.
        Assert.That(game.Host.Heard.Select(heard => (heard.Name, heard.Volume)), Is.EqualTo([(GameSounds.TableMusic, 0.5f)]));
    }

    [Test]
    public void Every_sound_obeys_its_slider()
    {
        (Volumes.MusicVolume, Volumes.SFXVolume) = (0.3f, 0.7f);
        game.Host.RunFrames(1);

        foreach (var item in SoundController.Current!.Bank.Items)
        {
            // A sound may yield to one that has only just begun.
            game.Host.RunSeconds(1);
            var sound = GameSounds.Play(item.Name)!;
            // A sound reaches its full volume only after its fade-in, so measuring earlier would
            // give less than the slider.
            game.Host.RunSeconds(item.FadeIn);
            var isMusic = item.Name is GameSounds.MenuMusic or GameSounds.TableMusic;
            Assert.That(sound.Volume, Is.EqualTo(isMusic ? 0.3f : 0.7f).Within(0.001f), item.Name);
        }
    }

    private void VisitMenus()
    {
        game.Run(new ChangeScene(SceneNames.Menus));
        game.Host.RunSeconds(2);
    }
}
