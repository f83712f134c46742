/*
 * Checks that the settings prompt shows what is set, applies changes at once and keeps them. Most
 * tests call Open, which starts the game and waits for the prompt, then work its controls through
 * Settings and compare with what the host reports of screen, sound and saved preferences. Choosing
 * from a list takes two presses, the first on the entry that is shown, which opens it, and the
 * second on the new one. Restart begins the game again to see what was kept, and whatever
 * BeforeEachStart sets must be in place before the start.
 */
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Solo;
using vorn.src.preferences;
using zyv.core;
using zyv.core.ui.match.prompt.prompts;

namespace Tests.Settings;

public sealed class SettingsTemplateTests : WholeGameTest
{
    private static SettingsPromptBehaviour Settings => Scenes.Find<SettingsPromptBehaviour>()!;

    /// <summary>
    /// The volume of the latest menu music on record. It throws if none has been heard yet, so the
    /// game must have run for a while.
    /// </summary>
    private float MusicHeard => Host.Heard.Last(sound => sound.Name == GameSounds.MenuMusic).Volume;

    [Test]
    public void The_gear_opens_them_and_Done_closes_them_with([Values] With device)
    {
        Start();
        Press("Settings", device);
        var settings = Await<SettingsPrompt>();
        // In the menus there is no game to leave, so its section must be missing.
        Assert.That(Words, Does.Not.Contain("This game"));

        Press("Done", device);

        Assert.That(settings.Resolved);
    }

    [Test]
    public void Whoever_opens_them_by_Escape_neednt_wait_with_the_mouse()
    {
        Start(skipsAnimations: false);
        Host.Hold(Key.Escape);
        // With animations on, the click follows a tenth of a second after Escape went down, so the
        // button has to take the mouse that early.
        Host.RunSeconds(0.1f);
        Host.Release(Key.Escape);
        Host.Click(Scenes.FindAll<Selectable>().Called("Rules")!.gameObject);
        Host.RunSeconds(1);
        // The first page of the rules has opened, so the click has counted.
        Assert.That(Words, Has.Some.EqualTo("1 of 15"));
    }

    [Test]
    public void Opening_them_shows_what_is_set_from_the_first_frame_and_changes_nothing()
    {
        BeforeEachStart = host => host.Screen.FullScreenModes = [new(800, 600, 60), new(1280, 1024, 60), new(1600, 900, 60), new(1280, 720, 60), new(1920, 1080, 60)];
        Start();
        // Set apart from the music's volume, so that a slider showing the wrong one is noticed.
        // The saves are counted after this, to leave this change out.
        Prefs.SFXVolume.Set(0.3f);
        var saves = Host.Preferences.TimesSaved;

        Press("Settings");
        // Stops as soon as the prompt exists, so the values below are those of its first moment
        // and not ones filled in later.
        Game.RunUntil(() => Settings is not null);
        Assert.That((Settings.musicVolume.Value, Settings.effectsVolume.Value), Is.EqualTo((0.5f, 0.3f)));
        // In a window the list is not simply the monitor's modes. 1280 x 720 and 1600 x 900 are in
        // both, while 800 x 600, 1280 x 1024 and 1920 x 1080 are left out, and 1024 x 640, 1280 x
        // 800 and 1440 x 900 are offered without a mode of that size.
        Assert.That(Settings.resolutionDropdown.Options, Is.EqualTo(
            ["1024 x 640", "1280 x 720", "1280 x 800", "1440 x 900", "1600 x 900"]));
        Assert.That(Settings.resolutionDropdown.Caption!.Text, Is.EqualTo("1280 x 800"));

        // Gives a control that mistakes being filled in for a change the time to act on it. It
        // would resize the screen, save, or play the card sound that the effects slider gives as a
        // sample.
        Host.RunSeconds(1);
        Assert.That((Host.ScreenSize, Host.Screen.IsFullScreen, Host.Preferences.TimesSaved), Is.EqualTo((new Vector2(1280, 800), false, saves)));
        Assert.That(Host.Heard.Select(sound => sound.Name), Does.Not.Contain(GameSounds.CardLand));
    }

    [Test]
    public void A_volume_is_heard_at_once()
    {
        Open();
        Host.RunSeconds(3);
        var atHalf = MusicHeard;

        Settings.musicVolume.Value = 1;
        Settings.effectsVolume.Value = 0.5f;
        Host.RunFrames(2);
        Assert.That(MusicHeard, Is.GreaterThan(atHalf));
        // Moving the effects slider plays a landing card as a sample, no louder than the slider's
        // new value of 0.5.
        var sample = Host.Heard.Last(sound => sound.Name == GameSounds.CardLand);
        Assert.That(sample.Volume, Is.InRange(0.01f, 0.5f));

        Press("Mute all sound");
        Host.RunFrames(2);
        // Muting may stop the music or play it on at volume zero. Both pass.
        Assert.That(Host.Heard.Where(sound => sound is { Name: GameSounds.MenuMusic, WasStopped: false, Volume: > 0 }), Is.Empty);
    }

    [Test]
    public void Everything_holds_after_a_restart()
    {
        Open();
        (Settings.musicVolume.Value, Settings.effectsVolume.Value) = (0.2f, 0.7f);
        Press("Mute all sound");
        Press("Smooth frames (V-sync)");
        Press("High");
        Press("Low: fewer effects");
        // The list's lowest entry is quality 0. V-sync was switched on before the quality changed,
        // so this also shows that the change leaves it alone.
        Assert.That((Host.Screen.Quality, Host.Screen.WaitsForVerticalSync), Is.EqualTo((0, true)));
        Press("Smooth frames (V-sync)");
        Assert.That(Host.Screen.WaitsForVerticalSync, Is.False);

        Restart();

        Assert.That((Host.Screen.Quality, Host.Screen.WaitsForVerticalSync), Is.EqualTo((0, false)));
        Press("Settings");
        Await<SettingsPrompt>();
        Assert.That(
            (Settings.musicVolume.Value, Settings.effectsVolume.Value, Settings.muteToggle!.IsOn, Settings.qualityDropdown.Caption!.Text),
            Is.EqualTo((0.2f, 0.7f, true, "Low: fewer effects")));
        Assert.That(Settings.musicVolume.GetAbove<CanvasGroup>()!.Alpha, Is.LessThan(1), "dimmed while muted");
        // Since muting was kept, neither the start nor the opening of the settings may make a
        // sound.
        Assert.That(Host.Heard, Is.Empty);
    }

    [Test]
    public void The_screen_follows_its_controls_and_they_follow_the_screen()
    {
        Open();
        Press("1280 x 800");
        Press("1280 x 720");
        Host.RunFrames(5);
        Assert.That(Host.ScreenSize, Is.EqualTo(new Vector2(1280, 720)));

        // The monitor has a mode of that size too, and must not be switched to it.
        Press("Play in a window");
        Host.RunFrames(5);
        Assert.That((Host.ScreenSize, Host.Screen.IsFullScreen), Is.EqualTo((new Vector2(1920, 1080), true)));

        // As by F11, on a desktop whose windows can be as large as the monitor.
        Host.Screen.Resize(1920, 1080, fullScreen: false);
        Host.RunFrames(5);
        Assert.That(Settings.windowedToggle.IsOn);

        // A size that is not on the list becomes the caption as it is, and the screen is not
        // pulled to a listed size.
        Host.Screen.Resize(1100, 700, fullScreen: false);
        Host.RunFrames(5);
        Assert.That((Settings.resolutionDropdown.Caption!.Text, Host.ScreenSize), Is.EqualTo(("1100 x 700", new Vector2(1100, 700))));
    }

    [Test]
    public void On_the_full_screen_the_sizes_are_the_monitor_s()
    {
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height, host.Screen.IsFullScreen) = (1920, 1080, true);
        Open();

        Press("1920 x 1080");
        Press("1280 x 720");
        Host.RunFrames(5);

        // Choosing a size here changes the mode and stays on the full screen, unlike in a window.
        Assert.That((Host.Screen.Width, Host.Screen.IsFullScreen, Settings.windowedToggle.IsOn), Is.EqualTo((1280, true, false)));
        Assert.That(Settings.resolutionDropdown.Options, Has.Count.EqualTo(Host.Screen.FullScreenModes.Count));
    }

    [Test]
    public void A_dragged_slider_does_not_reach_the_disk_at_each_step()
    {
        Open();
        var saves = Host.Preferences.TimesSaved;

        // Thirty values on thirty successive frames stand for one drag, which may cost one save at
        // most.
        for (var step = 0; step < 30; step++)
        {
            Settings.musicVolume.Value = step / 30f;
            Host.RunFrames(1);
        }

        Assert.That(Host.Preferences.TimesSaved - saves, Is.LessThanOrEqualTo(1));
    }

    [Test]
    public void No_change_waits_for_the_disk_and_the_last_one_is_kept()
    {
        Open();
        Host.RunSeconds(3);
        Host.WorksInBackground = true;
        var file = Path.Combine(Host.Folders.Persistent, "preferences.json");
        using ManualResetEventSlim isBusy = new(), isFree = new();
        // Keeps the preferences file busy. The write stays inside its callback until isFree is
        // set, so a save of the same file cannot get through meanwhile. The limit of a minute
        // keeps a frame that waits for the file from hanging the test, which then fails below
        // because the write has completed.
        var disk = Task.Run(() => WholeFile.Write(file, _ =>
        {
            isBusy.Set();
            isFree.Wait(TimeSpan.FromMinutes(1));
        }));
        // The changes must not begin before the write is really under way.
        isBusy.Wait();

        Press("Mute all sound");
        Press("Smooth frames (V-sync)");
        Press("High");
        Press("Low: fewer effects");
        Press("1280 x 800");
        Press("1280 x 720");
        for (var step = 0; step <= 100; step++)
        {
            Settings.musicVolume.Value = step / 100f;
            Host.RunFrames(1);
        }
        Assert.That(disk.IsCompleted, Is.False, "a frame has waited for it");

        // The file has to be free before the restart, so that the pending changes can reach it.
        // The last slider value, 100 / 100, is the one that must be found.
        isFree.Set();
        Restart();
        Assert.That(((float)Prefs.MusicVolume, (bool)Prefs.VolumeMuted, (bool)Prefs.VSync, (int)Prefs.QualityPreference), Is.EqualTo((1f, true, true, 0)));
    }

    [Test]
    public void Two_clicks_between_two_frames_both_count()
    {
        Open();
        var places = new[] { "Mute all sound", "Smooth frames (V-sync)" }.Select(words => ((RectangleTransform)Control(words).transform).ScreenArea.Centre);

        // All six events go in together, so no frame runs between the two clicks. Code that looked
        // just at the mouse's last state would miss the first.
        Host.Do([.. places.SelectMany(place => new DeviceEvent[]
        {
            new(DeviceAction.MouseMoved) { Place = place }, new(DeviceAction.MousePressed) { Place = place }, new(DeviceAction.MouseReleased) { Place = place },
        })]);
        Host.RunFrames(3);

        Assert.That((Settings.muteToggle!.IsOn, Settings.vsyncToggle!.IsOn), Is.EqualTo((true, true)));
    }

    [Test]
    public void Escape_closes_an_open_list_and_only_then_the_settings([Values(With.Mouse, With.Keys)] With device)
    {
        var settings = Open();
        Press("High", device);
        Assert.That(Settings.qualityDropdown.IsOpen);

        Host.Press(Key.Escape);
        Host.RunFrames(3);
        // The first Escape is used up by the list.
        Assert.That((settings.Resolved, Settings.qualityDropdown.IsOpen), Is.EqualTo((false, false)));

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That(Prompts.OfType<SettingsPrompt>(), Is.Empty);
    }

    [Test]
    public void The_rules_lead_back_with_the_focus_on_their_button_unless_the_scene_ends([Values] bool sceneEnds)
    {
        Open();
        Press("Rules", With.Keys);
        Await<FlavoredDismissablePrompt>();

        // With the scene gone there is nothing to come back to, so closing the rules must not
        // bring the settings up again or leave a focus behind.
        if (sceneEnds)
            Game.Run(new ChangeScene(SceneNames.Menus, forced: true));
        else
            Host.Press(Key.Escape);
        Host.RunSeconds(1);

        Assert.That(Prompts.OfType<SettingsPrompt>().Count(), Is.EqualTo(sceneEnds ? 0 : 1));
        Assert.That(Selected?.Name, Is.EqualTo(sceneEnds ? null : "settings.rules"));
    }

    [Test, Explicit("Makes pictures")]
    public void Pictures([Values(1024, 1280, 2560)] int width)
    {
        // Widths 1024 and 1280 give heights of 640 and 800, while 2560 gets 1440 in place of 1600.
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, width == 2560 ? 1440 : width * 5 / 8);
        Open();
        Save("menus");
        foreach (var (name, setup) in new[] { ("solo", Setups.Solo()), ("tutorial", Setups.Tutorial()), ("two", Setups.PassAndPlay()) })
        {
            Game.Start(setup);
            Save($"{name}-before");
            Press("Settings");
            Save(name);
            Settings.Event_ResignGame();
            Save($"{name}-question");
            // The button that confirms is worded differently for each kind of game.
            Press(name switch { "solo" => "Give up", "two" => "End this game", _ => "Leave" });
            // The next game may start only when the table of this one is gone.
            Game.RunUntil(() => Game.IsInMenus && !Game.IsAtTable);
            Host.RunSeconds(2);
        }

        // Three seconds let movements come to rest before the picture is taken.
        void Save(string name)
        {
            Host.RunSeconds(3);
            SavePicture($"settings-{name}");
        }
    }

    private SettingsPrompt Open()
    {
        Start();
        Press("Settings");
        return Await<SettingsPrompt>();
    }
}
