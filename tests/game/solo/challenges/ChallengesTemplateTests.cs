/*
 * Walks the ladder of challenges in the whole game: choosing, winning, losing, leaving, resuming
 * and resigning, and what the ladder shows after each. The tests open it from the landing menu,
 * press buttons by challenge number and compare the screen with the catalogue's setups. Open,
 * Ticked and Chosen read the buttons and the selection in the scene, so the ladder has to be on
 * the screen when they are used. A restart in a test shows that something was stored and not just
 * remembered.
 */
using ravirorade.dataRenderers;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Motion;
using Tricks.Solo;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

public sealed class ChallengesTemplateTests : ChallengesTest
{
    /// <summary>
    /// A query that looks at the buttons anew each time it is run through.
    /// </summary>
    private static IEnumerable<int> Open => All.Where(number => ButtonOf(number).IsUsable);

    private static IEnumerable<int> Ticked => All.Where(number => ButtonOf(number).gameObject.GetAllBelow<Image>().Any(icon => icon.Name == "tick"));

    [Test]
    public void Each_device_alone_chooses_a_challenge_and_plays_by_its_rules([Values] With device)
    {
        Start();
        MarkWon(1);
        OpenChallenges(device);

        Press(ButtonOf(2), device);
        // A click or a touch only selects the challenge, while the keys and the gamepad start it
        // with the same press.
        if (device is With.Mouse or With.Touch)
            Press("Play", device);
        AwaitChoice();

        Assert.That(Game.Rules.TricksMatchInitData.scenarioName, Is.EqualTo("Challenge02"));
        Assert.That(Game.Rules.Players.Select(player => player.Points()), Is.EqualTo(Setup(2).tricksPlayers!.Select(seat => seat.startingPoints)));
        Assert.That(Words, Is.SupersetOf(["Player", "Computer", L.LT(Setup(2).rulesDescriptionInGame)]));
    }

    [Test]
    public void The_card_that_is_dealt_to_where_Play_was_clicked_opens_no_large_view()
    {
        // The animations have to run here, since the test is about a card that flies to where the
        // pointer still rests.
        Start(skipsAnimations: false);
        MarkWon(1);
        OpenChallenges();
        Press("Play");
        AwaitChoice();
        Host.RunSeconds(2);

        Assert.That(Scenes.FindAll<LargeCard>(), Is.Empty);
    }

    /// <summary>
    /// Winning 1 opens 2 and 4, and 4 is suggested. Losing it ticks nothing and leaves 1 as the
    /// only one open and chosen.
    /// </summary>
    [TestCase(true, new[] { 1 }, new[] { 1, 2, 4 }, 4)]
    [TestCase(false, new int[0], new[] { 1 }, 1)]
    public void A_win_leads_to_the_next_and_ticks_its_own_and_a_loss_leads_to_another_try(bool wins, int[] ticked, int[] open, int chosen)
    {
        // The catalogue is there only once the game has started. Its own entry is then changed, so
        // that the ladder starts the challenge with seat 0 or seat 1 at 999 of the 1000 points,
        // which settles who wins.
        Start();
        (Setup(1).victoryScore, Setup(1).tricksPlayers![wins ? 0 : 1].startingPoints) = (1000, 999);
        OpenChallenges();
        Press("Play");
        AwaitChoice();
        Game.Play();
        Await<EndOfGamePrompt>();

        if (wins)
        {
            Press("Challenges");
            Await<ChallengesSelectPrompt>();
            Assert.That(Chosen, Is.EqualTo(chosen));
            // The first step back leads from the ladder to the local play menu, the second to the
            // landing menu.
            Press("back");
            Await<LocalPlayModePrompt>();
            Press("back");
        }
        else
        {
            Press("Play again");
            // The old game still counts as ended just after the press, so wait for the new one
            // before looking for a choice.
            Game.RunUntil(() => !Game.HasEnded);
            AwaitChoice();
            Assert.That((Game.Rules.TricksMatchInitData.scenarioName, Game.Rules.Players[1].Points()), Is.EqualTo(("Challenge01", 999)));
            // Resigning leaves no save, which is why the ladder below must not offer Continue.
            Game.Leave(resign: true);
        }
        // The landing menu has to be the first prompt, with none left beneath it.
        Assert.That(Await<LandingPrompt>(), Is.SameAs(Prompts.First()));

        // The first pass reads the ladder in the same run, the second after a restart, when only
        // what was stored can show.
        foreach (var restarts in (bool[])[false, true])
        {
            if (restarts)
                Restart();
            OpenChallenges();
            Assert.That(Ticked, Is.EqualTo(ticked));
            Assert.That(Open, Is.EqualTo(open));
            Assert.That(Chosen, Is.EqualTo(chosen));
            Assert.That(Words, Does.Contain($"{ticked.Length} of {All.Count()} completed").And.Not.Contain("Continue"));
        }
    }

    [Test]
    public void A_challenge_that_was_left_is_chosen_after_a_restart_and_goes_on_until_it_is_resigned()
    {
        Start();
        MarkWon(1, 4);
        OpenChallenges();
        Press(ButtonOf(5));
        Press("Play");
        AwaitChoice();
        Game.Play(choices: 3);
        // Kept as text, to be compared with the hands after the game goes on.
        var left = Hands();
        Game.Leave();

        Restart();
        OpenChallenges(With.Keys);
        Assert.That((Chosen, Selected), Is.EqualTo((5, ButtonOf(5).gameObject)));
        Assert.That(Words, Does.Contain("Continue").And.Not.Contain("Play"));

        Host.Press(Key.Enter);
        Await<ContinueOfflineGamePrompt>();
        // Escape only closes the question. The same button has to be selected again and input free
        // before the next Enter, or that key press would be lost.
        Host.Press(Key.Escape);
        Game.RunUntil(() => Selected == ButtonOf(5).gameObject && !IsInputBlocked);
        Host.Press(Key.Enter);
        Press("Continue", With.Keys);
        AwaitChoice();
        Assert.That((Hands(), Game.Rules.TricksMatchInitData.scoreChart), Is.EqualTo((left, TricksScoreChart.OnlyHumbleDefeated)));

        Game.Leave(resign: true);
        OpenChallenges();
        // Resigning is no win, so 5 gets no tick, but it stays the suggested one.
        Assert.That(Ticked, Is.EqualTo([1, 4]));
        Assert.That(Chosen, Is.EqualTo(5), "to be tried again");
        Assert.That(Words, Does.Not.Contain("Continue"));

        // Joins the cards of all hands in the order of seats and cards, so a changed order counts
        // as a difference too.
        string Hands() => string.Join(' ', Game.Rules.Players.SelectMany(player => player.Hand.Children).Select(card => new StartingCard(card)));
    }

    [Test]
    public void Of_two_that_were_left_half_way_the_later_one_is_suggested()
    {
        Start();
        MarkWon(1, 4);
        // Challenge 2 is left first and 5 after it, so 5 is the later one.
        foreach (var number in new[] { 2, 5 })
        {
            OpenChallenges();
            Press(ButtonOf(number));
            Press("Play");
            AwaitChoice();
            Game.Leave();
        }

        Restart();
        OpenChallenges();
        Assert.That(Chosen, Is.EqualTo(5));
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void Each_challenge_shows_its_own_chart_and_texts_that_fit(int width, int height)
    {
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        Start();
        MarkWon(All);
        OpenChallenges();
        Assert.That(Chosen, Is.EqualTo(1), "with nothing left to suggest");

        foreach (var number in All)
        {
            var setup = Setup(number);
            Press(ButtonOf(number));
            Host.RunFrames(2);
            // Single fails when no ring is visible, and also when two are.
            var ring = Scenes.FindAll<SelectedChallengeObject>().Single(static ring => ring.Get<Animator>()!.GetBool(Motions.Visible));
            Assert.That(ring.GetAbove<Button>(), Is.SameAs(ButtonOf(number)));

            var labels = Scenes.FindAll<Label>();
            var description = labels.Single(label => label.Text == L.LT(setup.description));
            // Measures the text at the width it has and allows one unit above the label's height.
            Assert.That(description.HeightAt(description.Rectangle.Width), Is.LessThanOrEqualTo(description.Rectangle.Height + 1), description.Text);
            Assert.That(labels.Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty);
            Assert.That(Words, Is.SupersetOf([L.LT(setup.rulesDescription), $"Goal: {setup.victoryScore} points"]));

            var points = labels.Where(label => label.Name == "Points").Select(label => label.Text).Distinct();
            // Runs from no trick to all of them, hence the one more: 5 cards give the six counts
            // from 0 to 5. Counts that pay the same are merged on both sides, as only the set of
            // values is compared.
            var paid = Enumerable.Range(0, setup.CardsPerPlayer + 1).Select(tricks => $"{TricksScoreChartUtils.PointsPerTricks(setup.scoreChart, tricks, isAI: false)}");
            Assert.That(points, Is.EquivalentTo(paid.Distinct()), setup.scenarioName);
        }
    }

    [Test]
    public void A_click_on_a_row_chooses_its_next_challenge_and_none_that_is_locked()
    {
        Start();
        MarkWon(1);
        OpenChallenges();
        var rows = Scenes.FindAll<CategoryRow>();

        // With only 1 won, 2 and 4 are open. Clicking a locked button, or a row with nothing open,
        // must leave the choice on one of those two.
        foreach (var pressed in (SceneObject[])[ButtonOf(3).gameObject, ButtonOf(7).gameObject, rows[2].gameObject])
        {
            Host.Click(pressed);
            Assert.That(Chosen, Is.AnyOf(2, 4));
        }
        Host.Click(rows[1].gameObject);
        Assert.That(Chosen, Is.EqualTo(4));
        // The first row holds 1, already won, and 2, so its next one is 2.
        Host.Click(rows[0].gameObject);
        Assert.That(Chosen, Is.EqualTo(2));
    }

    /// <summary>
    /// Without a partOfRow the pointer rests on the button itself, otherwise on that child of its
    /// row. A null name expects no explanation, as for 1, which is open from the start.
    /// </summary>
    [TestCase(2, null, "Small hours (Heroic)", "Small hours (Normal)")]
    [TestCase(6, null, "Quiet bells (Legendary)", "Quiet bells (Heroic)")]
    [TestCase(10, "Name", "Treasure hunt (Normal)", "High noon (Normal)")]
    [TestCase(1, null, null, null)]
    [TestCase(1, "Name", null, null)]
    public void A_pointer_that_rests_on_a_lock_learns_what_opens_it_and_what_awaits_there(int number, string? partOfRow, string? name, string? before)
    {
        Start();
        OpenChallenges();
        var button = ButtonOf(number).gameObject;
        Host.MoveMouse(partOfRow is null ? button : button.GetAbove<CategoryRow>()!.transform.Find(partOfRow)!.gameObject);
        Host.RunSeconds(0.7f);

        var told = Scenes.FindAt("Explanations/Sheet")!.GetAllBelow<Label>().Select(label => label.Text);
        Assert.That(told, Is.EqualTo(name is null ? [] : new[] { $"<b>{name}</b>\n{L.LT(Setup(number).description)}\n<b>Win {before} first.</b>" }));
    }

    [Test]
    public void Only_the_way_back_opens_the_local_play_menu([Values("Escape", "menu", "scene")] string end)
    {
        Start();
        OpenChallenges();

        // Escape goes one step back. The two commands leave for the landing menu instead, and
        // closing the ladder on the way must not open the local play menu.
        if (end == "Escape")
            Host.Press(Key.Escape);
        else
            CommandUtil.Execute(end == "menu" ? new RunLandingFlow() : new ChangeScene(SceneNames.Menus, forced: true).Then(new RunLandingFlow()));
        // Leaves time for a menu that would open late, so that the check below would catch it.
        Host.RunSeconds(3);

        Assert.That(Prompts.Select(prompt => prompt.GetType()), Is.EqualTo([end == "Escape" ? typeof(LocalPlayModePrompt) : typeof(LandingPrompt)]));
    }

    [Test]
    public void A_table_that_never_comes_is_reported_and_the_ladder_returns()
    {
        Start();
        OpenChallenges();
        // Resolves the prompt directly instead of pressing Play.
        Await<ChallengesSelectPrompt>().Resolve(Setup(1));

        Host.RunSeconds(25);
        // Nothing is shown during these 25 seconds. The report comes only after them, and
        // dismissing it brings the ladder back.
        Assert.That(Prompts, Is.Empty);
        Await<FlavoredDismissablePrompt>().Dismiss();
        Await<ChallengesSelectPrompt>();
    }

    /// <summary>
    /// Waits for the table first and then for a choice there; the assert fails if the game comes to
    /// rest without one.
    /// </summary>
    private void AwaitChoice()
    {
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
    }
}
