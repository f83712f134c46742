/*
 * Opens the score chart from its button at the table and checks its words, its log message and
 * what it does to the focus. Most tests start a match that waits at a choice, open the prompt, and
 * let half a second pass before they read it. The focus tests drive an InputPlayer by one means of
 * input, and compare the selected object or the pending choice before and after.
 */
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using tricks.match;
using tricks.vesk.enums;

namespace Tests.Results;

public class ChartPromptTests : ResultsTest
{
    /// <summary>
    /// Looked up anew at each use, so it must be read only while the button is in the scene.
    /// </summary>
    private static TricksScoreChartButton Opener => Scenes.Find<TricksScoreChartButton>()!;

    private static TricksChallengeScoreChartPromptRenderer? Chart => Scenes.Find<TricksChallengeScoreChartPromptRenderer>();

    /// <summary>
    /// The words are the band names, if the chart has them, and then pairs of tricks and points. In
    /// the Standard chart "0–3 6" means that up to three tricks bring 6 points, and "10+ 0" that
    /// ten or more bring none.
    /// </summary>
    [TestCase(TricksScoreChart.Standard, "Humble Poor Rich Greedy 0–3 6 4 1 5 2 6 3 7–9 6 10+ 0")]
    [TestCase(TricksScoreChart.OnlyHumble, "0–3 6 4+ 0")]
    [TestCase(TricksScoreChart.OnlyHumbleDefeated, "0–3 6 4 1 5 2 6 3 7+ 0")]
    [TestCase(TricksScoreChart.OnlyDefeatedVictorious, "Poor Rich 0–3 0 4 1 5 2 6 3 7–9 6 10+ 9")]
    [TestCase(TricksScoreChart.OnlyVictorious, "0–6 0 7–9 6 10+ 0 With 10 tricks or more, the computer scores 12 points.")]
    [TestCase(TricksScoreChart.Meek, "Humble Poor Rich Greedy 0–1 6 2 2 3 3 4–5 6 6+ 0")]
    [TestCase(TricksScoreChart.HumbleBonus, "0–3 12 4 1 5 2 6 3 7–9 6 10+ 0")]
    [TestCase(TricksScoreChart.DarkWoods, "Humble Rich Poor Greedy 0–3 9 4–6 6 7 3 8 2 9 1 10+ 0")]
    [TestCase(TricksScoreChart.MeekHeroic, "Humble Poor Rich Greedy 0 6 1 1 2 2 3–4 6 5 0")]
    public void A_challenge_shows_its_own_chart(TricksScoreChart chart, string words)
    {
        StartAtChoice(ThreeTricks(chart, matchType: "Challenge"));

        Opener.Event_ShowPrompt();
        Host.RunSeconds(0.5f);

        Assert.That(string.Join(' ', WordsOn(Chart!)), Is.EqualTo(words));
        if (chart is TricksScoreChart.Standard or TricksScoreChart.OnlyVictorious)
            ExpectToFit(Chart!.transform.Parent!, $"chart-{chart}");
    }

    [TestCase(TricksDeckType.Standard, true)]
    [TestCase(TricksDeckType.GiftsReplaceTreasures, false)]
    [TestCase(TricksDeckType.OnlyOneThroughFive, false)]
    public void It_speaks_of_treasures_only_where_the_deck_has_them(TricksDeckType deck, bool speaks)
    {
        StartAtChoice(Dealt("B2 B4", "K2 K4", deck: "M2", deck));

        Opener.Event_ShowPrompt();
        Host.RunSeconds(0.5f);

        // The search starts at the chart's parent, because the chart's own words, as the cases
        // above list them, do not mention Treasures.
        Assert.That(WordsOn(Chart!.transform.Parent!).Exists(words => words.Contains("Treasure")), Is.EqualTo(speaks));
        ExpectToFit(Chart.transform.Parent!, $"chart-of-deck-{deck}");
    }

    [Test]
    public void A_chart_without_a_template_is_named_in_the_log()
    {
        StartAtChoice(ThreeTricks(TricksScoreChart.Meek, matchType: "Challenge"));

        // This second renderer is built bare, without the templates it would look up for the
        // match's chart, so entering the scene must log exactly one error that names Meek.
        new SceneObject { new TricksChallengeScoreChartPromptRenderer() }.EnterScene();
        Host.RunFrames();

        Assert.That(Game.TakeErrors().Single(), Does.Contain("No score chart prefab pair for challenge : Meek"));
    }

    [Test]
    public void Its_button_does_not_catch_the_focus_between_two_rounds()
    {
        Game.Start(ThreeTricks());
        var player = new InputPlayer(Game, Means.Keys);
        player.RunToChoice();
        // The button has the focus before play goes on, which makes it a candidate for getting the
        // focus back later.
        player.Focus(Opener.Get<Button>()!);
        player.Play(new Random(1), choices: 1);
        Animate();

        // Collects whatever is selected at each wait while play crosses into round 2, so even a
        // short visit of the focus to the button would be caught.
        HashSet<SceneObject?> focused = [];
        Game.WhileWaiting = _ => focused.Add(EventSystem.Current!.Selected);
        player.Play(new Random(1), choices: 1);

        Assert.That(Game.Rules.RoundNumber(), Is.EqualTo(2));
        Assert.That(focused, Has.No.Member(Opener.gameObject));
    }

    [Test]
    public void Closed_by_key_it_and_the_settings_give_the_focus_back_to_their_button([Values(Means.Keys, Means.Gamepad)] Means means, [Values("Score chart", "Settings")] string name)
    {
        Game.Start(Solo());
        var player = new InputPlayer(Game, means);
        player.RunToChoice();
        // Both are remembered before the prompt opens: the button to compare with the focus, the
        // choice to prove that no key has answered it.
        var (choice, button) = (Game.Choice, Scenes.FindAll<Button>().Single(button => button.Name == name));

        player.Activate(button);
        Game.RunUntil(() => Game.Prompts.Any());
        Host.RunSeconds(0.5f);
        player.Press(Key.Escape, GamepadButton.East);
        Game.RunUntil(() => !Game.Prompts.Any());
        Host.RunSeconds(0.5f);
        Assert.That(EventSystem.Current!.Selected, Is.SameAs(button.gameObject));

        // Moving off the button and confirming must not answer the choice that was pending all
        // along.
        player.Press(Key.Left, GamepadButton.Left);
        player.Press(Key.Enter, GamepadButton.South);
        Host.RunSeconds(0.5f);
        Assert.That(Game.Choice, Is.SameAs(choice));
    }

    [Test]
    public void It_is_opened_once_and_closed_and_the_game_goes_on([Values(Means.Clicks, Means.Taps, Means.Keys, Means.Gamepad)] Means means)
    {
        Game.Start(Solo());
        var player = new InputPlayer(Game, means);
        player.RunToChoice();

        player.Activate(Opener.Get<Button>()!);
        // Asks for the prompt a second time at once. One press on the close button must then leave
        // no prompt at all, which it could not do if two had opened.
        Opener.Event_ShowPrompt();
        Host.RunSeconds(0.5f);
        Assert.That(Chart?.currentScoreChart?.Name, Does.StartWith("Standard"));
        player.Activate(Chart!.transform.Parent!.GetBelow<Button>()!);
        Host.RunSeconds(0.5f);

        Assert.That(Game.Prompts, Is.Empty);
        Assert.That(player.Play(new Random(1), choices: 1), Has.Count.EqualTo(1));
    }
}
