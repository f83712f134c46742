/*
 * Covers the ways out of a game at one device: giving it up, saving and leaving, or going back to
 * it. Begin starts a kind of game from SetupOf, OpenSettings opens the settings in the manner of
 * each device, and AwaitMenus waits until leaving has led to a quiet menu. Between these the tests
 * play to a chosen moment, such as a power's question, a hand-over, a tutorial step, a summary or
 * the last card, and check that the game is kept, deleted or goes on as it should. Starting a
 * saved game's setup again takes it up where it was left.
 */
using ravirorade.match.commands;
using ravirorade.match.selection;
using ravirorade.match.tutorial;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests.HandOver;
using tricks.match;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Solo;
using tricks.vesk;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests.Settings;

public sealed class WaysOutTests : WholeGameTest
{
    [TestCase("solo", "Give up", With.Mouse)]
    [TestCase("two", "End this game", With.Keys)]
    [TestCase("challenge", "Give up", With.Gamepad)]
    [TestCase("tutorial", "Leave the tutorial", With.Touch)]
    public void Giving_up_is_asked_about_and_deletes_the_game(string kind, string words, With device)
    {
        var setup = Begin(kind);
        Game.Play(1);
        (Host.Screen.Width, Host.Screen.Height) = (960, 600);
        // The screen was made small before the settings open, since it is there that words would
        // be cut off.
        OpenSettings(device);
        var labels = Scenes.Find<SettingsPromptBehaviour>()!.gameObject.GetAllBelow<Label>();
        Assert.That(labels.Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty, "cut off");
        // A tutorial can be left but not saved.
        Assert.That(Words.Contains("Save and leave"), Is.EqualTo(kind != "tutorial"));
        var column = Scenes.Find<WaysOut>()!.gameObject;
        Assert.That(column.GetAllBelow<Label>().Select(label => label.Rectangle.ScreenArea.Width), Has.All.AtMost(((RectangleTransform)column.transform).ScreenArea.Width), "beyond the buttons");

        Press(words, device);
        Await<ConfirmOrDenyPrompt>();
        // Keys and gamepads start at the answer that changes nothing, so a hasty second press does
        // not end the game. After that answer the focus goes back to the button that asked.
        if (device is With.Keys or With.Gamepad)
            Assert.That(Selected, Is.SameAs(Control("Keep playing").gameObject));
        Press("Keep playing", device);
        Await<SettingsPrompt>();
        if (device is With.Keys or With.Gamepad)
            Assert.That(Selected, Is.SameAs(Control(words).gameObject));
        Press(words, device);
        Await<ConfirmOrDenyPrompt>();
        // The tutorial's button says "Leave the tutorial", but its question is answered with
        // "Leave".
        Press(kind == "tutorial" ? "Leave" : words, device);

        AwaitMenus();
        Assert.That(Game.Saves.GetSaveForGame(setup.gameID!), Is.Null);
    }

    [Test]
    public void Keys_begin_at_the_way_back_with_the_way_out_above_it([Values(With.Keys, With.Gamepad)] With device)
    {
        Begin("solo");
        Game.RunToChoice();
        // Moves the focus about on the table first, so the settings have to take it over.
        Host.Press(Key.Tab);
        var settings = OpenSettings(device);
        Assert.That(Selected, Is.SameAs(Control("Back to the game").gameObject));

        if (device == With.Keys)
            Host.Press(Key.Up);
        else
            Host.Press(GamepadButton.Up);

        // Up moves to the way out without pressing it, so the settings are still open.
        Assert.That((Selected, settings.Resolved), Is.EqualTo((Control("Save and leave").gameObject, false)));
    }

    [Test]
    public void The_night_stays_down_to_the_question_and_back_and_the_brass_button_returns_to_the_game()
    {
        Begin("solo", skipsAnimations: false);
        Game.RunToChoice();
        OpenSettings(With.Mouse);
        foreach (var words in new[] { "Give up", "Keep playing" })
        {
            Host.RunSeconds(1);
            // The panel sounds below are counted per press, so those from before must be
            // forgotten.
            Game.Forget();
            Press(words);
            for (var frame = 0; frame < 20; frame++)
            {
                Host.RunFrames(1);
                // While one panel fades out and the next comes in, their opacities are added.
                // Halves of 0.5 and 0.5 pass, but 0.3 and 0.3 would let the table shine through
                // between them and fail.
                var nights = Scenes.FindAll<PanelCrossFade>().Sum(static panel => panel.Get<CanvasGroup>()!.Alpha);
                Assert.That(nights, Is.GreaterThan(0.8f), $"{frame} frames after {words}");
            }
            // Each press gives one opening sound, and no other panel sound for the panel that
            // goes.
            Assert.That(Host.Heard.Select(sound => sound.Name).Where(name => name.StartsWith("panel")), Is.EqualTo([Tricks.GameSounds.PanelOpen]));
        }

        Press("Back to the game");
        Host.RunSeconds(1);

        Assert.That((Game.IsAtTable, Prompts.OfType<SettingsPrompt>().Any()), Is.EqualTo((true, false)));
    }

    [Test]
    public void A_card_that_is_clicked_as_the_player_leaves_is_not_played([Values] bool resigns, [Values] bool clickComesFirst)
    {
        Begin("solo", skipsAnimations: false);
        new InputPlayer(Game, Means.Clicks).RunToChoice();
        // Rules, card and table are fetched while the game is there, since they are needed after
        // it has been left.
        var (rules, card, table) = (Game.Rules, Game.Playable[0], Finder.FindOrThrow<ZOVSelectionResponder>());
        // A copy, because comparing the hand with itself would prove nothing.
        var hand = rules.Players[0].Hand.Children.ToList();

        // In this order the table accepts the card, and leaving has to overtake it before it is
        // played. In the other order the result of the click does not matter, as long as the hand
        // stays whole.
        if (clickComesFirst)
            Assert.That(table.AttemptSubmitSelection(card));
        CommandUtil.Execute(new ZOVExitMatch(resigns));
        if (!clickComesFirst)
            table.AttemptSubmitSelection(card);

        AwaitMenus();
        Assert.That(rules.Players[0].Hand.Children, Is.EqualTo(hand));
    }

    [Test]
    public void A_game_that_is_left_at_any_moment_of_a_round_goes_on([Values("solo", "two", "challenge")] string kind)
    {
        var setup = Begin(kind, skipsAnimations: false);
        // A fixed seed, so that each run leaves at the same moments.
        var random = new Random(1);
        for (var leavings = 0; leavings < 6; leavings++)
        {
            Game.RunToChoice();
            Game.Answer(Game.Playable[0]);
            // Between 0 and 44 frames pass after the card is answered, so the settings open at
            // varied points of what follows it.
            Host.RunFrames(random.Next(45));
            OpenSettings(With.Keys);
            Press("Save and leave");
            AwaitMenus();
            Assert.That(Game.Saves.GetSaveForGame(setup.gameID!), Is.Not.Null);
            // Takes up the saved game, from which the next round of the loop goes on.
            Game.Start(SetupOf(kind));
        }

        Assert.That(Game.RunToChoice());
        // A new deal would have full hands. With 13 cards each that is 26, and fewer than 23 must
        // be left, so at least four have stayed played through the leavings.
        Assert.That(Game.Rules.Players.Sum(player => player.Hand.Children.Count), Is.LessThan(2 * setup.CardsPerPlayer - 3));
    }

    [Test]
    public void A_power_asks_again_when_the_game_goes_on()
    {
        Start();
        var setup = TricksTable.Deal("K3 B3 M3", "K2 B4 M2", people: 1);
        Game.Start(setup);
        // The card that is played asks whether to exchange with the decree. Leaving at that
        // question must neither answer nor skip it.
        Game.Play(1);
        Assert.That(Game.Choice!.Kind, Is.EqualTo(TricksPickerKinds.MayExchangeWithDecree));

        OpenSettings(With.Mouse);
        Press("Save and leave");
        AwaitMenus();
        Game.Start(setup);
        Game.RunToChoice();

        Assert.That(Game.Choice!.Kind, Is.EqualTo(TricksPickerKinds.MayExchangeWithDecree));
    }

    [TestCase("solo", With.Mouse)]
    [TestCase("two", With.Keys)]
    [TestCase("challenge", With.Gamepad)]
    public void After_the_last_card_there_are_none_and_the_table_goes_on_to_the_results(string kind, With device)
    {
        Start(skipsAnimations: false);
        var setup = SetupOf(kind);
        // One point is enough to win, so the first round ends the game. Starting points are
        // cleared so that nobody has reached it before a card is played. Both must be set before
        // the start.
        setup.victoryScore = 1;
        setup.tricksPlayers!.ForEach(static player => player.startingPoints = 0);
        Game.Start(setup);
        PlayLastCard();

        (Host.Screen.Width, Host.Screen.Height) = (1024, 640);
        OpenSettings(device);
        SavePicture($"settings-over-{kind}");
        Assert.That(Words, Does.Contain("This game is over.\nGo back to see how it ended."));
        Assert.That(Words, Has.None.EqualTo("Save and leave").Or.EqualTo("Give up").Or.EqualTo("End this game"));
        Assert.That(Proofreader.Faults(), Is.Empty);

        Press("Back to the game", device);
        // The table still has to show the last cards before the results come up.
        Game.RunToChoice();
        Assert.That(Prompts, Has.One.InstanceOf<EndOfGamePrompt>());
    }

    [Test]
    public void Under_the_shutter_they_open_and_leave_with_no_hand_seen([Values] With device)
    {
        Start(skipsAnimations: false);
        // Watches from before the start, so that it sees all the frames of the game.
        var onlooker = Onlooker.Of(Game);
        Game.Start(SetupOf("two"));
        var player = new InputPlayer(Game, Means.Clicks);
        player.RunToChoice();
        player.Answer(Game.Playable[0]);
        // Plays on until the device is to be handed over. Several choices may come before that, so
        // each is answered on the way.
        while (Game.HandOver is null)
        {
            Game.RunUntil(() => Game.HandOver is not null || Game.Choice is not null);
            if (Game.Choice is not null)
                Game.Answer(Game.Playable[0]);
        }
        Host.RunFrames(2);
        // Counted once the shutter is down. From here to the menu not one more frame may show a
        // face.
        var framesWithFaces = onlooker.FramesWithFaces;

        OpenSettings(device);
        Press("Save and leave", device);
        AwaitMenus();

        Assert.That(onlooker.FramesWithFaces, Is.EqualTo(framesWithFaces));
    }

    [Test]
    public void They_open_over_every_step_of_the_tutorial_which_then_goes_on([Values(With.Mouse, With.Keys)] With device)
    {
        Begin("tutorial");
        HashSet<IPrompt> interrupted = [];
        // Called while the game waits. Each step is interrupted once, since Add returns false for
        // one that is already in the set. Add comes before the look at the tags, so the last
        // question is counted too, though the settings are not opened over it.
        Game.WhileWaiting = game =>
        {
            // The last question has a way out of its own, and answers Escape itself.
            if (game.Prompts.OfType<TutorialPrompt>().FirstOrDefault() is { } step && interrupted.Add(step)
                && !step.PrefabLookupTags.Contains(TricksTutorialEventCommand.EndOfTutorialChoicePrompt))
            {
                Host.RunFrames(5);
                var settings = OpenSettings(device);
                Control("Leave the tutorial");
                Host.Press(Key.Escape);
                Host.RunFrames(5);
                // Escape closes the settings and must not also answer the step below them.
                Assert.That((settings.Resolved, step.Resolved), Is.EqualTo((true, false)));
            }
            game.DismissPrompts();
        };

        while (Game.RunToChoice() && Game.Rules.RoundNumber() == 1)
        {
            // A step may stand open together with a choice, so it is dealt with before the card is
            // played.
            Game.WhileWaiting(Game);
            // Null is the answer where no card can be played.
            Game.Answer(Game.Playable.FirstOrDefault());
        }

        // Shows that the steps were really met, as the checks inside the callback would otherwise
        // pass by not running.
        Assert.That(interrupted, Has.Count.GreaterThan(15));
    }

    [Test]
    public void Between_two_rounds_they_leave_a_game_that_goes_on_in_the_next([Values("solo", "two")] string kind, [Values] With device)
    {
        Start();
        var setup = SetupOf(kind);
        Game.Start(setup);
        PlayToSummary();
        var summary = Await<EndOfRoundPrompt>();
        // Taken before leaving, to be compared with the game that is taken up again.
        var points = Game.Rules.Players.ConvertAll(player => player.Points());

        OpenSettings(device);
        Press("Back to the game", device);
        // The same summary must still be there, unanswered, and not a new one.
        Assert.That((Await<EndOfRoundPrompt>(), summary.Resolved), Is.EqualTo((summary, false)));
        OpenSettings(device);
        Press("Save and leave", device);
        AwaitMenus();
        Game.Start(setup);
        Game.RunToChoice();

        // The finished round is not played again. The game is a restarted one and stands in round
        // 2.
        Assert.That((Game.Rules.IsRestart, Game.Rules.RoundNumber()), Is.EqualTo((true, 2)));
        Assert.That(Game.Rules.Players.ConvertAll(player => player.Points()), Is.EqualTo(points));
    }

    [Test]
    public void What_they_open_over_a_summary_can_be_read_and_leads_back_to_it([Values] With device)
    {
        Start();
        var setup = SetupOf("solo");
        // With one point to win, this round's summary leads on to the result of the game.
        setup.victoryScore = 1;
        Game.Start(setup);
        PlayToSummary();
        var summary = Await<EndOfRoundPrompt>();

        OpenSettings(device);
        Press("Account", device);
        Press("OK", device);
        Await<SettingsPrompt>();
        Press("Back to the game", device);

        Assert.That((Await<EndOfRoundPrompt>(), summary.Resolved), Is.EqualTo((summary, false)));
        // The focus has to find its way back through two prompts to the summary's button.
        if (device is With.Keys or With.Gamepad)
            Assert.That(Selected, Is.SameAs(Control("See the result").gameObject));
        Press("See the result", device);
        Await<EndOfGamePrompt>();
    }

    [Test]
    public void A_summary_that_comes_meanwhile_waits_below_them()
    {
        Start();
        // Two cards each make a round that is over quickly.
        Game.Start(TricksTable.Deal("K4 B8", "K2 B4", people: 1));
        Game.RunToChoice();
        var settings = OpenSettings(With.Keys);
        // The card is answered beneath the open settings, so the game goes on to its summary
        // without their being closed.
        Game.Answer(Game.Playable[0]);
        Game.RunUntil(() =>
        {
            if (Game.Choice is not null)
                Game.Answer(Game.Playable[0]);
            return Prompts.OfType<EndOfRoundPrompt>().Any();
        });
        var summary = Await<EndOfRoundPrompt>();

        // The settings still lie on top, so Escape closes them and leaves the summary unanswered.
        Control("Save and leave");
        Host.Press(Key.Escape);

        Assert.That((settings.Resolved, summary.Resolved), Is.EqualTo((true, false)));
    }

    /// <summary>
    /// The condition does the playing. Each time it is asked it clears prompts and answers a
    /// choice. The summary is looked for first, because dismissing prompts before that could take
    /// it away as well.
    /// </summary>
    private void PlayToSummary() => Game.RunUntil(() =>
    {
        if (Prompts.OfType<EndOfRoundPrompt>().Any())
            return true;
        Game.DismissPrompts();
        if (Game.Choice is not null)
            Game.Answer(Game.Playable[0]);
        return false;
    });

    /// <summary>The results have arrived, and the table shows them in a few seconds.</summary>
    private void PlayLastCard()
    {
        // Stops at the moment the game can no longer be left, which is before the results are
        // shown. A frame runs only when there is no choice to answer.
        while (!ZOVExitMatch.IsTooLate)
        {
            if (Game.Choice is not null)
                Game.Answer(Game.Playable.FirstOrDefault());
            else
                Host.RunFrames(1);
            Game.DismissPrompts();
        }
    }

    private static TricksMatchInitData SetupOf(string kind)
    {
        // Any other word, such as "challenge", gives the first challenge of the ladder.
        var setup = kind switch
        {
            "solo" => Setups.Solo(),
            "two" => Setups.PassAndPlay(),
            "tutorial" => Setups.Tutorial(),
            _ => ChallengeLadder.All().First(),
        };
        // The fixed seed deals the same cards in each run.
        setup.randomSeed = 1;
        return setup;
    }

    private TricksMatchInitData Begin(string kind, bool skipsAnimations = true)
    {
        Start(skipsAnimations);
        var setup = SetupOf(kind);
        Game.Start(setup);
        return setup;
    }

    private SettingsPrompt OpenSettings(With device)
    {
        // Mouse and touch use the button, keys use Escape, and what remains is the gamepad. Escape
        // must not have a prompt or list above the table that would take it first.
        if (device is With.Mouse or With.Touch)
        {
            Press("Settings", device);
        }
        else if (device is With.Keys)
        {
            Host.Press(Key.Escape);
        }
        else
        {
            // The first press of a gamepad only wakes it.
            Host.Press(GamepadButton.East);
            Host.Press(GamepadButton.Start);
        }
        return Await<SettingsPrompt>();
    }

    private void AwaitMenus()
    {
        // The menu has to be the one prompt left and must take input, or the next press would be
        // lost. The extra frames and the second count catch a prompt that comes up late.
        Game.RunUntil(() => Game.IsInMenus && Prompts is [ZOVTopLevelMenuPrompt] && !IsInputBlocked);
        Host.RunFrames(5);
        Assert.That(Prompts, Has.Count.EqualTo(1));
    }
}
