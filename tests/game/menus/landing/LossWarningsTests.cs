/*
 * Checks what the player is told when games or settings can't be written or read, and that
 * whatever can still be saved is kept. StartWithDisk starts the program and sets up the disk, and
 * Refuse makes it fail and takes the one error which that logs. The tests then play, quit or
 * restart and look at the words on the screen. A game is recognised after a restart by the choices
 * it offers. Host.Quit may raise a question first, while Host.TellToEnd ends the program without
 * one.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Tricks.Solo;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class LossWarningsTests : WholeGameTest
{
    /// <summary>
    /// None of these three is the beginning of another, so StartsWith tells them apart: "Your game
    /// can't" differs from "Your game, and" at the comma.
    /// </summary>
    private const string GameIsLost = "Your game can't be saved.";
    private const string SettingsAreLost = "Your latest settings and achievements can't be saved.";
    private const string BothAreLost = "Your game, and your latest settings and achievements, can't be saved.";
    private const string TableSaysSo = "Can't save: disk full?";

    /// <summary>
    /// Null until StartWithDisk has run, so each test calls that before Refuse or any change of
    /// mood.
    /// </summary>
    private ReluctantDisk disk = null!;

    private string Preferences => Path.Combine(Folders.In(Game.Folder).Persistent, "preferences.json");

    [Test]
    public void The_table_says_when_its_game_is_refused_and_the_menus_go_on_with_it([Values(Mood.Full, Mood.ReadOnly)] Mood mood)
    {
        StartWithDisk();
        Game.Start(Setups.Solo());
        Game.Play(choices: 1);
        Assert.That(Words, Has.None.EqualTo(TableSaysSo));

        Refuse(mood);
        Game.Play(choices: 2);
        AwaitWords(TableSaysSo);
        // The choices on offer stand for the state of the game. If the same ones come back later,
        // it went on from here and not from an older save.
        var offered = Game.Choice!.AvailableSelections.ToList();

        Press("Settings");
        Press("Save and leave");
        Press("Play");
        AwaitWords("Not saved");
        Assert.That(Words, Has.None.EqualTo("Saved"));
        Game.Start(Setups.Solo());
        Game.RunToChoice();
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));

        disk.Mood = Mood.Willing;
        // The warning goes away once the game is written. Only then does the restart show that it
        // comes from the disk and not from memory.
        Game.RunUntil(() => !Words.Contains(TableSaysSo));
        Restart();
        Game.Start(Setups.Solo());
        Game.RunToChoice();
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
    }

    /// <summary>
    /// Two ways to quit, with and without a lost game and lost settings, make eight cases.
    /// </summary>
    [Test]
    public void One_question_says_what_a_quit_would_lose([Values("the window's cross", "Quit")] string way, [Values] bool game, [Values] bool settings)
    {
        StartWithDisk();
        Refuse(Mood.Full);
        if (game)
        {
            Game.Start(Setups.Solo());
            Game.Play(choices: 1);
            Game.Leave();
        }
        // Refuse itself leaves a preference unwritten. Where no settings are to be lost, the disk
        // must therefore take the preferences first, while it goes on refusing games.
        if (settings)
            Prefs.MusicVolume.Set(0.1f);
        else
            disk.TakePreferences();

        Quit(way);
        // With nothing to lose there is no warning to answer, so the case ends here. Only the
        // menu's own Quit has words to check.
        if (!game && !settings)
        {
            if (way == "Quit")
                Assert.That(Words, Has.Some.EqualTo("Your saved games and settings are kept."));
            return;
        }
        Await<ConfirmOrDenyPrompt>();
        // The case with neither has returned above, so no settings means that a game is lost. A
        // game with settings gives BothAreLost, settings alone give SettingsAreLost.
        Assert.That(Words, Has.Some.StartsWith(!settings ? GameIsLost : game ? BothAreLost : SettingsAreLost));
        Press("Stay");
        Game.RunUntil(() => Game.IsAtLandingMenu);

        // Asks a second time, since staying must neither end the program nor use up the warning.
        Quit(way);
        Press("Quit");
        Game.RunUntil(() => Host.HasQuit);
    }

    [Test]
    public void A_disk_that_recovers_while_the_question_is_open_loses_nothing()
    {
        StartWithDisk();
        Refuse(Mood.Full);
        Game.Start(Setups.Solo());
        Game.Play(choices: 3);
        var offered = Game.Choice!.AvailableSelections.ToList();
        Host.Quit();
        Await<ConfirmOrDenyPrompt>();

        disk.Mood = Mood.Willing;
        // Pressed without waiting for the question to change its words, so quitting itself has to
        // write what was refused before.
        Press("Quit");
        Restart();
        Game.Start(Setups.Solo());
        Game.RunToChoice();

        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
    }

    [Test]
    public void The_question_says_so_when_the_disk_takes_all_after_all([Values] bool game)
    {
        StartWithDisk();
        Refuse(Mood.Full);
        if (game)
        {
            Game.Start(Setups.Solo());
            Game.Play(choices: 1);
        }
        Prefs.MusicVolume.Set(0.1f);
        Host.Quit();
        AwaitWords("Quit without saving?");

        disk.Mood = Mood.Willing;

        // The question stays open and changes its text by itself. The next check makes sure that
        // the new title replaces the old one and doesn't stand beside it.
        AwaitWords("Your saved games and settings are kept.");
        Assert.That(Words, Has.Member("Quit the game?").And.No.Member("Quit without saving?"));
        Press("Quit");
        Game.RunUntil(() => Host.HasQuit);
    }

    [Test]
    public void Nobody_is_warned_of_a_tutorial_which_always_starts_anew()
    {
        StartWithDisk();
        Refuse(Mood.Full);
        // Takes the preference that Refuse left unwritten, so that only the tutorial could still
        // cause a question.
        disk.TakePreferences();
        Game.Start(Setups.Tutorial());
        Game.Play(choices: 2);
        Host.RunSeconds(1);
        Assert.That(Words, Has.None.EqualTo(TableSaysSo));

        Host.Quit();
        // No button is pressed, so a question would keep the program open and fail this wait.
        Game.RunUntil(() => Host.HasQuit);
    }

    [Test]
    public void The_question_comes_at_once_whatever_else_is_shown([Values("a message", "a curtain", "the settings", "a change of scene")] string shown)
    {
        StartWithDisk();
        Refuse(Mood.Full);
        Game.Start(Setups.Solo());
        Game.Play(choices: 1);
        if (shown == "a message")
            CommandUtil.Execute(new zyv.core.ui.prompt.commands.ShowMessage("network.noservices"));
        else if (shown == "a curtain")
            CommandUtil.Execute(marro.PrompterUtil.WhileRidingDirty(Forever().AsCommand(), new FlavoredSpinner(PromptFlavors.WaitingForServer)));
        else if (shown == "the settings")
            Press("Settings");
        else
            CommandUtil.Execute(new ravirorade.match.commands.ZOVExitMatch(resign: false));
        // A few frames let the message, curtain, settings or change of scene get under way before
        // the quit.
        Host.RunFrames(3);

        Host.Quit();
        Host.RunSeconds(1);
        Press("Stay");
        Host.RunSeconds(1);
        Host.Quit();
        Press("Quit");
        Game.RunUntil(() => Host.HasQuit);

        // Never ends, so the curtain is still there at both quits and the question has to come in
        // spite of it.
        static System.Collections.IEnumerator Forever()
        {
            while (true)
                yield return null;
        }
    }

    [Test]
    public void The_system_ends_the_program_without_a_question([Values] bool isOpen)
    {
        StartWithDisk();
        Refuse(Mood.Full);
        Game.Start(Setups.Solo());
        Game.Play(choices: 1);
        if (isOpen)
        {
            Host.Quit();
            Await<ConfirmOrDenyPrompt>();
        }

        Host.TellToEnd();
        // Half a second is the limit, whether or not the question is already open, as nobody is
        // there to answer it.
        Host.RunUntil(() => Host.HasQuit, seconds: 0.5f);
    }

    [Test]
    public void Settings_that_another_program_holds_are_left_alone_and_the_player_hears_of_it()
    {
        StartWithDisk();
        Prefs.MusicVolume.Set(0.1f);
        RestartWithHeldPreferences();
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.Some.StartsWith("Your settings and achievements can't be read right now."));
        Assert.That(Game.TakeErrors(), Has.Exactly(1).Contain("out of reach"));

        // The file is free again by now, but this run never read it. The new volume counts as
        // unsaved, and the file must keep 0.1 rather than take 0.2.
        Prefs.MusicVolume.Set(0.2f);
        Host.Quit();
        AwaitWords("Quit without saving?");
        Press("Stay");
        Press("OK");

        Host.TellToEnd();
        Restart();
        Assert.That((float)Prefs.MusicVolume, Is.EqualTo(0.1f));
    }

    [Test]
    public void Damaged_settings_start_anew_and_the_player_hears_once_where_the_old_ones_are()
    {
        StartWithDisk();
        Prefs.MusicVolume.Set(0.1f);
        // The file loses its last byte between the two runs, so it is there but incomplete. The
        // volume then falls back from 0.1 to 0.5.
        RestartWithDamagedPreferences();
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.Some.StartsWith("Your settings and achievements were damaged").And.EndsWith(Path.GetDirectoryName(Preferences)!));
        Assert.That(Game.TakeErrors(), Has.Exactly(1).Contain("damaged"));
        Press("OK");
        Assert.That((float)Prefs.MusicVolume, Is.EqualTo(0.5f));

        // This restart leaves the file alone, so a second message would mean that the damage is
        // still found or told again.
        Restart();
        Host.RunSeconds(1);
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>(), Is.Empty);
    }

    [Test]
    public void A_start_on_a_full_disk_logs_one_error_in_one_line()
    {
        StartWithDisk();
        Game.Restart(meanwhile: () =>
        {
            Directory.Delete(Folders.In(Game.Folder).Persistent, recursive: true);
            disk.Mood = Mood.Full;
        });
        Host.RunSeconds(3);

        // Compares the whole sequence, so it checks two things at once: there is exactly one
        // error, and its stack trace is empty. The three seconds before it give repeated errors
        // time to show up.
        Assert.That(Host.Logged.Where(entry => entry.Type is LogType.Error or LogType.Exception).Select(entry => entry.StackTrace), Is.EqualTo([""]));
        Game.TakeErrors();
        Host.TellToEnd();
    }

    [Explicit("Only makes pictures.")]
    [TestCase(1280, 800)]
    [TestCase(1024, 640)]
    public void Pictures(int width, int height)
    {
        // Has to be set before StartWithDisk, which starts the program.
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, height);
        StartWithDisk();
        Refuse(Mood.Full);
        Game.Start(Setups.Solo());
        Game.Play(choices: 4);
        Host.RunSeconds(2);
        SavePicture("unsaved-table");
        Host.Quit();
        Host.RunSeconds(1);
        SavePicture("unsaved-quit-at-table");
        Press("Stay");
        Game.Leave();
        Press("Play");
        Host.RunSeconds(1);
        SavePicture("unsaved-menu");
        Press("back");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Press("Quit");
        Host.RunSeconds(1);
        SavePicture("unsaved-quit");
        disk.Mood = Mood.Willing;
        Host.RunSeconds(8);
        SavePicture("saved-before-quit");
        Host.TellToEnd();

        RestartWithHeldPreferences();
        Await<FlavoredDismissablePrompt>();
        Host.RunSeconds(1);
        SavePicture("settings-out-of-reach");
        Host.TellToEnd();

        RestartWithDamagedPreferences();
        Await<FlavoredDismissablePrompt>();
        Host.RunSeconds(1);
        SavePicture("settings-damaged");
        Game.TakeErrors();
        Host.TellToEnd();
    }

    private void StartWithDisk()
    {
        // Comes first because the disk is made for the folder of the running game.
        Start();
        disk = new ReluctantDisk(Game.Folder);
    }

    /// <summary>What the disk refuses is an error in the log, once.</summary>
    private void Refuse(Mood mood)
    {
        disk.Mood = mood;
        // Saving any preference provokes the refusal at once. Its error is taken here, so later
        // calls of TakeErrors see only what their own test caused. The value itself stays unsaved,
        // which alone is enough for a warning about settings.
        Host.Preferences.Set("refused", 1);
        Host.Preferences.Save();
        Assert.That(Game.TakeErrors(), Has.Exactly(1).Items.And.All.Contain("Could not write"));
    }

    private void RestartWithHeldPreferences()
    {
        // Declared outside the callback so that the lock outlasts it and covers the whole start.
        // It is released after that, and the tests go on with a file that can be opened.
        FileStream? holder = null;
        Restart(meanwhile: () => holder = File.Open(Preferences, FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        holder!.Dispose();
    }

    /// <summary>As by a copy that broke off.</summary>
    private void RestartWithDamagedPreferences() => Restart(meanwhile: () => File.WriteAllBytes(Preferences, File.ReadAllBytes(Preferences)[..^1]));

    private void Quit(string way)
    {
        if (way == "Quit")
            Press("Quit");
        else
            Host.Quit();
        // Gives the question time to appear, or the program time to end when there is nothing to
        // ask.
        Host.RunSeconds(1);
    }

    /// <summary>
    /// Matches a whole entry of Words, not a part of one, so the full text has to be given.
    /// </summary>
    private void AwaitWords(string words) => Game.RunUntil(() => Words.Contains(words));
}
