/*
 * Tries the achievements dialog in the whole game: opening and closing by each device, levels and
 * tallies, the count-up of new progress, and what it passes on to scoreboard, analytics, markers
 * and commands. The tests start the game, load progress into Store, open the dialog from the local
 * play menu and read its words, bar and slots. Progress loaded but not yet seen is counted up when
 * the dialog opens and is then saved, so the order of loading and opening decides what a test
 * sees.
 */
using offlineChallenges;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;
using Tricks.Solo;
using Vesk.utils.ids;
using vorn.analytics.messages;
using vorn.src.challenges;
using vorn.src.challenges.commands;
using vorn.src.match.input;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class AchievementsScreenTests : AchievementsTest
{
    private static float Fill => Dialog!.levelUpBar.gameObject.GetBelow<ProgressBar>()!.Done;

    /// <summary>
    /// Takes only active slots, in the order of the dialog's own list. Completed achievements are
    /// shown by other slots and are missing here.
    /// </summary>
    private static List<int> Listed => [.. Dialog!.ChallengeRenderers.Where(slot => slot.gameObject.IsActive).Select(slot => slot.Challenge!.ChallengeID)];

    private static ScrollView List => Dialog!.gameObject.GetBelow<ScrollView>()!;

    [Test]
    public void Each_device_opens_it_and_leaves_it_again_and_again([Values] With device)
    {
        Start();
        Press("Play", device);
        var menu = Await<LocalPlayModePrompt>();
        Assert.That(Dialog, Is.Null, "It is built only when it is asked for.");

        // The second visit must work with the dialog left by the first; the checks after the loop
        // find the same menu and a single dialog.
        for (var visit = 0; visit < 2; visit++)
        {
            Open(device);
            Press(Dialog!.doneButtons.Get<Button>()!, device);
            Game.RunUntil(() => !Dialog.Visible);
        }
        Assert.That(Await<LocalPlayModePrompt>(), Is.SameAs(menu));
        Assert.That(Scenes.FindAll<GameChallengeDialogRenderer>(), Has.Count.EqualTo(1));
    }

    [Test]
    public void A_table_below_it_can_be_played_again_once_it_has_gone()
    {
        Start();
        Press("Play");
        Open();
        // Stands in for a table beneath the dialog, with its selections already disabled.
        var driver = new TableDriver { disableSelections = true };
        new SceneObject("Driver", Finder.TAG) { driver }.EnterScene();

        Dialog!.Close();
        Host.RunFrames();
        // A closed dialog is still visible for a while, and a click meant for it must not reach
        // the table until it has gone.
        Assert.That((Dialog.Visible, driver.disableSelections), Is.EqualTo((true, true)));
        Game.RunUntil(() => !Dialog.Visible);
        // Runs on after the dialog has vanished, so that the table can be released.
        Host.RunFrames();
        Assert.That(driver.disableSelections, Is.False);
    }

    [TestCase(With.Keys)]
    [TestCase(With.Gamepad)]
    public void Keys_scroll_to_the_end_and_their_way_back_closes_only_the_dialog(With device)
    {
        Start();
        Press("Play", device);
        Open(device);
        // More steps than the list needs, so that it surely arrives at its end, where the position
        // is 0.
        for (var step = 0; step < 30; step++)
            Push(Key.Down, GamepadButton.Down);
        Assert.That(List.VerticalPosition, Is.EqualTo(0).Within(0.001));

        Push(Key.Escape, GamepadButton.East);
        Assert.That(Dialog!.Visible, Is.False);
        Await<LocalPlayModePrompt>();
        // The focus returns to the button that opened the dialog, so that keys can go on from
        // there.
        Assert.That(Selected, Is.SameAs(Control("Achievements").gameObject));

        Open(device);
        // The next visit starts at the top again, which is position 1, with the focus on the
        // scroll bar.
        Assert.That((List.VerticalPosition, Selected), Is.EqualTo((1f, List.VerticalBar!.gameObject)));

        void Push(Key key, GamepadButton button)
        {
            if (device == With.Keys)
                Host.Press(key);
            else
                Host.Press(button);
            Host.RunFrames(8);
        }
    }

    [Test]
    public void The_level_and_the_tally_are_right_without_any_count_up()
    {
        Start();
        Press("Play");
        // The expected fill is the part done between two levels. Level 3 begins at 3 + 5 = 8
        // completions and level 4 at 11 + 3 = 14, so 11 gives 3 of 6, or 0.5. At the highest level
        // the bar stays full, even with one achievement still open.
        var all = Store.Challenges.Count;
        (int Done, string Title, float Fill, string Note)[] standings =
        [
            (0, "Level 1: Apprentice", 0, "Complete 3 more to reach level 2"),
            (3, "Level 2: Bell ringer", 0, "Complete 5 more to reach level 3"),
            (11, "Level 3: Keeper of the keys", 0.5f, "Complete 3 more to reach level 4"),
            (25, "Level 5: Clockmaker", 0.8f, "Complete 1 more to reach level 6"),
            (all - 1, "Level 6: Master of the tower", 1, "The highest level of all"),
            (all, "Level 6: Master of the tower", 1, "Congratulations!"),
        ];
        foreach (var (done, title, fill, note) in standings)
        {
            // The number is the total and not an addition, as the tally below shows, so the
            // standings have to rise from row to row.
            Complete(done);
            Open();
            Assert.That(Words, Is.SupersetOf([title, note, $"{done} of {all} completed"]));
            Assert.That(Fill, Is.EqualTo(fill).Within(0.001));
            // The achievements are completed from the front of the store's list, so those still
            // open are the rest of it in the same order.
            Assert.That(Listed, Is.EqualTo(Store.Challenges.Skip(done).Select(challenge => challenge.ChallengeID)));
            Assert.That(Scenes.FindAll<AchievementSlot>(), Has.Count.EqualTo(all), "What is done is listed too.");
            Host.Press(Key.Escape);
        }
    }

    [Test]
    public void All_levels_can_be_reached_without_playing_online()
    {
        Start();
        foreach (var achievement in Store.Challenges.Where(achievement => !AchievementFace.Of(achievement).IsOnline))
            achievement.LoadProgress(achievement.Required);
        // Marks the loaded progress as seen, so that the dialog shows the level at once and not
        // after a count-up.
        Store.MarkAllProgressAsChecked();
        Press("Play");
        Open();

        Assert.That(Words, Has.Member("The highest level of all"));
    }

    [Test]
    public void Every_achievement_has_words_of_its_own_and_the_online_ones_say_so()
    {
        Start();
        var faces = Store.Challenges.Select(AchievementFace.Of).ToList();

        // "achievements." would be the key of a missing text and "{" a placeholder that was not
        // filled in.
        Assert.That(faces.SelectMany(face => new[] { face.Name, face.Task }), Is.Unique.And.None.Contains("achievements.").And.None.Contains("{"));
        Assert.That(faces.Where(face => face.IsOnline).Select(face => face.Task), Has.Exactly(3).Items.And.All.Contains("online"));
        // The task is put together from the difficulty and the name of the challenge, so one is
        // checked word for word.
        Assert.That(AchievementFace.Of(Store.ChallengesByID[2016]).Task, Is.EqualTo("Win the Heroic challenge of “Shifting wheels”."));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void What_is_unseen_is_counted_up_and_keeps_the_dialog_open_until_it_is_saved(bool skipsAnimations)
    {
        Start(skipsAnimations);
        // Two are done before; 2001 and 2002 are completed by the progress loaded here, and 1013
        // gets 4 of its 100. That makes 4 completions, one past the 3 that level 2 needs, and with
        // 5 to the next level the bar ends at 1/5 = 0.2.
        Complete(2);
        Store.ChallengesByID[1013].LoadProgress(4);
        Store.ChallengesByID[2001].LoadProgress(2);
        Store.ChallengesByID[2002].LoadProgress(2);
        Press("Play");
        Press("Achievements");
        Host.RunSeconds(0.6f);
        // Comes in the middle of the count-up and must be ignored, which the visible dialog and
        // the missing buttons prove.
        Host.Press(Key.Escape);
        Host.RunSeconds(0.3f);
        Assert.That((Dialog!.Visible, Dialog.doneButtons.IsActive), Is.EqualTo((true, false)));
        // The dialog begins with the old standing, although the store already has the new
        // progress.
        Assert.That(Words, Is.SupersetOf(["Level 1: Apprentice", "0/100"]));

        Game.RunUntil(() => Dialog.Closable);
        Host.RunSeconds(1);
        Assert.That(Words, Is.SupersetOf(["Level 2: Bell ringer", "4/100", $"4 of {Store.Challenges.Count} completed"]));
        Assert.That(Fill, Is.EqualTo(0.2f).Within(0.001));
        // The level gained is noted for the scoreboard once, with its 100 points.
        Assert.That((Store.GetLevel(), ZYVPlayerPrefs.GetString("Scoreboard#")), Is.EqualTo((2, """{"level2":{"100":1}}""")));

        Host.Press(Key.Escape);
        Open();
        // The last four slots are left out, as many as there are completions.
        Assert.That(Dialog.ChallengeRenderers.SkipLast(4).Select(slot => ((RectangleTransform)slot.transform).Height), Has.All.Positive, "No slot stays folded.");
        // A new start reads the progress back, so this shows that it was really saved.
        Restart();
        Assert.That(Store.CompletedChallenges, Is.EqualTo(4));
    }

    [Test]
    public void A_level_counts_on_the_scoreboard_of_this_game()
    {
        const string ann = "00000000-0000-0000-0000-00000000000a";
        Start();
        Press("Play");
        using var scoreboard = new LocalServer(static visit => visit.Answer(200));
        // Network, address and signed-in account are all set before any progress is loaded, so
        // that the level is gained by this account and can be sent.
        Host.Network.Pretended = Reachability.LocalNetwork;
        Host.WatchNetwork();
        Prefs.PlatformScoreboardURL.SetWithoutSave(scoreboard.Url);
        PlatformProvider.SetToken(new PlatformToken { AccountID = ann, Username = "Ann", Signature = "signed" });
        Store.SwitchAccount(new AccountID(ann));

        Complete(2);
        // The third completion, with which level 2 is reached, so exactly one score must arrive.
        Store.ChallengesByID[2001].LoadProgress(2);
        Open();
        Host.RunSeconds(1);
        Assert.That(scoreboard.Visits.Select(static visit => visit.Target), Is.EqualTo(["/scoreboard/v1/scores?product=tricks&event=level2&delta=100"]));
    }

    [Test]
    public void A_completion_that_is_counted_up_is_told_to_the_analytics()
    {
        Start();
        Store.ChallengesByID[1013].LoadProgress(4);
        Store.ChallengesByID[2001].LoadProgress(2);
        // Begins to collect only after the loading, so the one report comes from the count-up. The
        // achievement with 4 of 100 is not complete and must not be reported.
        using var collector = new Collector();

        Press("Play");
        Open();

        Assert.That(collector.Reports, Has.One.InstanceOf<AnalyticsChallengeComplete>());
    }

    [Test]
    public void With_too_few_slots_the_rest_is_checked_unseen_and_a_freed_slot_is_filled()
    {
        Start();
        Press("Play");
        Open();
        Host.Press(Key.Escape);
        var slots = Dialog!.ChallengeRenderers;
        // Shortens the dialog's own list, which leaves slots for 1001 and 1002 only.
        slots.RemoveRange(2, slots.Count - 2);
        Store.ChallengesByID[1001].LoadProgress(1);
        // This one has no slot to count up in, but must be checked and counted as completed all
        // the same.
        Store.ChallengesByID[2016].LoadProgress(2);
        Open();

        Assert.That(Store.CompletedChallenges, Is.EqualTo(2));
        // 1001 is done and its slot takes the next open achievement, 1003, while 1002 keeps the
        // second slot.
        Assert.That(Listed, Is.EqualTo([1003, 1002]));
    }

    [Test]
    public void A_marker_is_lit_from_a_completion_until_the_dialog_opens()
    {
        Start();
        Press("Play");
        var mark = new SceneObject("Mark");
        // The subscriber sits on the parent and not on the mark, which it switches on and off.
        new SceneObject("Marker") { new ChallengeCompletedSubscriber { target = mark }, mark }.EnterScene();
        Host.RunFrames(2);
        Assert.That(mark.IsActive, Is.False);

        Store.ChallengesByID[1001].LoadProgress(1);
        // Loading alone is not what is tested: the mark is read right after this event, without a
        // frame in between.
        new SaveProgressEvent().Fire();
        Assert.That(mark.IsActive);

        Open();
        Assert.That(mark.IsActive, Is.False);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void The_command_ends_by_Close_and_with_its_dialog(bool isDestroyed)
    {
        Start();
        Press("Play");
        Open();
        Host.Press(Key.Escape);
        Host.RunSeconds(0.5f);
        // The destroyed dialog has a completion to count up, so it goes in the middle of its work;
        // the one that is closed has nothing new.
        Store.ChallengesByID[1001].LoadProgress(isDestroyed ? 1 : 0);
        var command = new ShowAndUpdateChallengeDialog(endOfGame: true);
        CommandUtil.Execute(command);
        Host.RunSeconds(0.5f);
        // The command has to last as long as the dialog is open, or whatever waits for it would go
        // on too early.
        Assert.That(command.Completed, Is.False);

        if (isDestroyed)
            Dialog!.gameObject.Destroy();
        else
            Dialog!.Close();
        // Leaves time for the dialog to go; a command that missed its end would keep its followers
        // waiting for good.
        Host.RunSeconds(2);
        Assert.That(command.Completed);
    }

    /// <summary>
    /// The least that a table's input needs here: it only keeps the flag, so a test can read what
    /// the dialog has set.
    /// </summary>
    private sealed class TableDriver : Component, ITableInputDriver
    {
        public bool disableSelections { get; set; }
    }
}
