/*
 * Takes the tutorial from its first text to the game that follows it, and checks texts, hints,
 * dimming, focus and input on the way. Begin starts or resumes the tutorial and returns a Learner,
 * whose GoOnUntil brings the table to a named text. From there a test looks at the table itself or
 * acts through the host. Checks that must hold at each text are hung on the learner's OnReading.
 * Many tests skip animations up to the moment they are about and turn them on there, because
 * timing matters from then on.
 */
using ravirorade.match.tutorial;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;

namespace Tests;

public class LessonsTests : MatchTest
{
    /// <summary>Those that have words. The script names more, which pass unseen.</summary>
    private static readonly string[] Texts =
    [
        .. """
        intro t1follow.2 t1end.1 t1end.2 t2lead.2 t2lead.4 t3lead.1 t3lead.2 t4follow.3 t4follow.5
        t5lead.1 t5lead.2 t6follow.1 t7lead.2 t7lead.3 t7end t8lead treasureplayed round1end.2 round1end.3
        """.Split().Where(name => name != "").Select(name => $"tutorial1.{name}"),
    ];

    private static TableLook Table => Scenes.Find<TableLook>()!;

    /// <summary>
    /// The first socket stands for the whole ring.
    /// </summary>
    private static bool AreSocketsLit => IsAboveVeil(Table.Ring.Sockets[0]);

    /// <summary>
    /// Sorted by name, so that the result does not depend on the order in which the scene gives its
    /// cards: "K3 M7".
    /// </summary>
    private static string HintedCards => string.Join(' ', Scenes.FindAll<CardView>().Where(card => card.Hints.IsPointedAt).Select(NameOf).Order());

    /// <summary>
    /// Both sides' cards in one sorted string, which does not tell who played which.
    /// </summary>
    private static string PlayedCards => string.Join(' ', Enum.GetValues<TableSide>().SelectMany(side => Table.PlaceOf(side).gameObject.GetAllBelow<CardView>()).Select(NameOf).Order());

    [TestCase(Means.Clicks, 960, 600)]
    [TestCase(Means.Keys, 1280, 800)]
    [TestCase(Means.Drags, 1280, 800)]
    [TestCase(Means.Taps, 1024, 768)]
    [TestCase(Means.FingerDrags, 1280, 720)]
    [TestCase(Means.Gamepad, 2560, 1440)]
    public void Every_step_comes_in_order_covers_nothing_that_is_lit_and_leaves_nothing_behind(Means means, int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        var learner = Begin(means);
        // The learner also calls this with "large view", so the panel is checked while a card is
        // open too.
        learner.OnReading = ExpectPanelToBeClear;

        learner.GoOnUntil(Learner.LastQuestion);

        Assert.That(learner.Read, Is.EqualTo(Texts));
        // The script fires 25 events, 1000 to 1024, though there are only 20 texts. The list shows
        // that the silent ones came as well, in order and once each.
        Assert.That(Game.Rules.Playmat.GetAttributeValue(CoreAttributes.TutorialEventTriggers, null), Is.EqualTo(Enumerable.Range(1000, 25)));
        PlayOnAndExpectAPlainTable(learner, means);
    }

    [Test]
    public void The_first_Enter_after_the_mouse_goes_on_by_one_text()
    {
        var learner = Begin(Means.Clicks);
        learner.GoOnUntil(Texts[2]);

        // The learner has read the third text, t1end.1. Enter must bring the fourth and no more:
        // had it skipped one, the step below would read a later text and the list would differ.
        Host.Press(Key.Enter);
        Host.RunSeconds(2);
        learner.Step();

        Assert.That(learner.Read, Is.EqualTo(Texts[..4]));
    }

    [Test]
    public void Enter_also_goes_on_right_after_a_click()
    {
        Begin(Means.Clicks).GoOnUntil("tutorial1.t1end.1");
        // With animations on, the first button takes time to go and the second to come, and Enter
        // falls into that time.
        Host.SkipsAnimations = false;
        var first = Learner.ButtonOf("lesson.next")!;
        Host.Click(first.gameObject);
        // Both conditions are needed, since until the first button has gone the search by name
        // could return it again.
        Game.RunUntil(() => !first.IsLive() && Learner.ButtonOf("lesson.next") is not null);
        var second = Learner.ButtonOf("lesson.next")!;

        Host.RunSeconds(0.3f);
        Host.Press(Key.Enter);
        Host.RunSeconds(1);

        Assert.That(second.IsLive(), Is.False);
    }

    [Test]
    public void The_focus_begins_at_the_card_that_is_to_be_looked_at()
    {
        var learner = Begin(Means.Keys);
        string? focused = null;
        // The focus is noted while the text is being read, before the learner moves it to the card
        // himself.
        learner.OnReading = key =>
        {
            if (key == "tutorial1.t2lead.2")
                focused = string.Join(' ', Scenes.FindAll<CardView>().Where(card => card.Look.HasFocus).Select(NameOf));
        };

        learner.GoOnUntil("tutorial1.t2lead.4");

        Assert.That(focused, Is.EqualTo("B1"));
    }

    [Test]
    public void A_card_that_is_being_read_when_the_narrator_asks_for_that_need_not_be_opened_anew()
    {
        var learner = Begin(Means.Clicks);
        learner.GoOnUntil("tutorial1.t1end.2");
        Host.SkipsAnimations = false;
        // Presses the button that leads to the next lesson, but does not read its text yet. The
        // mouse is thus on B1 before the narrator asks for a look at it.
        learner.Step();
        Host.MoveMouse(Scenes.FindAll<CardView>().Single(card => NameOf(card) == "B1").GetBelow<Selectable>()!);
        // As the card is already open, the narrator must come to the call to close it without
        // waiting for it to be opened again.
        Game.RunUntil(() => Finder.FindOrThrow<TutorialEffects>().IsCallToActionRunning("StopEntityWyl"));

        Host.MoveMouse(Vector2.One);

        learner.GoOnUntil("tutorial1.t2lead.4");
    }

    [TestCase(Means.Clicks, "Rest the pointer")]
    [TestCase(Means.Keys, "Press V")]
    [TestCase(Means.Gamepad, "Press the top button")]
    public void The_narrator_names_what_is_in_the_player_s_hand_also_when_that_changes(Means means, string words)
    {
        Begin(means).GoOnUntil("tutorial1.t2lead.2");
        Assert.That(Spoken(), Does.Contain(words));
        Pictures.Keep($"tutorial-read-{means}", Host);

        // One press on another device is enough to change the words, while the same text stays on
        // the screen.
        Host.Press(GamepadButton.Right);
        Assert.That(Spoken(), Does.Contain("Press the top button"));
        Host.Press(Key.Right);
        Assert.That(Spoken(), Does.Contain("Press V"));

        static string Spoken() => string.Join(' ', Scenes.Find<Narrator>()!.gameObject.GetAllBelow<Label>().Select(static label => label.Text));
    }

    [Test]
    public void Hints_lift_what_the_script_points_at_and_go_with_their_step()
    {
        var learner = Begin(Means.Clicks);
        Dictionary<string, string> hinted = [];
        // Writes down what is lit at each text: the hinted cards, "sockets" if the ring is lit,
        // and "!" if there is a pointer. "K3 M7!" means two hinted cards and a pointer. Texts that
        // light nothing give an empty string and are left out of the comparison.
        learner.OnReading = key => hinted[key.Replace("tutorial1.", "")] = $"{HintedCards}{(AreSocketsLit ? "sockets" : "")}{(Learner.Pointers.Any() ? "!" : "")}";

        learner.GoOnUntil("tutorial1.t7end");

        Assert.That(hinted.Where(step => step.Value != "").Select(step => $"{step.Key}: {step.Value}"), Is.EqualTo(new[]
        {
            "t1follow.2: M4!", "t1end.2: sockets", "t2lead.2: B1", "large view: B1", "t2lead.4: B1!", "t3lead.1: M5!", "t3lead.2: K2!",
            "t4follow.3: M7", "t4follow.5: M1!", "t5lead.1: K11!", "t6follow.1: K9!", "t7lead.2: M3!", "t7lead.3: K3 M7!",
        }));
    }

    [Test]
    public void Under_a_task_another_card_is_refused_but_can_be_read_and_neither_prompt_nor_chart_gets_in_its_way()
    {
        var learner = Begin(Means.Clicks);
        learner.GoOnUntil("tutorial1.t1follow.2");
        // The choice is kept so that it can be compared later. If it is still the same one after
        // the clicks, the card was not accepted.
        var (choice, other) = (Game.Choice!, Scenes.FindAll<CardView>().Single(card => NameOf(card) == "M1").GetBelow<Selectable>()!);

        Host.Click(((RectangleTransform)Scenes.Find<TricksScoreChartButton>()!.transform).ScreenArea.Centre);
        Host.Click(other);
        Host.RunSeconds(2);

        // In this order: the choice still waits, the table is still dark, its own prompt is
        // invisible, and the refused card is open in the large view.
        Assert.That((Game.Choice, Table.Night, Table.Prompt.Get<CanvasGroup>()!.Alpha, other.Get<BaseWyl>()!.WylActive), Is.EqualTo((choice, 1f, 0f, true)));
        // The click on the chart button must have opened nothing either.
        Assert.That(Game.Prompts.Single(), Is.TypeOf<TutorialPrompt>());
    }

    [Test]
    public void Whenever_a_card_is_to_be_played_it_can_be_read_clear_of_the_panel([Values(1024, 1280)] int width)
    {
        // The height follows from the width: 640 for 1024 and 800 for 1280.
        Host.Screen.Resize(width, width * 5 / 8, fullScreen: false);
        var learner = Begin(Means.Keys);
        var timesRead = 0;
        learner.OnReading = key =>
        {
            // Without a pointer there is no card to be played, so such texts are passed over.
            if (!Learner.Pointers.Any())
                return;
            Host.Press(Key.V);
            Host.RunFrames(3);
            Assert.That(Scenes.FindAll<LargeCard>(), Has.Count.EqualTo(1), key);
            ExpectPanelToBeClear(key);
            // Closes the view again, so that the learner finds the table as it was and can play
            // the card.
            Host.Press(Key.V);
            timesRead++;
        };

        learner.GoOnUntil("tutorial1.t7end");

        // Nine texts up to t7end come with a pointer, those marked "!" in the test of the hints.
        // The count also guards against a run in which the callback returned early each time.
        Assert.That(timesRead, Is.EqualTo(9));
    }

    [Test]
    public void A_score_chart_that_was_opened_between_two_lessons_makes_way_for_the_next()
    {
        var learner = Begin(Means.Taps);
        learner.GoOnUntil("tutorial1.t1end.2");
        var chartButton = Scenes.Find<TricksScoreChartButton>()!.Get<Button>()!;
        Host.SkipsAnimations = false;
        // Leaves the remark behind without reading the next one. The chart button becomes usable
        // in that gap, and the wait below catches it.
        learner.Step();
        Game.RunUntil(() => chartButton.IsUsable);
        Host.Tap(chartButton);
        Game.RunUntil(() => Scenes.Find<TricksChallengeScoreChartPromptRenderer>() is not null);

        learner.GoOnUntil("tutorial1.t2lead.2");

        // The chart must have closed by itself, since the learner has no step that would close it.
        Assert.That(Game.Prompts.Select(prompt => prompt.GetType()), Is.EqualTo([typeof(TutorialPrompt)]));
    }

    [Test]
    public void The_Monarch_s_answer_comes_while_the_narrator_speaks_of_it_and_lies_there_until_that_is_read()
    {
        var learner = Begin(Means.Clicks);
        learner.GoOnUntil("tutorial1.t5lead.2");

        // Twenty idle seconds would be enough for the trick to be cleared away if anything but the
        // reader moved it on.
        Host.RunSeconds(20);
        Assert.That((PlayedCards, learner.Read[^1]), Is.EqualTo(("K1 K11", "tutorial1.t5lead.2")));

        // Pressing the button is what lets the game go on: the trick is cleared and K10 lies there
        // alone.
        learner.Step();
        Game.RunUntil(() => PlayedCards == "K10");
    }

    [Test]
    public void Enter_leads_from_the_last_question_to_a_real_game_and_a_second_press_does_no_harm()
    {
        Begin(Means.Keys).GoOnUntil(Learner.LastQuestion);
        Host.SkipsAnimations = false;

        Host.Press(Key.Enter);
        // Comes with animations on and no frames asked for in between, so it meets a tutorial that
        // is just being left.
        Host.Press(Key.Enter);

        Game.RunUntil(() => MatchOptions.TryFind() is { IsSolo: true });
        Assert.That(Game.RunToChoice());
    }

    /// <summary>
    /// The second key is the first text heard after resuming. It may be the one left at, as with
    /// t3lead.2, or a later one: from t4follow.3 the lesson goes on at t5lead.1, and t4follow.5 is
    /// not heard.
    /// </summary>
    [TestCase(Means.Clicks, "t1follow.2", "t1end.1")]
    [TestCase(Means.Keys, "t2lead.2", "t3lead.1")]
    [TestCase(Means.Clicks, "t3lead.2", "t3lead.2")]
    [TestCase(Means.Keys, "t4follow.3", "t5lead.1")]
    [TestCase(Means.Clicks, "t7lead.3", "t7lead.3")]
    public void A_resumed_lesson_points_at_the_card_that_was_asked_for_and_goes_on_from_there(Means means, string leftAt, string next)
    {
        Begin(means).GoOnUntil($"tutorial1.{leftAt}");
        Game.Restart();
        // A new learner has an empty list, so the comparison covers just the texts that come after
        // resuming.
        var learner = Begin(means);

        learner.GoOnUntil(Learner.LastQuestion);

        Assert.That(learner.Read, Is.EqualTo(Texts.SkipWhile(key => key != $"tutorial1.{next}")));
        PlayOnAndExpectAPlainTable(learner, means);
    }

    [Test]
    public void Without_the_narrator_the_prompt_does_not_promise_a_free_choice()
    {
        Begin(Means.Clicks).GoOnUntil("tutorial1.t4follow.5");
        Game.Restart();
        // Started without a learner, the resumed game comes to the choice where t4follow.5 was
        // left. M1 is still hinted and pointed at, but the table is not dark, and its own prompt
        // must say that a certain card is wanted.
        StartAtChoice(Tutorial());
        Host.RunSeconds(1);

        Assert.That((Table.Prompt.Text, HintedCards, Learner.Pointers.Count(), Table.Night), Is.EqualTo((L.LT("table.pointedat"), "M1", 1, 0f)));
    }

    [Test]
    public void Nothing_of_a_lesson_runs_on_after_the_table_is_left()
    {
        var learner = Begin(Means.Clicks);
        // Steps on until a card is hinted, so that the table is left in the middle of a lesson
        // with its effects running.
        while (!Scenes.FindAll<CardView>().Any(card => card.Hints.IsPointedAt))
            learner.Step();

        Game.Leave();
        Host.RunFrames(2);

        Assert.That(HeadlessGame.PendingWork, Is.Empty);
    }

    [Test]
    public void The_score_chart_comes_into_focus_and_leaving_at_the_last_question_gives_the_game_up()
    {
        var learner = Begin(Means.Clicks);
        var dimming = Scenes.Find<TutorialFocusManager>()!.Focuses.Single().canvas!;
        learner.GoOnUntil("tutorial1.round1end.2");
        // For the remark on the scores, the rest is half dimmed and the score display is lifted
        // above the veil. Both must be undone by the next text.
        Assert.That((dimming.Alpha, IsAboveVeil(Table.Scores)), Is.EqualTo((0.5f, true)));
        learner.GoOnUntil(Learner.LastQuestion);
        Assert.That((dimming.Alpha, IsAboveVeil(Table.Scores)), Is.EqualTo((0f, false)));
        // Read while the game still runs, because the save is looked up by this ID once the table
        // has been left.
        var game = Game.Rules.GameID!;

        learner.Press(Learner.ButtonOf("lesson.leave")!);
        Game.RunUntil(() => Game.IsInMenus && Game.Saves.GetSaveForGame(game) is null);
        Host.RunSeconds(2);

        Assert.That(Game.Prompts.OfType<TutorialPrompt>(), Is.Empty);
    }

    [Test]
    public void The_night_does_not_flicker_between_two_remarks()
    {
        var learner = Begin(Means.Keys);
        learner.GoOnUntil("tutorial1.t1end.1");
        Host.SkipsAnimations = false;
        var faintest = 1f;

        Host.Press(Key.Enter);
        for (var frame = 0; frame < 30; frame++)
        {
            Host.RunFrames();
            // Keeps the lowest value of the 30 frames, so that a single lighter frame is enough to
            // fail.
            faintest = Math.Min(faintest, Table.Night);
        }

        Assert.That(faintest, Is.GreaterThan(0.9f));
        // Had the remark not changed, the night would have stayed dark without proving anything.
        // Lit sockets belong to t1end.2, so they show that the change took place.
        Assert.That(AreSocketsLit, "The next remark has not come.");
    }

    [Explicit("Makes pictures to read the texts against.")]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void Pictures_of_all_steps(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        Host.SkipsAnimations = false;
        var learner = Begin(Means.Clicks);
        var taken = 0;
        learner.OnReading = key =>
        {
            // The running number keeps the pictures in the order of the steps, and tells apart
            // those that share the key "large view".
            Pictures.Keep($"tutorial-{width}-{taken++:00}-{key}", Host);
        };
        learner.GoOnUntil(Learner.LastQuestion);
    }

    /// <summary>
    /// After a restart this goes on with the saved lesson, so tests call it a second time to
    /// resume.
    /// </summary>
    private Learner Begin(Means means)
    {
        Game.WhileWaiting = static _ => { };
        Game.Start(Tutorial());
        return new Learner(Game, means);
    }

    /// <summary>
    /// Expects the learner to stand at the last question. His next step answers it, and what
    /// follows must be an ordinary table: no dimming, nothing lit, no prompts left, and the chart
    /// and large view usable again.
    /// </summary>
    private void PlayOnAndExpectAPlainTable(Learner learner, Means means)
    {
        learner.Step();
        var player = new InputPlayer(Game, means);
        player.RunToChoice();
        Host.RunSeconds(1);

        Assert.Multiple(() =>
        {
            Assert.That((Table.Night, Scenes.Find<TutorialFocusManager>()!.Focuses.Single().canvas!.Alpha), Is.EqualTo((0f, 0f)), "dimmed");
            Assert.That(LitAreas().Select(lit => lit.Name), Is.Empty, "lit");
            Assert.That((Table.Prompt.Get<CanvasGroup>()!.Alpha, Finder.FindOrThrow<WylManager>().IsWylEnabled), Is.EqualTo((1f, true)), "prompt and large view");
            Assert.That(Scenes.Find<TricksScoreChartButton>()!.Get<Button>()!.IsUsable);
            Assert.That(Game.Prompts, Is.Empty);
        });
        // Two choices are really played, since a table can look plain and still refuse input. The
        // fixed seed makes the run repeatable.
        Assert.That(player.Play(new Random(1), choices: 2), Has.Count.EqualTo(2));
    }

    /// <summary>
    /// Checks the narrator's panel and portrait against the table: they may cover nothing that is
    /// lit and neither plate, must stay inside the window and must show their words in full. The
    /// key is there for the failure messages.
    /// </summary>
    private void ExpectPanelToBeClear(string key)
    {
        var narrator = Scenes.Find<Narrator>()!.gameObject;
        var parts = narrator.GetAllBelow<Graphic>().Where(part => part.Name is "Narrator" or "Portrait").Select(part => part.Rectangle.ScreenArea).ToList();
        var window = new Rect(Vector2.Zero, Host.ScreenSize);

        Assert.That(LitAreas().Where(lit => parts.Exists(lit.Area.Overlaps)).Select(lit => lit.Name), Is.Empty, $"covered by {key}");
        Assert.That(Enum.GetValues<TableSide>().Where(side => parts.Exists(((RectangleTransform)Table.PlateOf(side).transform).ScreenArea.Overlaps)), Is.Empty, $"plates under {key}");
        // Two opposite corners are enough for an upright rectangle.
        Assert.That(parts.TrueForAll(part => window.Contains(new Vector2(part.Left, part.Bottom)) && window.Contains(new Vector2(part.Right, part.Top))), $"{key} leaves the window");
        Assert.That(narrator.GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty, "cut off");
        Assert.That(narrator.GetAllBelow<Label>().Select(label => label.Text), Has.None.EqualTo(L.LT("tutorial.name")), $"{key} has no lesson");

        // Labels on buttons are left out, since a button's ring naturally surrounds its own label.
        var words = narrator.GetAllBelow<Label>().Where(label => label.GetAbove<Button>() is null).Select(label => label.Rectangle.ScreenArea).ToList();
        Assert.That(narrator.GetAllBelow<Button>().Select(RingRound).Where(ring => words.Exists(ring.Overlaps)), Is.Empty, $"words of {key} under the ring of a button in focus");
    }

    /// <summary>
    /// The area on the screen that a button takes up with the ring of its focus, whether or not it
    /// has the focus now.
    /// </summary>
    private static Rect RingRound(Button button)
    {
        var place = (RectangleTransform)button.transform;
        // The ring's reach is given in the button's own units and scaled to the screen. With a
        // smallest inset of -6 and a button 100 wide that covers 200 on the screen, the area grows
        // by 12.
        return place.ScreenArea.Grown(-Paints.RoundRing.Edges.Min(edge => edge.Inset) * place.ScreenArea.Width / place.Width);
    }

    /// <summary>On the screen: all that lies above the veil, and the large view.</summary>
    private static IEnumerable<(string Name, Rect Area)> LitAreas()
    {
        // Pictures carry a sorting order of their own, while flat graphics get theirs from the
        // canvas they lie on, so the two are sifted separately.
        var cards = Scenes.FindAll<Renderer>().Where(picture => picture.SortingOrder > TableLayers.Veil);
        // Hit areas, empty labels and disabled graphics are left out, because they would count as
        // covered though there is nothing to see.
        var flat = Table.gameObject.GetAllBelow<Graphic>().Where(graphic => graphic is not (HitArea or Label { Text: "" }) && graphic.enabled && IsAboveVeil(graphic));
        var large = Scenes.FindAll<LargeCard>().SelectMany(view => view.gameObject.GetAllBelow<Graphic>());
        return [.. cards.Select(picture => (picture.Name, AreaOf(picture))), .. flat.Concat(large).Select(graphic => (graphic.Name, graphic.Rectangle.ScreenArea))];

        static Rect AreaOf(Renderer picture)
        {
            // For a card the size of its face counts, taken around its middle, and for other
            // pictures their own local area.
            var area = picture is CardRenderer ? Rect.Around(Vector2.Zero, CardLook.Size) : picture.LocalArea;
            // Projects two opposite corners through the camera, which gives the exact area for a
            // picture that stands upright.
            var (low, high) = (OnScreen(area.Left, area.Bottom), OnScreen(area.Right, area.Top));
            return new Rect(low, high - low);

            Vector2 OnScreen(float x, float y) => Camera.Main!.WorldToScreenPoint(picture.transform.PointToWorld(new Vector3(x, y, 0))).XY;
        }
    }

    /// <summary>
    /// The nearest canvas at or above the graphic decides. An order equal to that of the veil does
    /// not count as above it.
    /// </summary>
    private static bool IsAboveVeil(Component flat) => flat.GetAbove<Canvas>()!.Layer.SortingOrder > TableLayers.Veil;

    /// <summary>
    /// The first letter of the suit and the rank, as in "K11", which is also how the tests write
    /// the cards they expect.
    /// </summary>
    private static string NameOf(CardView card) => card.data!.GetOne<CardData>() is var face ? $"{$"{face.Suit}"[0]}{face.Rank}" : "";
}
