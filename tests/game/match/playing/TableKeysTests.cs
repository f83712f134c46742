/*
 * Checks steering by keys: where the focus goes on the table, what the key cue says about it, and
 * which keys answer a choice. Steering puts the focus on a card or button, Host.Press then sends
 * single keys, and the tests read Focus, the labels of the cue and Game.Choice. The first key
 * after other input only brings the focus into view, so a test that counts key presses has to
 * spend one before.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Table;
using tricks.match;

namespace Tests.Playing;

public class TableKeysTests : PlayingTest
{
    private InputPlayer Steering => new(Game, Means.Keys);

    [Test]
    public void The_decree_stays_in_its_place_and_wears_the_focus_above_its_halo()
    {
        var decree = Table.Decree.Anchor.GetBelow<CardControl>()!;

        Steering.Focus(decree);
        Host.RunSeconds(0.5f);

        Assert.That((decree.Card.Look.HasFocus, decree.Card.Look.Picture.transform.LocalPosition), Is.EqualTo((true, Vector3.Zero)));
        Assert.That(decree.Card.Look.Picture.SortingOrder, Is.GreaterThan(TableLayers.OnCards));
        KeepPicture("focus-on-decree");
    }

    // After the lost trick the Bells 1 and 3 are on offer, and the computer has led its 8.
    [TestCase(Loser, "Right Right Left", "B1 B3 B1")]
    [TestCase(Loser, "Down Right Right Right Up", "K5 K7 M8 K5 B3")]
    [TestCase(Loser, "Up Left Left Down", "B8 M6 B8 B3")]
    [TestCase("B3", "Left Up Down", "M8 Keep M8")]
    [TestCase(Loser, "Left Up Down Down Right Right Up", "B1 B8 B1 K5 K7 M8 B1")]
    [TestCase("B3", "Up Up Right Down Down", "Keep M6 B3 Keep B1")]
    public void Left_and_right_go_round_a_row_and_up_and_down_reach_every_open_card(string before, string keys, string way)
    {
        Play(before);
        // This key only shows the focus, so that each key in the list moves it.
        Host.Press(Key.Right);
        Steering.Focus(Card(before == Loser ? "B3" : "B1"));

        // Nothing is pressed until Join runs through the query, once and in order. In the first
        // case B3 goes round to B1, on to B3 and back to B1.
        var passed = keys.Split(' ').Select(key =>
        {
            Host.Press(Enum.Parse<Key>(key));
            // Only the first word counts, which gives "Keep" for the way to keep the decree.
            return Focus!.Split(' ')[0];
        });
        Assert.That(string.Join(' ', passed), Is.EqualTo(way));
    }

    [TestCase(Loser, "B3", "Play", "Table")]
    [TestCase("B3", "K5", "Exchange", "Keep the decree")]
    [TestCase("K5", "B3", "Put under", "Table")]
    public void The_cue_says_what_enter_and_up_will_do(string before, string focus, string enter, string up)
    {
        Play(before);
        Steering.Focus(Card(focus));
        Host.RunSeconds(0.5f);

        var words = Scenes.Find<KeyCue>()!.gameObject.GetAllBelow<Label>().Select(label => label.Text);
        // The comparison keeps the order of the labels, so a cue with the right words in another
        // order fails.
        Assert.That(words, Is.EqualTo(new[] { "Choose", "Enter", enter, up, "V", "Read card" }));
        KeepPicture($"cue-{before}");
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void While_a_card_is_read_the_cue_names_the_way_back(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        Steering.Focus(Card("K5"));
        Host.Press(Key.V);
        Host.RunSeconds(0.5f);

        var words = Scenes.Find<KeyCue>()!.gameObject.GetAllBelow<Label>().Select(label => label.Text);
        Assert.That(words, Is.SupersetOf(new[] { "V", "Close" }).And.Not.Contains("Read card"));
        KeepPicture($"cue-reading-{width}");
    }

    [Test]
    public void On_a_button_the_cue_says_how_to_press_it_and_how_to_come_back_and_the_button_tells_its_name()
    {
        var chart = Scenes.Find<TricksScoreChartButton>()!.Get<Button>()!;
        Steering.Focus(Card("K5"));
        // The name exists only while the button has the focus, so there is no label before.
        Assert.That(chart.GetBelow<Label>(), Is.Null);

        Steering.Focus(chart);
        Host.RunSeconds(0.5f);

        Assert.That(chart.GetBelow<Label>()!.Text, Is.EqualTo("Score chart"));
        var words = Scenes.Find<KeyCue>()!.gameObject.GetAllBelow<Label>().Select(label => label.Text);
        Assert.That(words, Is.EqualTo(new[] { "Choose", "Enter", "Press", "Cards" }));
        KeepPicture("cue-button");
    }

    [Test]
    public void A_covered_hand_leaves_no_focus_and_opens_at_its_first_playable_card([Values("K7", "M8")] string left)
    {
        var hand = Table.HandOf(TableSide.You).GetBelow<PileManner>()!;
        Steering.Focus(Card(left));

        hand.ShowsFaces = false;
        Host.RunFrames(3);
        Host.Press(Key.Up);
        Assert.That(Focus, Is.Null);

        hand.ShowsFaces = true;
        Host.RunFrames(3);
        // B1 comes up whether K7 or M8 was left, so the old place is not remembered.
        Assert.That(Focus, Is.EqualTo("B1"));
    }

    [Test]
    public void The_first_key_only_shows_the_focus_and_that_is_on_an_offered_card()
    {
        Steering.Focus(Card("M8"));
        Play(Loser);
        var choice = Game.Choice;

        // M8 is not on offer after the lost trick, so Enter must show the focus on B3 and leave
        // the choice unanswered.
        Host.Press(Key.Enter);
        Assert.That((Focus, Game.Choice), Is.EqualTo(("B3", choice)));
        Assert.That(Card("B3").GetAbove<CardView>()!.Look.HasFocus);
        KeepPicture("playing-focus");
    }

    [Test]
    public void The_focus_stays_in_the_hand_in_every_frame_and_each_offer_brings_it_to_a_playable_card()
    {
        Host.SkipsAnimations = false;
        Steering.Answer(Id(Loser));
        Game.RunUntil(() =>
        {
            // Checked at each poll until the next choice. Hand is the whole starting hand, so a
            // focus still on the played card passes, but none at all fails.
            Assert.That(Hand.Split(' '), Does.Contain(Focus));
            return Game.Choice is not null;
        });
        Assert.That(Focus, Is.AnyOf("B1", "B3"));
    }

    [Test]
    public void Without_an_offer_the_whole_hand_is_one_row()
    {
        Host.SkipsAnimations = false;
        Steering.Answer(Id("M8"));
        Host.RunFrames(3);
        // No choice is pending yet, and M8 has left the end of the row, so Right goes round to B1.
        Host.Press(Key.Right);
        Assert.That((Game.Choice, Focus), Is.EqualTo(((object?)null, "B1")));
    }

    [Test]
    public void Escape_and_the_back_button_answer_nothing([Values("", "B3")] string before)
    {
        Play(before, Steering);
        // B3 leaves a question that may be declined. A key that declined it would change
        // Game.Choice.
        var choice = Game.Choice;
        Host.Press(Key.Escape);
        Host.Press(GamepadButton.East);
        Host.RunFrames(3);
        Assert.That(Game.Choice, Is.SameAs(choice));
    }
}
