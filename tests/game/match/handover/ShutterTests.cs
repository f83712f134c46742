/*
 * Tests the screen that covers the table while two people hand one device to each other. A play
 * that passes the turn makes the shutter visible first; later Game.HandOver is set and a
 * confirmation is accepted, after which the hand of the next person lies on the near side.
 * RunToHandOver waits for that second moment, while tests of early input stop at Shutter.Visible.
 * In the deals used here Ann leads first and Bob is Players[1].
 */
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core;

namespace Tests.HandOver;

public class ShutterTests : WatchedTableTest
{
    private static Shutter Shutter => Scenes.Find<Shutter>()!;

    private static List<Recap> Recaps => [.. Shutter.gameObject.GetAllBelow<Recap>()];

    /// <summary>
    /// The order matters to the tests: the heading comes first, then the button, then the request
    /// to look away.
    /// </summary>
    private static string[] Words => [.. Shutter.gameObject.GetAllBelow<Label>().Select(label => label.Text)];

    [Test]
    public void Two_people_play_each_from_the_near_side_by([Values(Means.Clicks, Means.Taps, Means.Keys, Means.Gamepad)] Means means)
    {
        Game.Start(Deal());
        var player = new InputPlayer(Game, means);
        Game.WhileWaiting = _ => { };

        // K4 beats K2, so Ann leads again and the device goes from her to Bob and back.
        foreach (var (name, card) in new[] { ("Ann", "K4"), ("Bob", "K2"), ("Ann", "B2") })
        {
            player.RunToChoice();
            Assert.That(Table.PlateOf(TableSide.You).PlayerName.Text, Is.EqualTo(name));
            // Whoever has to play sits in the local seat, so the two hands change views with each
            // hand-over.
            Assert.That(Card(card).parent, Is.SameAs(Seats.localPlayer.handView));
            player.Answer(Card(card).EntityId());
        }
    }

    [Test]
    public void Each_hand_opens_with_the_focus_on_its_first_playable_card([Values] bool skipsAnimations)
    {
        Host.SkipsAnimations = skipsAnimations;
        Game.Start(TricksTable.Deal("K4 K6 K10 B8", "K2 K8 B4 B6", matchType: "PassAndPlay"));
        var player = new InputPlayer(Game, Means.Keys);
        Game.WhileWaiting = _ => { };

        // Ann leads and her first card is B8. Once she has played K10, Bob must follow with Keys,
        // so his focus belongs on K2 and not on a Bell. K10 beats K8, Ann leads B8, and Bob's
        // first playable card is then B4.
        foreach (var (first, played) in new[] { ("B8", "K10"), ("K2", "K8"), ("B8", "B8"), ("B4", "B6") })
        {
            player.RunToChoice();
            Host.RunFrames(3);
            Assert.That(Card(first).Look.HasFocus, $"{first}, before {played}");
            player.Answer(Card(played).EntityId());
        }
    }

    [Test]
    public void Names_appear_as_they_were_typed()
    {
        // Each name carries the placeholder of the other and an opening tag. Text that was
        // formatted twice would swap the names, and a label that reads markup would swallow the
        // tag.
        var setup = Deal();
        (setup.tricksPlayers![0].name, setup.tricksPlayers[1].name) = ("<b>{1}", "<b>{0}");
        Game.Start(setup);

        RunToHandOver();
        Assert.That(Words, Is.EqualTo(new[] { "Over to <b>{1}", "I am <b>{1}", "<b>{0}, please look away. All cards stay covered until <b>{1} is ready." }));
        Game.RunToChoice();
        Play("K4");
        RunToHandOver();
        Assert.That(Words, Is.EqualTo(new[] { "Over to <b>{0}", "I am <b>{0}", "<b>{1}, please look away. All cards stay covered until <b>{0} is ready." }));
        Assert.That(Shutter.gameObject.GetAllBelow<Label>().Select(label => label.IsRaw), Has.All.True);
    }

    [Test]
    public void Each_of_several_in_a_row_waits_for_its_own_confirmation([Values] bool skipsAnimations)
    {
        Host.SkipsAnimations = skipsAnimations;
        Game.Start(Deal());

        foreach (var (name, card) in new[] { ("Ann", "K4"), ("Bob", "K2"), ("Ann", "B2") })
        {
            RunToHandOver();
            // Waiting without a click shows that this screen does not lift by itself or by the
            // confirmation of the one before.
            Host.RunSeconds(2);
            Assert.That(Words[0], Is.EqualTo($"Over to {name}"));
            Host.Click(Game.HandOver!);
            Game.RunUntil(() => Game.Choice is not null);
            Play(card);
        }
    }

    [TestCase("K2", "Ann took it")]
    [TestCase("K8", "Bob took it")]
    public void It_calls_both_back_once_for_the_last_trick_and_tells_the_one_before(string answer, string verdict)
    {
        var onlooker = Onlooker.Of(Game);
        // With two cards each, the first trick leaves one card in either hand. These are played
        // without a choice, so both people may watch.
        Game.Start(TricksTable.Deal("K4 B8", $"{answer} B4", matchType: "PassAndPlay"));
        var player = new InputPlayer(Game, Means.Keys);
        foreach (var card in new[] { "K4", answer })
        {
            player.RunToChoice();
            Play(card);
        }

        RunToHandOver();
        Assert.That(Words, Has.One.EqualTo("Both may look now").And.One.StartsWith(verdict));
        // Bob answered last and stays on the near side: his B4 lies in the local hand and Ann's B8
        // in the far one, although she may have won the trick.
        Assert.That(Card("B8").parent, Is.SameAs(Seats.opponentPlayer.handView));
        Assert.That(Card("B4").parent, Is.SameAs(Seats.localPlayer.handView));
        Host.Screen.Resize(960, 600, fullScreen: false);
        Host.RunFrames(3);
        Pictures.Keep("hand-over-both", Host);

        player.ConfirmHandOver();
        // Stops at either a second hand-over or the prompt at the end of the round, so that the
        // next line can tell which of them came.
        Game.RunUntil(() => Game.HandOver is not null || Game.Prompts.Any());
        Assert.That(Game.HandOver, Is.Null);
        Assert.That(onlooker.Leaks, Is.Empty);
    }

    /// <summary>
    /// K2 loses to K4, so the lead goes to Ann and Bob's hand is covered. K8 wins and Bob leads. K1
    /// loses as well, but the Swan gives its player the lead, so his hand stays open.
    /// </summary>
    [TestCase("K2", true)]
    [TestCase("K8", false)]
    [TestCase("K1", false)]
    public void A_hand_lies_face_down_as_soon_as_the_verdict_gives_the_lead_to_the_other(string answer, bool isCovered)
    {
        StartAtChoice(TricksTable.Deal("K4 B8 B2", $"{answer} B4 M2", matchType: "PassAndPlay"));
        Play("K4");
        Game.RunToChoice();
        Animate();
        Settle();
        Play(answer);

        // Stops at the first sign of the verdict, because the cards must be covered by then and
        // not just when the shutter closes.
        Game.RunUntil(() => Scenes.Find<Commentary>()!.Verdict is not null);

        Assert.That(Card("B4").Look.IsCovered, Is.EqualTo(isCovered));
    }

    [Test]
    public void Whoever_is_asked_holds_the_device([Range(1, 3)] int seed)
    {
        var setup = ForTwo(seed);
        (setup.DeckType, setup.numCardsToDeal) = (TricksDeckType.GiftsReplaceTreasures, 4);
        Game.Start(setup);

        // RunToChoice is the condition of the loop, so the loop ends when no further choice comes.
        // The same seed serves the deal and the answers.
        for (var random = new Random(seed); Game.RunToChoice(); Game.Play(1, random))
        {
            var offered = Scenes.FindAll<CardView>().First(card => card.EntityId() == Game.Choice!.AvailableSelections[0]);
            // Comparing both at once shows on failure whether the card lay in the wrong hand or
            // was face down.
            Assert.That((offered.parent, offered.Look.IsCovered), Is.EqualTo((Seats.localPlayer.handView, false)));
        }
    }

    [Test]
    public void Nothing_gets_past_it_before_it_is_shut_and_no_double_click_plays_a_card_behind_it()
    {
        StartAtChoice(Deal());
        Animate();
        Settle();
        Play("K4");
        // The shutter is visible but not yet shut, so the click and the key that follow come too
        // early to count.
        Game.RunUntil(() => Shutter.Visible);
        Assert.That(IsAnyCardMoving, Is.False);

        var button = ((Spot)Shutter.Confirmation).Find(Host);
        Host.Click(button);
        Host.Press(Key.Enter);
        RunToHandOver();
        // Full alpha shows that the early input has not begun to lift the shutter.
        Assert.That(CanvasGroup.AlphaAt(Shutter.Confirmation.transform), Is.EqualTo(1));
        Host.Press(GamepadButton.East);

        // This point lies on the button while the shutter is closed and over a card of Bob's hand
        // once it is open, so the same click first confirms and later plays.
        var overHand = button - new Vector2(0, 20);
        Host.Click(overHand);
        Assert.That(Game.HandOver, Is.Null);
        // These clicks come about 0.28, 0.56 and 0.84 seconds after the confirming one and must
        // not play a card. The next, after about 1.12 seconds, does.
        for (var again = 0; again < 3; again++)
        {
            Host.RunSeconds(0.28f);
            Host.Click(overHand);
        }
        Assert.That(Game.Rules.Players[1].Hand.Children, Has.Count.EqualTo(3));

        Host.RunSeconds(0.28f);
        Host.Click(overHand);
        Assert.That(Game.Rules.Players[1].Hand.Children, Has.Count.EqualTo(2));
    }

    /// <summary>
    /// The decree is M6. Exchanging it for B4 makes Bells trump, while M4 leaves Moons as they
    /// were, hence the different endings.
    /// </summary>
    [TestCase("B4", "Bells4", "are trump now")]
    [TestCase("M4", "Moons4", "are still trump")]
    public void It_tells_who_looked_away_how_the_trick_ended_and_of_a_new_decree(string exchanged, string face, string trump)
    {
        StartAtChoice(TricksTable.Deal("K4 B8 B2 B6", "K3 B4 M2 M4", "M6", matchType: "PassAndPlay"));
        // Noted before the exchange, since the recap has to show this old face beside the new one.
        var decree = Seats.decreePileView.views.OfType<CardView>().Single().Look.Face!;
        Play("K4");
        RunToHandOver();
        // Ann has only led, so there is no finished trick to tell Bob about.
        Assert.That(Recaps, Is.Empty);

        Game.RunToChoice();
        Play("K3");
        // K3 brings a second choice, in which Bob names the card to exchange.
        Game.RunToChoice();
        Play(exchanged);
        RunToHandOver();
        // The first recap holds the trick in the order it was played, the second the old decree
        // and then the new one.
        Assert.That(Recaps.Select(FacesOn), Is.EqualTo(new[] { ["Keys4", "Keys3"], new[] { Path.GetFileName(decree.Name), face } }));
        Assert.That(Words, Has.One.StartsWith("Ann took it").And.One.StartsWith("Bob exchanged it").And.One.EndsWith(trump));
        foreach (var (width, height) in new[] { (960, 600), (1280, 800) })
        {
            Host.Screen.Resize(width, height, fullScreen: false);
            Host.RunFrames(3);
            Pictures.Keep($"hand-over-recap-{width}", Host);
        }

        // Bob needn't be told of what he saw himself.
        Game.RunToChoice();
        Play("B2");
        RunToHandOver();
        Assert.That(Recaps, Is.Empty);

        static string[] FacesOn(Recap recap) => [.. recap.gameObject.GetAllBelow<Image>().Select(image => Path.GetFileName(image.Sprite!.Name))];
    }

    /// <summary>
    /// K3 beats K1 within the suit. B3 wins only because exchanging B4 makes Bells trump before the
    /// trick is decided, so both cases end with the Swan's player leading.
    /// </summary>
    [Test]
    public void A_losing_Swan_is_told_whole_beside_a_new_trump([Values("K3", "B3")] string quorl)
    {
        // The smallest size used in this class leaves the least room for the words, so a label
        // that gets truncated shows up here.
        Host.Screen.Resize(960, 600, fullScreen: false);
        StartAtChoice(TricksTable.Deal("K1 B8 B2 B6", $"{quorl} B4 M2 M4", "M6", matchType: "PassAndPlay"));
        foreach (var card in new[] { "K1", quorl })
        {
            Play(card);
            Game.RunToChoice();
        }

        Play("B4");
        RunToHandOver();

        Assert.That(Words, Has.One.StartsWith("Bob took it").And.One.EndsWith("Swan: Ann leads"));
        Assert.That(Shutter.gameObject.GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty);
    }

    /// <summary>
    /// Bob sits on the near side when it is his turn, yet his plate and pips bear the mark of
    /// TableSide.Opponent. The mark belongs to the person and not to the seat.
    /// </summary>
    [Test]
    public void Each_of_the_two_keeps_a_mark_and_a_side_of_the_summary()
    {
        StartAtChoice(Deal());
        Play("K4");
        Game.RunToChoice();
        Assert.That(Table.PlateOf(TableSide.You).PlayerName.Text, Is.EqualTo("Bob"));
        Assert.That(MarkOf(Table.PlateOf(TableSide.You)), Is.SameAs(TableSide.Opponent.Mark()));
        Assert.That(MarkOf(Table.Ring.PipsOf(TableSide.You)[0]), Is.SameAs(TableSide.Opponent.Mark()));
        Assert.That(MarkOf(Table.PlateOf(TableSide.Opponent)), Is.SameAs(TableSide.You.Mark()));
        new InputPlayer(Game, Means.Keys).Focus(InputPlayer.ControlOf(Seats.decreePileView.views.OfType<CardView>().Single().EntityId()!));
        Keep("table");

        // Ann wins with K4 and leads B8. After Bob's B4 one card each is left, so the next
        // hand-over is the one for both and the summary follows it.
        Play("K2");
        Game.RunToChoice();
        Play("B8");
        Game.RunToChoice();
        Play("B4");
        RunToHandOver();
        Host.Click(Game.HandOver!);
        Game.RunUntil(() => Scenes.Find<RoundSummary>() is not null);
        Host.RunSeconds(1);
        // The summary names Ann as the local player although Bob was the last to hold the near
        // side.
        Assert.That(Scenes.Find<RoundSummary>()!.localPlayerName.Text, Is.EqualTo("Ann"));
        Keep("summary");

        // Inactive images are searched too, so a mark that is hidden at the moment is still found.
        static Sprite? MarkOf(Component piece) => piece.GetBelow<Image>(includeInactive: true)!.Sprite;

        void Keep(string name)
        {
            Host.Screen.Resize(960, 600, fullScreen: false);
            Host.RunFrames(3);
            Pictures.Keep($"for-two-{name}", Host);
        }
    }

    [Test]
    public void A_key_that_was_meant_for_the_screen_before_neither_lifts_it_nor_plays_a_card([Values(Means.Keys, Means.Gamepad)] Means means)
    {
        var player = new InputPlayer(Game, means);
        StartAtChoice(Deal());
        Animate();
        Settle();
        player.Answer(Card("K4").EntityId());

        RunToHandOver();
        PressThrice();
        Assert.That(Game.HandOver, Is.Not.Null);

        player.ConfirmHandOver();
        PressThrice();
        // Gives a card that was wrongly played time to leave the hand before the cards are
        // counted.
        Host.RunSeconds(1);
        Assert.That(Game.Rules.Players[1].Hand.Children, Has.Count.EqualTo(3));
        // The same device must work again after the pause, so the ignored presses have not blocked
        // it for good.
        player.Answer(Card("K2").EntityId());

        void PressThrice()
        {
            for (var press = 0; press < 3; press++)
            {
                // The wait comes before the press, so the first one falls 0.13 seconds after
                // whatever happened last and the third after about 0.39.
                Host.RunSeconds(0.13f);
                player.Press(Key.Enter, GamepadButton.South);
            }
        }
    }

    [Test]
    public void It_takes_no_key_from_a_panel_that_has_opened_over_it()
    {
        StartAtChoice(Deal());
        Animate();
        Settle();
        Play("K4");
        Game.RunUntil(() => Shutter.Visible);
        // The panel opens while the shutter is still closing, so the shutter reaches its waiting
        // state underneath it and must not hold back the keys there.
        Finder.FindOrThrow<SettingsButtonBehaviour>().Event_Show();

        RunToHandOver();

        Assert.That(DoubleClickGuard.HoldsKeys, Is.False);
    }

    [Test]
    public void A_large_view_closes_with_it()
    {
        StartAtChoice(Deal());
        Settle();
        // Resting the mouse on a card is what brings up its large view, and the next line waits
        // for that to happen.
        Host.MoveMouse(InputPlayer.ControlOf(Card("B2").EntityId()!));
        Game.RunUntil(() => Scenes.Find<LargeCard>() is not null);

        Play("K4");
        Game.RunUntil(() => Shutter.Visible);

        Assert.That(Scenes.Find<LargeCard>(), Is.Null);
    }

    [Test]
    public void The_game_can_be_left_while_it_waits()
    {
        Game.Start(Deal());
        RunToHandOver();

        Game.Leave();

        // There is nothing to assert: the test passes if leaving throws nothing and a new match
        // still reaches its first choice.
        StartAtChoice(Deal());
    }

    [Explicit("Makes pictures to look at.")]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void Its_picture(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(ForTwo());
        Animate();
        Game.Answer(Game.Choice!.AvailableSelections[0]);
        // The first card may have a power that asks for another choice before the hand-over comes,
        // so choices are answered while the frames go by one at a time.
        while (Game.HandOver is null)
        {
            if (Game.Choice is { } power)
                Game.Answer(power.AvailableSelections[0]);
            Host.RunFrames(1);
        }
        Host.RunSeconds(1);
        Keep("shut");
        Host.Click(Game.HandOver!);
        // The pictures are taken 0.15 and 0.35 seconds after the click, the first in the middle of
        // the opening.
        Host.RunSeconds(0.15f);
        Keep("opening");
        Host.RunSeconds(0.2f);
        Keep("open");

        void Keep(string moment)
        {
            Pictures.Keep($"hand-over-{moment}-{width}", Host);
        }
    }

    /// <summary>
    /// Ann holds K4 B8 B2 and Bob K2 B4 M2. Several tests count on K4 beating K2 and on three cards
    /// in each hand, so a change here reaches them all.
    /// </summary>
    private static TricksMatchInitData Deal() => TricksTable.Deal("K4 B8 B2", "K2 B4 M2", matchType: "PassAndPlay");

    /// <summary>
    /// Waits for the shutter to accept a confirmation, which comes later than Shutter.Visible.
    /// </summary>
    private void RunToHandOver() => Game.RunUntil(() => Game.HandOver is not null);
}
