/*
 * Drives the menus for local games by mouse, touch, keys and gamepad, and checks which prompt
 * remains, which game is on the table and what a save brings back. A test begins with Start,
 * reaches a game through Choose and Begin or through BeginGame, and calls AwaitChoice before it
 * reads the rules. Restart stands between leaving a game and continuing it, so what is compared
 * afterwards must have been stored. Values to compare, such as the playable cards, are therefore
 * taken before the break.
 */
using marro.src.account;
using ravirorade.match.vesk;
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using tricks.match;
using Tricks.Skins;
using Vesk.utils.ids;
using zyv.core.account;

namespace Tests;

public sealed class LocalPlayTemplateTests : LocalPlayTest
{
    /// <summary>
    /// The kind decides who sits at the table, the device only how the buttons are pressed, so the
    /// expected names change with the first argument alone.
    /// </summary>
    [TestCase(Alone, With.Mouse, "Player", "Computer")]
    [TestCase(Alone, With.Gamepad, "Player", "Computer")]
    [TestCase(ForTwo, With.Keys, "Player 1", "Player 2")]
    [TestCase(ForTwo, With.Touch, "Player 1", "Player 2")]
    public void A_game_is_begun_left_continued_after_a_restart_and_finished(string kind, With device, params string[] names)
    {
        Start();
        Choose(kind, device);
        Press(Begin, device);
        AwaitChoice();
        Assert.That(NamesOnTheTable, Is.EquivalentTo(names));
        Game.Play(5);
        // Taken five plays into the game, so that finding the same cards after the restart speaks
        // for the old position and not for a new deal.
        var open = Game.Playable;
        Game.Leave();
        ExpectOnly<LandingPrompt>();

        Restart();
        Press("Play", device);
        Await<LocalPlayModePrompt>();
        // Only the kind that has an unfinished game carries a mark. Once that game is played to
        // its end, the last check expects no mark at all.
        Assert.That(Marked, Is.EqualTo([kind]));
        Press(kind, device);
        Press("Continue", device);
        AwaitChoice();
        Assert.That(Game.Playable, Is.EquivalentTo(open));
        Assert.That(NamesOnTheTable, Is.EquivalentTo(names));

        Game.Play();
        Game.ConfirmResults();
        ExpectOnly<LandingPrompt>();
        Press("Play", device);
        Await<LocalPlayModePrompt>();
        Assert.That(Marked, Is.Empty);
    }

    [TestCase(Alone, With.Mouse)]
    [TestCase(Alone, With.Gamepad)]
    [TestCase(ForTwo, With.Keys)]
    public void The_results_lead_straight_to_another_game_with_the_same_choices(string kind, With device)
    {
        Start();
        Choose(kind);
        // Moves the choices off their defaults, 21 points becoming 16, because a replay that fell
        // back to the defaults would otherwise look right. Only the game against the computer has
        // a stepper for the difficulty.
        Press(((Stepper)Control("Normal: 21 points")).Previous!);
        if (kind == Alone)
            Press(((Stepper)Control("Medium")).Next!);
        Press(Begin);
        AwaitChoice();
        var (choices, names) = (ChoicesOfGame(), NamesOnTheTable);
        Game.Play(5);

        // A continued game was set up before the break, and the set-up screen may hold other choices by now.
        Restart();
        Choose(kind);
        Press("Continue");
        // The first turn replays a game that was continued from a save, the second one that was
        // itself begun by "Play again".
        for (var games = 0; games < 2; games++)
        {
            AwaitChoice();
            Game.Play();
            Await<EndOfGamePrompt>();
            Press("Play again", device);
            // The finished game may still be on the table just after the press. Waiting for one
            // that has not ended keeps the checks below from reading the old rules.
            Game.RunUntil(() => !Game.HasEnded);
            AwaitChoice();
            Assert.That((Game.Rules.IsRestart, ChoicesOfGame()), Is.EqualTo((false, choices)));
            Assert.That(NamesOnTheTable, Is.EquivalentTo(names));
        }

        Game.Play(5);
        // A replayed game must be saved like any other, so it is broken off and continued too.
        var open = Game.Playable;
        Restart();
        Choose(kind);
        Press("Continue");
        AwaitChoice();
        Assert.That(Game.Playable, Is.EquivalentTo(open));

        // Puts type, scenario, target and every seat into one text, so that a single comparison
        // covers the whole set-up and a failure shows where it differs.
        string ChoicesOfGame() => Game.Rules.TricksMatchInitData is var setup
            ? $"{setup.gameType} {setup.scenarioName} to {setup.victoryScore}: {string.Join(", ", setup.tricksPlayers!.Select(seat => (seat.accountID, seat.isHuman, seat.aiLevel)))}"
            : "";
    }

    [Test]
    public void Another_game_belongs_to_whoever_has_logged_in_during_the_last()
    {
        var member = new SerializableAccount { AccountID = new AccountID() };
        Start();
        BeginGame(Alone);
        // The login comes while the first game is running, whose seats were filled before it. Only
        // the game begun by "Play again" can show the member in the first seat.
        AccountProvider.Find().Initialize(member);
        BorrowedAccount.Renew();
        Game.Play();
        Await<EndOfGamePrompt>();

        Press("Play again");
        Game.RunUntil(() => !Game.HasEnded);
        AwaitChoice();

        Assert.That(Game.Rules.Players[0].AccountID, Is.EqualTo(member.AccountID));
    }

    [Test]
    public void Every_way_back_ends_in_exactly_one_menu([Values] With device)
    {
        // Animations run for the mouse only, which covers menus with and without them at no extra
        // cases.
        Start(skipsAnimations: device != With.Mouse);
        Choose(Alone, device);
        ExpectOnly<ConfigureOfflineGamePrompt>();
        GoBack();
        ExpectOnly<LocalPlayModePrompt>();
        GoBack();
        ExpectOnly<LandingPrompt>();
        Assert.That(Game.Saves.GetGames(), Is.Empty);

        void GoBack()
        {
            // Keys and gamepad go back by a button of their own, while mouse and touch need the
            // one on the screen.
            if (device == With.Keys)
                Host.Press(Key.Escape);
            else if (device == With.Gamepad)
                Host.Press(GamepadButton.East);
            else
                Press("back", device);
        }
    }

    [Test]
    public void A_save_outlives_a_login_and_a_logout([Values(Alone, ForTwo)] string kind, [Values] bool beginsAsGuest)
    {
        var member = new SerializableAccount { AccountID = new AccountID() };
        Start();
        if (!beginsAsGuest)
            AccountProvider.Find().Initialize(member);
        BeginGame(kind);
        Game.Play(3);
        var open = Game.Playable;

        Restart();
        // A guest logs in after the restart. In the other case the member was set before it and
        // nobody logs in again, which stands for the logout.
        if (beginsAsGuest)
            AccountProvider.Find().Initialize(member);
        // Read before the save is opened, since playing it must not leave another account behind
        // once the game is left.
        var account = AccountUtils.GetLocalAccountID();
        Choose(kind);
        Press("Continue");
        AwaitChoice();
        Assert.That(Game.Playable, Is.EquivalentTo(open));
        Assert.That(Game.Play(20), Is.EqualTo(20));

        Game.Leave();
        Assert.That(AccountUtils.GetLocalAccountID(), Is.EqualTo(account));
    }

    [Test]
    public void A_double_click_goes_one_step([Values(0, 0.13f, 0.27f)] float pause)
    {
        Start(skipsAnimations: false);
        ClickTwice("Play");
        ExpectOnly<LocalPlayModePrompt>();
        ClickTwice(Alone);
        ExpectOnly<ConfigureOfflineGamePrompt>();
        ClickTwice("back");
        ExpectOnly<LocalPlayModePrompt>();
        ClickTwice("back");
        ExpectOnly<LandingPrompt>();

        Choose(Alone);
        ClickTwice(Begin);
        AwaitChoice();
        Game.Leave();
        Press("Play");
        ClickTwice(Alone);
        ClickTwice("Continue");
        AwaitChoice();
        Game.Leave();
        ExpectOnly<LandingPrompt>();

        void ClickTwice(string words)
        {
            // The place is fixed before the first click, so the second lands on the same spot even
            // if another screen has come up under it. The half second before lets the current
            // screen settle.
            var spot = ((RectangleTransform)Control(words).transform).ScreenArea.Centre;
            Host.RunSeconds(0.5f);
            Host.Click(spot);
            Host.RunSeconds(pause);
            Host.Click(spot);
        }
    }

    [Test]
    public void Of_two_presses_in_one_frame_only_the_first_starts_a_flow()
    {
        Start();
        BeginGame(Alone);
        Game.Leave();
        Press("Play");

        // ToList finds all four buttons before the first is submitted. Without it each lookup
        // would run between two submits, when the menu may already be changing. The saved game
        // makes the first press lead to the question whether to continue.
        foreach (var button in new[] { Alone, Alone, ForTwo, "back" }.Select(Control).ToList())
            ((Button)button).OnSubmit(new());
        Await<ContinueOfflineGamePrompt>();
        Host.Press(Key.Escape);
        ExpectOnly<LocalPlayModePrompt>();
    }

    [Test]
    public void Back_from_a_screen_the_keys_are_on_the_button_that_led_there([Values(ForTwo, "Challenges")] string way)
    {
        Start();
        Press("Play", With.Keys);
        Press(way, With.Keys);
        Host.RunSeconds(1);

        Host.Press(Key.Escape);
        ExpectOnly<LocalPlayModePrompt>();

        Assert.That(Selected, Is.SameAs(Control(way).gameObject));
    }

    /// <summary>
    /// Without a save the selection begins at the game against the computer; a saved game for two
    /// draws it to that button instead.
    /// </summary>
    [TestCase(null, Alone)]
    [TestCase(ForTwo, ForTwo)]
    public void Keys_begin_at_a_saved_game(string? saved, string way)
    {
        Start();
        if (saved is not null)
        {
            BeginGame(saved);
            Game.Leave();
        }

        Press("Play", With.Keys);
        Await<LocalPlayModePrompt>();

        Assert.That(Selected, Is.SameAs(Control(way).gameObject));
    }

    [Test]
    public void Marks_lead_from_the_landing_menu_to_a_saved_challenge()
    {
        Start();
        Assert.That(Words, Does.Not.Contain("Saved"));
        Game.Start(Tricks.Solo.ChallengeLadder.All().First());
        Game.Play(1);

        Restart();

        foreach (var way in new[] { "Play", "Challenges" })
        {
            // The mark must lie below the very button that is pressed next, so the player can
            // follow it from menu to menu.
            Assert.That(Control(way).gameObject.GetAllBelow<Label>().Select(label => label.Text), Does.Contain("Saved"), way);
            Press(way);
        }
        Await<ChallengesSelectPrompt>();
        Assert.That(Words, Has.One.EqualTo("Saved game waiting"));
    }

    [Explicit("Makes pictures to look at.")]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void Its_pictures(int width, int height)
    {
        // Has to be set before Start, because it is applied to the host as the game starts.
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        Start();
        Choose(ForTwo);
        Picture<ConfigureOfflineGamePrompt>("setup-for-two");
        Press("back");
        Press(Alone);
        Picture<ConfigureOfflineGamePrompt>("setup-solo");
        Press(Begin);
        AwaitChoice();
        Game.Leave();
        Press("Play");
        Picture<LocalPlayModePrompt>("local-play");
        Press(Alone);
        Picture<ContinueOfflineGamePrompt>("continue");
        Press("close");
        // Deletes the saved files while the game is running. The prompt to continue is still
        // expected, now for a save that can't be read.
        Array.ForEach(Directory.GetFiles(Game.SaveFolder, "*.json"), File.Delete);
        Press(Alone);
        Picture<ContinueOfflineGamePrompt>("continue-damaged");

        void Picture<T>(string name) where T : class, zyv.core.ui.prompt.prompts.IPrompt
        {
            Await<T>();
            // Moves the pointer into the corner, away from the buttons, and gives the screen a
            // second to come to rest.
            Host.MoveMouse(new Vector2(2, 2));
            Host.RunSeconds(1);
            SavePicture(name);
        }
    }
}
