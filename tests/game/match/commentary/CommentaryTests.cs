/*
 * Checks what the table tells in words: the prompt, the note on the previous trick, the captions
 * of powers, the round and the shutter between two people, and how long a verdict stays. A test
 * deals chosen hands through BeginWith, which turns animations on once the first choice is open.
 * It then answers by card name, mostly through PromptAfter, and reads the labels without their
 * markup. Where time matters it is game time, measured up to the first moving card or added up per
 * text. Cards are named by suit letter and rank, and the decree M6 makes Moons trump at the start.
 */
using System.Text.RegularExpressions;
using offlineChallenges;
using Stage;
using Stage.UI;
using Tricks.Matches;
using Tricks.Motion;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core;

namespace Tests;

/// <summary>In game time. Moons are trump.</summary>
public sealed class CommentaryTests : WatchedTableTest
{
    private static string Said => WithoutChips(Table.Prompt);

    /// <summary>Of the trick before, apart from the prompt.</summary>
    private static string? Noted => Table.PreviousTrick.Words;

    /// <summary>
    /// The label is found by the name of its parent object, so renaming that object in the scene
    /// breaks this.
    /// </summary>
    private static string Round => Table.gameObject.GetAllBelow<Label>().First(label => label.transform.Parent!.gameObject.Name == "Round").Text;

    /// <summary>
    /// Needs the shutter in the scene, so the tests wait for Game.HandOver before they read it.
    /// </summary>
    private static IEnumerable<string> OnShutter => Scenes.Find<ShutterLook>()!.gameObject.GetAllBelow<Label>().Select(WithoutChips);

    /// <summary>
    /// The cases give the lead, the computer's hand, the verdict and the seconds it rests. In the
    /// seventh, Bob's B7 beats B1 and takes the treasure's point, but the Swan gives you the lead,
    /// so it is your plate that must be lit.
    /// </summary>
    [TestCase("B10", "B4 K8 K10", "You take it: higher Bell", 0.8)]
    [TestCase("B10", "M2 M4 M8", "Bob takes it: Moons are trump", 0.8)]
    [TestCase("B2", "K6 K8 K10", "You take it: Bells led, no trump played", 1.3)]
    [TestCase("B9", "B10 K8 K10", "You take it: a lone Witch is trump", 1.3)]
    [TestCase("B9", "M10 M11", "Bob takes it: a higher trump than the Witch", 1.3)]
    [TestCase("M9", "B9 K9", "You take it: Moons are trump. Two Witches: each keeps her suit", 1.3)]
    [TestCase("B1", "B7 K8 K10", "Bob takes it: higher Bell. Treasure: 1 point. Swan: you lead", 1.6)]
    [TestCase("M1", "B4 K8 K10", "You take it: Moons are trump", 0.8)]
    [TestCase("M7", "B7 K7", "You take it: Moons are trump. Treasures: 2 points", 1.3)]
    public void A_resting_trick_is_explained_for_as_long_as_that_takes_to_read_and_only_the_next_leaders_plate_is_lit(
        string lead, string computers, string verdict, double rest)
    {
        // Both hands must be of one size. "M10 M11" has one space and so two cards, and Ann gets
        // "B9 K2" against it.
        BeginWith(Dealt(computers.Count(' ') == 1 ? $"{lead} K2" : $"{lead} K2 K4", computers));
        Play(lead);
        TimeUntil(() => Said.Contains(" it: "));
        Host.RunSeconds(0.5f);

        var isYours = verdict.StartsWith("You") || verdict.EndsWith("you lead");
        Assert.That((Said, Table.PlateOf(TableSide.You).IsLit(), Table.PlateOf(TableSide.Opponent).IsLit()), Is.EqualTo((verdict, isYours, !isYours)));
        // The half second that has already run is added again, so the sum counts from the moment
        // the verdict appeared.
        Assert.That(0.5 + TimeUntil(() => IsAnyCardMoving), Is.EqualTo(rest).Within(0.1));
    }

    [Test]
    public void In_a_first_game_it_lies_there_a_little_longer()
    {
        // Undoes what Achieve has set up, so Ann counts as new. The same B10 over B4 rests for 0.8
        // seconds in the cases above and for 1.1 here.
        Finder.FindOrThrow<OfflineChallenges>().ChallengesByID[1012].Load(0, 0, 0);
        BeginWith(Dealt("B10 K2 K4", "B4 K8 K10"));
        Play("B10");
        TimeUntil(() => Said.Contains(" it: "));

        Assert.That(TimeUntil(() => IsAnyCardMoving), Is.EqualTo(1.1).Within(0.1));
    }

    [Test]
    public void The_tutorial_leaves_more_time_to_read_also_when_its_game_is_played_on()
    {
        BeginWith(TricksTable.Deal("B10 K8 K10", "B4 K2 K4", people: 1, matchType: "Tutorial"));
        Dictionary<Verdict, (bool IsLesson, double Seconds)> rests = [];
        Game.WhileWaiting = game =>
        {
            game.DismissPrompts();
            // Adds a frame to the verdict on show while no card moves, which gives its resting
            // time. Round 1 counts as the lesson, later rounds as the game played on.
            if (Finder.FindOrThrow<Commentary>().Verdict is { } verdict && !IsAnyCardMoving)
                rests[verdict] = (Round == "Round 1", rests.GetValueOrDefault(verdict).Seconds + Host.FrameLength);
        };

        Game.Play(12);

        Assert.That(ShortestAndLongest(isLesson: true), Is.EqualTo((2.4, 2.4)).Within(0.1));
        // These are the 0.8 and 1.6 seconds of the shortest and longest cases above, with 0.3
        // added to both.
        Assert.That(ShortestAndLongest(isLesson: false), Is.EqualTo((1.1, 1.9)).Within(0.1));

        (double, double) ShortestAndLongest(bool isLesson)
        {
            var seconds = rests.Values.Where(rest => rest.IsLesson == isLesson).Select(static rest => rest.Seconds).ToList();
            return (seconds.Min(), seconds.Max());
        }
    }

    [Test]
    public void Two_people_are_called_by_their_names_as_typed_and_the_one_who_looked_away_reads_it_on_the_shutter()
    {
        // The name holds a tag and a format placeholder, and both must come out as typed. The
        // expected text has its opening bracket escaped as "<lt>", which WithoutChips leaves in
        // place.
        var setup = TricksTable.Deal("B1 K2 K4", "B7 K8 K10", "M6", people: 2, matchType: "PassAndPlay");
        (setup.tricksPlayers![0].name, setup.tricksPlayers[1].name) = ("<b>{0}", "Ben");
        BeginWith(setup);
        Play("B1");
        Game.RunToChoice();
        Play("B7");
        TimeUntil(() => Said.Contains(" it: "));

        Assert.That(Said, Is.EqualTo("Ben takes it: higher Bell. Treasure: 1 point. Swan: <lt>b>{0} leads"));

        Game.RunUntil(() => Game.HandOver is not null);
        // Ann looked away while Ben answered her lead, so the shutter tells her the outcome. At
        // the next one her K2 has just been led and there is no new trick for Ben to hear of.
        Assert.That(OnShutter, Has.One.StartWith("Ben took it"));
        Game.RunToChoice();
        Play("K2");
        Game.RunUntil(() => Game.HandOver is not null);
        Assert.That(OnShutter, Has.None.Contain("took it"));
    }

    [TestCase("B3", "Bob is choosing the decree")]
    [TestCase("B5", "Bob is putting a card under the deck")]
    public void The_computers_power_is_told_while_it_chooses(string answer, string remark)
    {
        BeginWith(Dealt("B10 K2 K4", $"{answer} K8 K10", deck: "M6 K6"));
        Play("B10");

        Assert.That(TimesOfAllSaidUntil(() => Game.Choice is not null), Does.ContainKey(remark));
    }

    [Test]
    public void The_opponent_is_named_even_where_a_language_has_the_same_words_for_the_players_own_question()
    {
        // Both questions now read alike, so a table that told them apart by their translated text
        // would show "Choosing" for Bob too.
        L.Localizer.SetPairs(new[] { TricksPrompts.PickLeadCard, TricksPrompts.OpponentDeciding }.ToDictionary(key => key.ToLowerInvariant(), _ => "Choosing"));
        BeginWith(Dealt("B2 K2 K4", "B4 K8 K10"));
        Assert.That(Said, Is.EqualTo("Choosing"));

        Play("B2");
        Game.RunUntil(() => Noted is not null);
        Assert.That(Said, Is.EqualTo("Bob is choosing a card"));
    }

    /// <summary>
    /// No card given means that Ann keeps the decree M6. With K4 she lays it down as the new
    /// decree, and Keys become trump.
    /// </summary>
    [TestCase(null, "Ann kept the decree. Follow with Bells")]
    [TestCase("K4", "Ann changed trump to Keys. Follow with Bells")]
    public void Who_follows_a_quorl_is_told_what_it_did_and_only_in_that_trick(string? given, string prompt)
    {
        BeginWith(TricksTable.Deal("B3 B2 K2 K4", "B4 B6 B8 B10", "M6", people: 2, matchType: "PassAndPlay"));

        Assert.That(PromptAfter("B3", given), Is.EqualTo(prompt));
        // B4 beats B3, so Bob leads the next trick with B6. Ann is asked to follow, and nothing is
        // said of the quorl any more.
        Assert.That(PromptAfter("B4", "B6"), Is.EqualTo("Follow with Bells"));
    }

    [Test]
    public void An_exchange_that_leaves_trump_as_it_was_says_so()
    {
        BeginWith(TricksTable.Deal("B10 K2 K4 B2", "M3 M8 K8 K10", "M6", people: 2, matchType: "PassAndPlay"));
        PromptAfter("B10", "M3");
        // M8 takes the place of M6. Both are Moons, so trump stays and the verdict has to say so.
        Game.Answer(Card("M8").EntityId());
        TimeUntil(() => Said.Contains(" it: "));

        Assert.That(Said, Is.EqualTo("Bob takes it: Moons are still trump. Bob exchanged the decree"));
    }

    /// <summary>
    /// Bob answers B10 with the first card of his hand and then makes K6 the decree. K3 thereby
    /// becomes a trump and wins, while B3 remains a lower Bell and loses.
    /// </summary>
    [TestCase("K3 K6 K8 K10", "Bob takes it: Keys are trump now", "Bob changed trump to Keys. ")]
    [TestCase("B3 K6 K8 K10", "You take it: higher Bell. Bob changed trump to Keys", "Bob changed trump to Keys. Lead any card")]
    public void A_quorl_that_follows_and_changes_trump_is_told_until_the_player_has_played(string others, string verdict, string question)
    {
        BeginWith(TricksTable.Deal("B10 K2 K4 B2", others, "M6", people: 2, matchType: "PassAndPlay"));
        PromptAfter("B10", others[..2]);
        Game.Answer(Card("K6").EntityId());
        TimeUntil(() => Said.Contains(" it: "));
        // Two people are called by name here, so "You take it" can't match. The comparison starts
        // at the colon, where the reason begins.
        Assert.That(Said, Does.EndWith(verdict[verdict.IndexOf(':')..]));

        Game.RunToChoice();
        Settle();
        var othersLead = verdict.StartsWith("Bob");
        // If Bob took the trick, he must lead K8 before Ann is asked anything. Otherwise the
        // question is already hers.
        Assert.That(othersLead ? PromptAfter("K8") : Said, Does.StartWith(question));
        // Ann has now played once since the change and faces Bob's K10, so the remark must be
        // gone.
        Assert.That(othersLead ? PromptAfter("K2", "K10") : PromptAfter("K2", "K8", "K10"), Is.EqualTo("Follow with Keys"));
    }

    [Test]
    public void The_computers_new_trump_still_stands_there_when_the_player_is_asked_again()
    {
        // B3 is Bob's one Bell, so he has to follow with it, and nine of his other cards are Keys.
        BeginWith(Dealt("B10 K2 B2 B4 B6 B8 M2 M4 M8 M10 M11", "B3 K1 K4 K5 K6 K7 K8 K9 K10 K11 M1", deck: "M6 B1 K3"));

        Assert.That(PromptAfter("B10"), Does.StartWith("Bob changed trump to Keys. "));
    }

    [Test]
    public void A_monarch_that_follows_has_no_caption_and_the_verdict_waits_beside_the_next_question()
    {
        BeginWith(Dealt("B9 K2 K4", "B11 K8 K10"));
        Play("B9");
        TimeUntil(() => Said.Contains(" it: "));
        Assert.That(Table.PlaceOf(TableSide.Opponent).Power.Text, Is.Empty);

        Game.RunToChoice();
        Settle();
        // The prompt has moved on, and the verdict now stands in the note, in the past tense.
        Assert.That((Said, Noted), Is.EqualTo(("Lead any card", "You took it: a lone Witch is trump")));
    }

    /// <summary>
    /// Bob leads next in both cases, once because his B4 won and once because his B1 lost, so Ann
    /// is asked to follow with Keys either way.
    /// </summary>
    [TestCase("B2 K2 K4", "B4 K8 K10", "4 over 2", "Bob took it: higher Bell")]
    [TestCase("B10 K2 K4", "B1 K8 K10", "10 over 1", "You took it: higher Bell<br>Swan: Bob leads")]
    public void A_gathered_trick_is_noted_apart_from_the_prompt_until_the_next_is_taken_also_after_a_break(string own, string computers, string cards, string past)
    {
        var setup = Dealt(own, computers);
        BeginWith(setup);
        Play(own.Split(' ')[0]);

        Game.RunUntil(() => Noted is not null);
        Assert.That(Said, Is.EqualTo("Bob is choosing a card"));
        Game.RunToChoice();
        Assert.That((Said, Noted), Is.EqualTo(("Follow with Keys", past)));

        Game.Restart();
        // The same setup goes on with the save. Restart has made a new host, so BeginWith must
        // also set the frame length again.
        BeginWith(setup);
        Assert.That((Said, Noted), Is.EqualTo(("Follow with Keys", past)));
        Assert.That(Table.PreviousTrick.gameObject.GetAllBelow<Label>().Select(WithoutChips), Has.One.EqualTo($"Previous trick: {cards}"));

        Play("K2");
        Game.RunUntil(() => Said.Contains(" it: "));
        Assert.That(Noted, Is.Null);
    }

    [Test]
    public void The_card_that_a_woodcutter_has_drawn_is_named_and_tagged_until_one_is_put_under_also_after_a_break()
    {
        // Behind the decree M6 the deck holds just K11, so the card drawn is known.
        var setup = Dealt("B5 K2 K4", "B4 K8 K10", deck: "M6 K11");
        BeginWith(setup);

        Assert.That(PromptAfter("B5"), Does.StartWith("You drew the 11 of Keys"));
        Assert.That(CardsInSight.Where(IsTagged), Is.EqualTo([Card("K11")]));

        Game.Restart();
        BeginWith(setup);
        Assert.That(Said, Does.StartWith("You drew the 11 of Keys"));
        Assert.That(CardsInSight.Where(IsTagged), Is.EqualTo([Card("K11")]));

        PromptAfter("K2");
        Assert.That(CardsInSight.Where(IsTagged), Is.Empty);

        static bool IsTagged(CardView card) => card.GetBelow<Label>()?.Text == "new";
    }

    [Test]
    public void A_treasure_that_brings_the_goal_makes_the_round_the_last_which_is_still_played_out()
    {
        var setup = Dealt("B10 K2 K4", "B7 K8 K10");
        // One point short of the goal, so the treasure B7 that B10 takes is what reaches it.
        setup.tricksPlayers![0].startingPoints = setup.victoryScore - 1;
        BeginWith(setup);
        Assert.That(Round, Is.EqualTo("Round 1"));
        Play("B10");
        TimeUntil(() => Said.Contains(" it: "));
        Assert.That(Said, Is.EqualTo("You take it: higher Bell. Treasure: 1 point. Goal reached: last round"));

        Game.RunToChoice();
        Settle();
        Assert.That((Said, Round), Is.EqualTo(("Lead any card", "Last round")));
    }

    [Test]
    public void The_last_trick_is_announced_and_given_its_time_and_its_swan_leads_nothing()
    {
        BeginWith(Dealt("B10 K8", "B4 K1"));
        Play("B10");

        var times = TimesOfAllSaidUntil(() => Game.Prompts.Any());

        // The lookup throws if the text was never shown, so this checks the exact words as well as
        // their time. The verdict below must likewise come without a word on Bob's Swan, K1.
        Assert.That(times["Last trick: the cards play themselves"], Is.GreaterThan(1.3));
        Assert.That(times["You take it: higher Key"], Is.GreaterThan(Timing.NotableTrickRests));
    }

    [Test]
    public void A_new_round_looks_back_at_no_trick_of_the_last()
    {
        BeginWith(Dealt("B10 K8 K10", "B4 K2 K4"));
        PromptAfter("B10");
        Assert.That(Noted, Is.Not.Null);

        // With three cards each, the last trick plays itself after this second answer, and the
        // next choice comes in round 2.
        PromptAfter("K8");
        Assert.That((Round, Noted), Is.EqualTo(("Round 2", (string?)null)));
    }

    [TestCase("B10 K5", "B4 K9", "", "Trump, if she is the only Witch")]
    [TestCase("B10 K1", "B4 K7", "", "A point for the trick's winner")]
    public void In_the_last_trick_only_powers_that_still_act_are_told(string own, string computers, string ownCaption, string computersCaption)
    {
        BeginWith(Dealt(own, computers, deck: "M6 M2"));
        Play("B10");
        // The first trick's verdict fits the text too. Waiting for the second card, "K5" or "K1",
        // to lie in the play area makes sure that it is the last trick.
        Game.RunUntil(() => Said.Contains(" it: ") && Table.PlaceOf(TableSide.You).IsTaken && Card(own[4..]).parent == Seats.localPlayer.playAreaView);

        Assert.That((Table.PlaceOf(TableSide.You).Power.Text, Table.PlaceOf(TableSide.Opponent).Power.Text), Is.EqualTo((ownCaption, computersCaption)));
    }

    [Test]
    public void The_last_trick_says_what_becomes_of_a_Woodcutters_draw()
    {
        BeginWith(Dealt("B10 K5", "B4 K2", deck: "M6 M2"));
        Play("B10");

        Assert.That(TimesOfAllSaidUntil(() => Game.Prompts.Any())["Last trick: your Woodcutter's draw goes straight back"], Is.GreaterThan(1.3));
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [Explicit("Only makes pictures.")]
    public void Picture_a_round(int width, int height)
    {
        var setup = Dealt("B10 B1 K3 K4 K6 K5 K7 K9 M1 M2 M3 M4 M5", "B4 B7 K8 K10 K11 K2 K1 M7 M9 M8 M10 M11 B11", deck: "M6 B2 B3");
        (setup.gameType, setup.rulesDescription, setup.tricksPlayers![0].winCondition) = ("Challenge", "challenges.14.table", TricksWinCondition.AlsoNeedOneHumbleRound);
        setup.tricksPlayers[1].name = "Computer";
        BeginWith(setup);
        // K5 draws B2, and the first picture is taken while the question which card to put under
        // is still open. K4 then answers it.
        PromptAfter("K5");
        Host.Screen.Resize(width, height, fullScreen: false);
        Keep("drawn");
        Game.Answer(Card("K4").EntityId());
        TimeUntil(() => Said.Contains(" it: "));
        Keep("verdict");
        Game.RunToChoice();
        Keep("next");
        Game.Play(9, new Random(2));
        Keep("later");

        void Keep(string name)
        {
            Host.RunSeconds(0.6f);
            Pictures.Keep($"commentary-{name}-{width}x{height}", Host);
        }
    }

    /// <summary>
    /// Drops sprites together with the space after them, and style tags but not what they enclose.
    /// Other markup stays, which is why expected texts contain "&lt;br&gt;" and "&lt;lt&gt;".
    /// </summary>
    private static string WithoutChips(Label label) => Regex.Replace(label.Text, "<sprite[^>]*> |</?style[^>]*>", "");

    /// <summary>
    /// Gives the answers in turn, whoever is asked, and returns the prompt at the choice after the
    /// last. Null answers without a card. A named card must be in sight exactly once, or Card
    /// throws.
    /// </summary>
    private string PromptAfter(params string?[] answers)
    {
        foreach (var card in answers)
        {
            Game.Answer(card is null ? null : Card(card).EntityId());
            Game.RunToChoice();
            Settle();
        }
        return Said;
    }

    /// <summary>
    /// Adds a frame's length to the text on show whenever the condition is asked, before it is
    /// checked. A text that comes back adds to its earlier time, and one that never came has no
    /// entry.
    /// </summary>
    private Dictionary<string, float> TimesOfAllSaidUntil(Func<bool> condition)
    {
        Dictionary<string, float> times = [];
        Game.RunUntil(() =>
        {
            times[Said] = times.GetValueOrDefault(Said) + Host.FrameLength;
            return condition();
        });
        return times;
    }

    /// <summary>
    /// Animate comes last, so that a fresh game reaches its first choice without waiting for the
    /// deal, and what follows runs at sixty frames a second.
    /// </summary>
    private void BeginWith(TricksMatchInitData setup)
    {
        StartAtChoice(setup);
        Settle();
        Animate();
    }
}
