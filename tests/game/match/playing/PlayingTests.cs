/*
 * Drives a running match with simulated mouse, finger, keyboard and gamepad input and checks what
 * the table, the prompt and the log do in answer. The tests use the hand and Game.Choice at once,
 * so they rely on PlayingTest having a match that waits for the player. Game.Choice links input
 * and outcome: it is null while nothing is asked, and a test learns whether input was accepted by
 * seeing it change, vanish or stay.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Tricks.Matches;
using zyv.core.match;
using zyv.core;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests.Playing;

public class PlayingTests : PlayingTest
{
    private static readonly Vector2 EmptyTable = new(1100, 200);

    /// <summary>
    /// The camera comes last, so a pan shows as a changed pose. A zoom does not, which is why the
    /// field of view is compared apart.
    /// </summary>
    private static IEnumerable<(Vector3, Quaternion)> Poses =>
        Scenes.FindAll<CardView>().Select(card => card.t).Append(Camera.Main!.transform).Select(place => (place.Position, place.Rotation));

    [Test]
    public void Nothing_pans_or_zooms_and_the_other_mouse_buttons_neither_play_nor_drag()
    {
        Host.SkipsAnimations = false;
        Host.RunSeconds(1);
        // ToList takes the poses down now. The bare query would read the scene again when compared
        // and so could not show a change.
        var (poses, lens, choice, logged) = (Poses.ToList(), Camera.Main!.FieldOfView, Game.Choice, Host.Logged.Count);
        // The entries share the same devices and build on each other: two fingers go down, move
        // and lift over six entries, with the poses compared after each. Moving an entry can break
        // a gesture apart.
        Action[] attempts =
        [
            () => Host.Scroll(EmptyTable, 3),
            () => Host.Scroll(Card("M8"), -3),
            () => Host.Drag(EmptyTable, Table.Ring),
            () => Host.Drag(Table.Ring, EmptyTable),
            () => Host.Click(Card("M8"), PointerButton.Right),
            () => Host.Click(Card("M8"), PointerButton.Middle),
            () => Host.HoldMouse(PointerButton.Right), () => Host.MoveMouse(Table.Ring), () => Host.ReleaseMouse(PointerButton.Right),
            () => Host.PutFinger(EmptyTable), () => Host.PutFinger(Table.Ring, 1),
            () => Host.MoveFinger(EmptyTable * 0.8f), () => Host.MoveFinger(Table.Deck, 1),
            () => Host.LiftFinger(EmptyTable * 0.8f), () => Host.LiftFinger(Table.Deck, 1),
            () => Host.Hold(Key.W, Key.A), () => Host.Release(Key.W, Key.A), () => Host.Hold(Key.S, Key.D),
            () => Host.Push(GamepadAxis.HorizontalRight, 1), () => Host.Push(GamepadAxis.VerticalRight, -1),
        ];

        foreach (var (number, attempt) in attempts.Index())
        {
            attempt();
            Host.RunFrames(3);
            Assert.That(Poses, Is.EqualTo(poses), $"attempt {number}");
        }
        Assert.That((Camera.Main.FieldOfView, Game.Choice), Is.EqualTo((lens, choice)));
        Assert.That(Host.Logged.Skip(logged), Is.Empty);
    }

    [TestCase(Means.Clicks)]
    [TestCase(Means.Drags)]
    [TestCase(Means.Keys)]
    public void A_card_that_may_not_be_played_shakes_and_the_prompt_swells_and_nothing_else_happens(Means means)
    {
        // Losing this trick gives the lead to the computer, which leads a Bell. The hand still
        // holds B1 and B3, so M8 is refused.
        Play(Loser);
        Host.SkipsAnimations = false;
        var (card, choice, logged) = (Card("M8"), Game.Choice, Host.Logged.Count);
        if (means == Means.Keys)
        {
            new InputPlayer(Game, means).Focus(card);
            Host.Press(Key.Enter);
        }
        else if (means == Means.Drags)
        {
            Host.Drag(card, Table.Ring);
        }
        else
        {
            Host.Click(card);
        }

        // After one frame the shake and the swelling must be under way. Half a second later both
        // must be back at exactly 0 and 1, so a remainder of either fails.
        Host.RunFrames(1);
        Assert.That(card.transform.LocalPosition.X, Is.Not.Zero);
        Assert.That(Table.Prompt.transform.LocalScale.X, Is.GreaterThan(1));
        Host.RunSeconds(0.5f);
        Assert.That((card.transform.LocalPosition.X, Table.Prompt.transform.LocalScale.X), Is.EqualTo((0, 1)));
        Assert.That(Game.Choice, Is.SameAs(choice));
        Assert.That(Host.Logged.Skip(logged), Is.Empty);
    }

    [Test]
    public void Input_in_the_opponents_turn_changes_nothing_and_logs_nothing()
    {
        Host.SkipsAnimations = false;
        Pointing.Answer(Id(Loser));
        // Short enough that the computer's turn is still running. The null check below guards
        // this, since later input would meet a real choice.
        Host.RunSeconds(0.3f);

        Host.Click(Card("M8"));
        Host.Drag(Card("B1"), Table.Ring);
        Host.Tap(Card("B3"));
        Host.Press(Key.Enter);
        Host.Press(Key.Enter);
        Host.Press(GamepadButton.South);
        Assert.That(Game.Choice, Is.Null, "The player's turn came too soon for this test.");

        Pointing.RunToChoice();
        Host.RunSeconds(0.5f);
        // Only B2 has left the hand and no selection stands in the new choice, so none of the
        // early input was stored and used later.
        Assert.That((HandNow, Game.Choice!.PreviousSelections.Count), Is.EqualTo(("B1 B3 K5 K7 M8", 0)));
        Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    [Test]
    public void The_prompt_tells_each_turn_once_and_never_speaks_of_the_opponent_when_the_player_is_next()
    {
        Host.SkipsAnimations = false;
        List<string> read = [Table.Prompt.Text];
        Game.WhileWaiting = _ => Read();
        // B3 asks about the decree, null declines, and B1 loses the trick that the computer leads.
        // This gives the eight texts expected below.
        foreach (var card in new[] { "B3", null, "B1" })
        {
            Pointing.Answer(card is null ? null : Id(card));
            Pointing.RunToChoice();
            for (var frame = 0; frame < 15; frame++, Host.RunFrames(1))
                Read();
        }

        const string opponent = "Bob is choosing a card";
        const string follow = "Follow with <style=Bells><sprite name=\"Bells\"> Bells</style>";
        const string taken = "Bob takes it: higher <style=Bells><sprite name=\"Bells\"> Bell</style>";
        Assert.That(read, Is.EqualTo(
            ["Lead any card", "Quorl: you may exchange a card for the decree to set trump", opponent, taken, opponent, follow, $"{taken}. Swan: you lead", "Lead any card"]));

        void Read()
        {
            // Repeats in a row are dropped and empty texts passed over. The opponent's text is
            // expected twice because another text stands between.
            if (Table.Prompt.Text is not "" and var text && text != read[^1])
                read.Add(text);
        }
    }

    [Test]
    public void A_player_who_cannot_follow_is_told_so()
    {
        Game.Leave();
        // The computer holds nothing but Bells. It beats B2 with any of them and must then lead
        // another, while K2 and M2 are left to the player.
        Game.Start(TricksTable.Deal("B2 K2 M2", "B4 B6 B8", people: 1));
        Pointing.RunToChoice();
        Play("B2");
        Assert.That(Table.Prompt.Text, Is.EqualTo("You hold no <style=Bells><sprite name=\"Bells\"> Bells</style>, so play any card"));
    }

    [Test]
    public void A_save_neither_swallows_a_click_or_key_nor_moves_the_focus([Values(Means.Clicks, Means.Keys)] Means means, [Range(0, 3)] int framesLater)
    {
        Host.SkipsAnimations = false;
        var player = new InputPlayer(Game, means);
        if (means == Means.Keys)
            player.Focus(Card("K5"));
        else
            Host.MoveMouse(Card("K5"));
        var focus = Focus;

        Finder.FindOrThrow<VeskMatch>().SaveGame();
        // Input has to arrive while the spinner of the save is up; framesLater moves it by 0 to 3
        // frames from there.
        Game.RunUntil(() => Scenes.FindAll<GenericPrompter>().Any(prompter => prompter.CurrentPrompt is Spinner));
        for (var frame = 0; frame < framesLater; frame++)
        {
            Host.RunFrames(1);
            Assert.That(Focus, Is.EqualTo(focus));
        }

        var choice = Game.Choice!;
        if (means == Means.Keys)
            Host.Hold(Key.Enter);
        else
            Host.Do(new(DeviceAction.MousePressed) { Place = Mouse.Position }, new(DeviceAction.MouseReleased) { Place = Mouse.Position });
        Assert.That(choice.PreviousSelections, Is.EqualTo([Id("K5")]));
    }

    [Test]
    public void A_card_that_has_joined_the_hand_is_pointed_at_only_where_it_shows()
    {
        Game.Leave();
        // K5 brings K4 from the deck into the hand. It joins last, yet it has to lie between K2
        // and K9.
        Game.Start(TricksTable.Deal("K2 K5 K9 K10 K11", "B4 B6 B8 B9 B10", "M6 K4", people: 1));
        Pointing.RunToChoice();
        Play("K5");

        // Each card covers the right side of the one before it, whichever came into the scene last.
        var hand = HandNow.Split(' ').Select(Card).ToList();
        // A point 40 units right of a card's centre lies under its neighbour, so card 0 gives
        // index 1 and so on. The last card has no neighbour and is left out.
        var touched = hand.SkipLast(1).Select(card => RayCasters.Topmost(Camera.Main!.WorldToScreenPoint(card.transform.Position + 40 * Vector3.Right).XY).Target);
        Assert.That(HandNow, Is.EqualTo("K2 K4 K9 K10 K11"));
        Assert.That(touched.Select(target => hand.FindIndex(card => card.gameObject == target)), Is.EqualTo([1, 2, 3, 4]));
    }

    [TestCase(Means.Clicks, "behind others", false)]
    [TestCase(Means.Drags, "behind others", false)]
    [TestCase(Means.Taps, "behind others", false)]
    [TestCase(Means.Clicks, "told of late", false)]
    [TestCase(Means.Clicks, "in front for a while", true)]
    public void A_press_plays_no_card_when_it_brings_a_window_to_the_front_that_was(Means means, string window, bool isPlayed)
    {
        Host.SkipsAnimations = false;
        Host.Focus(false);
        Host.RunSeconds(2);
        // "Behind others" regains the focus right before the press, "told of late" only between
        // press and release, and "in front for a while" half a second before.
        if (window != "told of late")
            Host.Focus(true);
        if (window == "in front for a while")
            Host.RunSeconds(0.5f);

        var choice = Game.Choice;
        if (means == Means.Drags)
            Host.Drag(Card("M8"), Table.Ring);
        else if (means == Means.Taps)
            Host.Tap(Card("M8"));
        else
        {
            Host.MoveMouse(Card("M8"));
            Host.HoldMouse();
            Host.Focus(true);
            Host.ReleaseMouse();
        }

        Assert.That(Game.Choice != choice, Is.EqualTo(isPlayed));
        Host.RunSeconds(0.5f);
        if (!isPlayed)
            Pointing.Answer(Id("M8"));
    }

    [TestCase(0.8f, true)]
    [TestCase(1.1f, false)]
    public void A_hurried_second_click_on_the_Quorl_gives_no_neighbour_away(float pause, bool isStillAsked)
    {
        (Host.SkipsAnimations, Host.FrameLength) = (false, 1 / 60f);
        Host.Click(Card("B3"));
        Host.RunSeconds(pause);
        Assert.That(Game.Choice, Is.Not.Null);

        // The mouse has not moved since the first click. This one is ignored after 0.8 seconds and
        // taken after 1.1, so the limit lies between the two.
        Host.Click(Mouse.Position);
        Assert.That(Game.Choice is not null, Is.EqualTo(isStillAsked));
    }

    [TestCase(0.8f, null, true)]
    [TestCase(1.1f, null, false)]
    [TestCase(0.7f, Key.Right, false)]
    [TestCase(0.7f, Key.Tab, false)]
    public void A_hurried_second_Enter_on_the_Woodcutter_puts_no_neighbour_under_the_deck(float pause, Key? step, bool isStillAsked)
    {
        (Host.SkipsAnimations, Host.FrameLength) = (false, 1 / 60f);
        new InputPlayer(Game, Means.Keys).Answer(Id("K5"));
        Host.RunSeconds(pause);
        Assert.That(Game.Choice, Is.Not.Null);

        // A key that moves the focus lifts the wait: the Enter after it counts at 0.7 seconds,
        // where a bare Enter is still ignored at 0.8.
        if (step is { } key)
            Host.Press(key);
        Host.Press(Key.Enter);
        Assert.That(Game.Choice is not null, Is.EqualTo(isStillAsked));
    }
}
