/*
 * Checks the large view of a card: when it opens, what it shows, and what closes it for mouse,
 * finger, keys and gamepad. Shown reads the view from the scene and is null when there is none;
 * Rest, Inspect and Open bring it up by pointer or by key. A pointer opens it by resting for
 * Timing.PointerRestsBeforeLargeView, keys and gamepad by a named key on the focused card, and
 * several tests depend on that difference.
 */
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests.Playing;
using Tricks.Matches;
using Tricks.Motion;
using Tricks.Table;
using zyv.core;

namespace Tests.Previewing;

public sealed class CardPreviewTests : PlayingTest
{
    /// <summary>Seconds after which a card under a pointer is shown large.</summary>
    private const float LongEnough = Timing.PointerRestsBeforeLargeView + 0.1f;

    /// <summary>The name of the face that is shown large.</summary>
    private static string? Shown => Path.GetFileName(Scenes.FindAll<LargeCard>().SingleOrDefault()?.Face.Sprite!.Name);

    /// <summary>What can be read of the trick before. The plate of a power would lie over it.</summary>
    private List<Label> Note => Table.PreviousTrick.gameObject.GetAllBelow<Label>();

    private static SceneObject Cue => Scenes.Find<KeyCue>()!.transform.Find("Rows")!.gameObject;

    [Test]
    public void It_comes_after_a_rest_shows_one_card_at_a_time_and_tells_whose_it_is()
    {
        List<string> heard = [];
        var logged = Host.Logged.Count;
        Finder.FindOrThrow<WylManager>().OnWylBegin += id => heard.Add($"begin {id}");
        Finder.FindOrThrow<WylManager>().OnWylEnd += id => heard.Add($"end {id}");

        Host.MoveMouse(Card("K7"));
        // Stops 0.1 seconds short of the limit; the next 0.15 seconds pass it by 0.05.
        Host.RunSeconds(Timing.PointerRestsBeforeLargeView - 0.1f);
        Assert.That(Shown, Is.Null);
        Host.RunSeconds(0.15f);
        Assert.That(Shown, Is.EqualTo("Keys7Gift"));
        // K7 has a power, so the view gets a title and the note is gone. M8 below has none and
        // leaves the note's two labels in place.
        Assert.That((Scenes.Find<LargeCard>()!.Title.Text, Note.Count), Is.EqualTo(("Gift", 0)));
        KeepPicture("large-view-gift");

        Rest("M8");
        Assert.That(Shown, Is.EqualTo("Moons8"));
        Assert.That((Scenes.Find<LargeCard>()!.Title.IsActiveAndEnabled, Note.Count), Is.EqualTo((false, 2)));

        Host.MoveMouse(Vector2.Zero);
        Assert.That(Shown, Is.Null);
        // Each begin is followed by its own end before the next begin, so no two cards are open at
        // once.
        Assert.That(heard, Is.EqualTo(new[] { $"begin {Id("K7")}", $"end {Id("K7")}", $"begin {Id("M8")}", $"end {Id("M8")}" }));
        Assert.That(Host.Logged.Skip(logged), Is.Empty);
    }

    [Test]
    public void The_decree_and_a_played_card_have_one_and_a_covered_card_has_none()
    {
        Play(Loser);
        var played = Table.PlaceOf(TableSide.Opponent).Anchor.GetBelow<CardLook>()!;
        var covered = Table.HandOf(TableSide.Opponent).GetBelow<CardLook>()!;

        foreach (var card in new[] { played, Table.Decree.Anchor.GetBelow<CardLook>()!, covered })
        {
            Host.MoveMouse(Camera.Main!.WorldToScreenPoint(card.transform.PointToWorld(new Vector3(0, card == covered ? -80 : 0, 0))).XY);
            Host.RunSeconds(LongEnough);
            // A covered card has no face, and GetFileName gives null for null, so the same line
            // demands that nothing is shown for it.
            Assert.That(Shown, Is.EqualTo(Path.GetFileName(card.Face?.Name)));
            var words = Scenes.Find<LargeCard>()?.gameObject.GetAllBelow<Label>().Select(label => label.Text) ?? [];
            Assert.That(words.Contains("The decree: its suit is trump"), Is.EqualTo(card.transform.IsAtOrBelow(Table.Decree.Anchor)));
            if (words.Any())
                KeepPicture("large-view-decree");
        }
    }

    [TestCase(Means.Clicks)]
    [TestCase(Means.Drags)]
    public void A_card_that_comes_under_a_resting_mouse_is_shown_only_when_that_moves(Means means)
    {
        Host.SkipsAnimations = false;
        var player = new InputPlayer(Game, means);
        // B3 asks for a card to exchange, so in this case K5 goes to the decree's place and not
        // into a trick.
        if (means == Means.Drags)
            Play("B3", player);

        // The neighbour closes the gap, or the card itself becomes the decree.
        player.Answer(Id("K5"));
        // Looks twenty times over two seconds, since the view must not open even for a moment.
        for (var frame = 0; frame < 20; frame++, Host.RunSeconds(0.1f))
            Assert.That(Shown, Is.Null);

        Host.MoveMouse(Mouse.Position + new Vector2(0, 12));
        Host.RunSeconds(5);
        Assert.That(Shown, Is.Not.Null);
    }

    [Test]
    public void Under_a_mouse_a_power_leaves_the_time_to_read_about_the_last_trick()
    {
        Play(Loser);
        Host.MoveMouse(Card("K7"));
        // A card with a power waits longer while the note on the last trick is up: not yet open at
        // 1.5 seconds, open at 2.5. M8, without a power, is open at 1.5 in the next test.
        Host.RunSeconds(1.5f);
        Assert.That((Shown, Note.Count), Is.EqualTo(((string?)null, 2)));

        Host.RunSeconds(1);
        Assert.That((Shown, Note.Count), Is.EqualTo(("Keys7Gift", 0)));
    }

    [Test]
    public void A_click_that_plays_nothing_does_not_keep_it_away()
    {
        Play(Loser);
        Host.Click(Card("M8"));
        Host.RunSeconds(1.5f);
        Assert.That(Shown, Is.EqualTo("Moons8"));
    }

    [TestCase(0.1f, "B1 B3 K5 K7 M8")]
    [TestCase(LongEnough, Hand)]
    public void A_finger_that_stayed_to_read_plays_nothing(float seconds, string handAfter)
    {
        Host.PutFinger(Card(Loser));
        Host.RunSeconds(seconds);
        // The second value tells the cases apart: an unchanged hand means the long touch, which
        // opens the view and plays nothing.
        Assert.That(Shown is not null, Is.EqualTo(handAfter == Hand));

        Host.LiftFinger(Card(Loser));
        Host.RunSeconds(LongEnough);
        Assert.That((Shown, HandNow), Is.EqualTo(((string?)null, handAfter)));
    }

    [Test]
    public void A_drag_closes_it_and_may_still_play_the_card()
    {
        Host.PutFinger(Card(Loser));
        Host.RunSeconds(LongEnough);
        Assert.That(Shown, Is.EqualTo("Bells2"));

        Host.MoveFinger(new Vector2(640, 300));
        Assert.That(Shown, Is.Null);
        // A second at rest over the target must not open the view again, as the finger is
        // dragging.
        Host.MoveFinger(InputPlayer.Target);
        Host.RunSeconds(1);
        Assert.That(Shown, Is.Null);

        Host.LiftFinger(InputPlayer.Target);
        Pointing.RunToChoice();
        Rest("M8");
        Assert.That((Shown, HandNow), Is.EqualTo(("Moons8", "B1 B3 K5 K7 M8")));
    }

    [TestCase(Means.Keys)]
    [TestCase(Means.Gamepad)]
    public void The_named_key_opens_and_closes_it_and_it_follows_the_focus(Means means)
    {
        var player = new InputPlayer(Game, means);
        Assert.That(Cue.IsActive, Is.False);
        player.Focus(Card("K5"));
        Assert.That(Cue.IsActive);
        KeepPicture($"large-view-cue-{means}");

        // The key toggles, and the array is filled from left to right: open, closed, open.
        Assert.That(new[] { Inspect(means), Inspect(means), Inspect(means) }, Is.EqualTo(new[] { "Keys5", null, "Keys5" }));
        player.Focus(Card("K7"));
        // Shown is read before Inspect presses the key. The open view has followed the focus to K7
        // and is then closed, so it stays closed on the way back to K5.
        Assert.That(new[] { Shown, Inspect(means) }, Is.EqualTo(new[] { "Keys7Gift", null }));
        player.Focus(Card("K5"));
        Assert.That(new[] { Shown, Inspect(means) }, Is.EqualTo(new[] { null, "Keys5" }));

        // The pointer takes over, on the card that the key has opened last.
        Rest("K5");
        for (var frame = 0; frame < 4; frame++, Host.RunFrames())
            Assert.That((Shown, Cue.IsActive), Is.EqualTo(("Keys5", false)));
    }

    [TestCase(Means.Keys, null)]
    [TestCase(Means.Gamepad, GamepadButton.Start)]
    [TestCase(Means.Gamepad, GamepadButton.East)]
    public void Escape_or_its_button_only_closes_it_and_then_does_as_always(Means means, GamepadButton? button)
    {
        Open("K5", means);
        Leave();
        // The first press is used up by closing the view and opens no prompt.
        Assert.That((Shown, Game.Prompts.Any()), Is.EqualTo(((string?)null, false)));

        Leave();
        // The second press opens a prompt, except for East, which opens none. A null button means
        // Escape and counts as not East.
        Assert.That((Shown, Game.Prompts.Any()), Is.EqualTo(((string?)null, button != GamepadButton.East)));

        void Leave()
        {
            if (button is { } pressed)
                Host.Press(pressed);
            else
                Host.Press(Key.Escape);
            Host.RunSeconds(1);
        }
    }

    [Test]
    public void Escape_closes_it_also_as_the_focus_moves()
    {
        Open("K5", Means.Keys);
        // Both keys go down together, so Escape must work although the focus changes at the same
        // time.
        Host.Press(Key.Right, Key.Escape);
        Assert.That(Shown, Is.Null);
    }

    /// <param name="isOdd">Of the arrows to and fro, one in each frame, only every other leads away from the cards on offer.</param>
    [Test]
    public void It_stays_with_a_focus_that_the_next_turn_brings_back([Values] bool isOdd)
    {
        Open("B3", Means.Keys);
        Game.Answer(Id(Loser));
        // One frame more or less shifts which arrow is pressed as the offer arrives, so both
        // directions are tried.
        Host.RunFrames(isOdd ? 1 : 2);
        for (var way = Key.Right; Game.Choice is null; way = way == Key.Right ? Key.Left : Key.Right)
            Host.Do(new(DeviceAction.KeyPressed) { Key = way }, new(DeviceAction.KeyReleased) { Key = way });
        Host.RunFrames(2);
        Assert.That((Focus, Shown), Is.EqualTo(("B3", "Bells3")));
    }

    [Test]
    public void Under_a_pointer_it_keeps_nobody_from_the_settings()
    {
        Open("K5", Means.Clicks);
        // Unlike with keys, one Escape both closes the view and opens the prompt.
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That((Shown, Game.Prompts.Any()), Is.EqualTo(((string?)null, true)));
    }

    [TestCase(Means.Clicks)]
    [TestCase(Means.Keys)]
    public void It_is_never_seen_while_its_card_flies(Means means)
    {
        // The card's view is kept from before the play, so that the flight of this very card can
        // be watched.
        var (player, card) = (new InputPlayer(Game, means), Card(Loser).GetAbove<CardView>()!);
        Open(Loser, means);
        Host.SkipsAnimations = false;

        // Not by the player's device, which would close it by itself.
        Game.Answer(Id(Loser));
        Host.RunUntil(() => card.IsFlying);
        // Looks in each frame of the flight; another card may be shown, but not B2.
        for (; card.IsFlying; Host.RunFrames())
            Assert.That(Shown, Is.Not.EqualTo("Bells2"));
        Assert.That(player.RunToChoice());
        if (means == Means.Keys)
            Assert.That(Shown, Is.Null);
    }

    [TestCase(Means.Clicks)]
    [TestCase(Means.Keys)]
    public void It_goes_within_the_call_that_covers_its_card(Means means)
    {
        Open("K5", means);
        Table.HandOf(TableSide.You).Get<PileManner>()!.ShowsFaces = false;
        // Checked with no frame run since the faces were hidden. The second check shows that the
        // view does not come back.
        Assert.That(Shown, Is.Null);
        Host.RunSeconds(1);
        Assert.That(Shown, Is.Null);
    }

    [Test]
    public void The_table_can_be_left_while_it_is_open()
    {
        Open("K5", Means.Clicks);
        Game.Leave();
        Game.RunUntil(() => Game.IsInMenus);
        Assert.That(Shown, Is.Null);
    }

    private void Rest(string card)
    {
        Host.MoveMouse(Card(card));
        Host.RunSeconds(LongEnough);
    }

    /// <returns>What is shown then.</returns>
    private string? Inspect(Means means)
    {
        if (means == Means.Keys)
            Host.Press(Key.V);
        else
            Host.Press(GamepadButton.North);
        return Shown;
    }

    private void Open(string card, Means means)
    {
        if (means == Means.Clicks)
        {
            Rest(card);
        }
        else
        {
            new InputPlayer(Game, means).Focus(Card(card));
            // This toggles, so the view must be closed before; the check below catches the other
            // case.
            Inspect(means);
        }
        Assert.That(Shown, Is.Not.Null);
    }
}
