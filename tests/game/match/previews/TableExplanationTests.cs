/*
 * Checks the explanations that open when the pointer or a finger rests on a part of the card
 * table. Each test brings the table to some state, moves a pointer through Host, lets time pass
 * with its Run calls, and then reads Shown, which is null while no explanation is open. RestOnDeck
 * is the common way to wait long enough for one, so a null after it means that something held the
 * explanation back. MustStayInSight supplies the areas that an open one may not cover.
 */
using marro;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests.Playing;
using Tricks.Matches;
using Tricks.Skins;
using Tricks.Table;
using Vesk.utils.localization;
using zyv.core;
using Spot = Stage.Drawing.Spot;

namespace Tests.Previewing;

public sealed class TableExplanationTests : PlayingTest
{
    /// <summary>
    /// The name is the last part of the text key, so both plates expect the same words. Each
    /// component is looked up when its turn comes, from the table then in play.
    /// </summary>
    private static readonly (string Name, Func<TableLook, Component> Find)[] Things =
    [
        ("deck", static table => table.Deck),
        ("ring", static table => table.Ring.Sockets[2]),
        ("scores", static table => table.Scores),
        ("plate", static table => table.PlateOf(TableSide.Opponent)),
        ("plate", static table => table.PlateOf(TableSide.You)),
    ];

    /// <summary>
    /// Searched afresh on each read, so a value from before a frame says nothing about the next
    /// one.
    /// </summary>
    private static Label? Shown => Finder.FindOrThrow<OverlayUI>().TooltipCanvas.gameObject.GetBelow<Label>();

    [TestCase(1280, 800, false)]
    [TestCase(1280, 800, true)]
    [TestCase(1024, 640, false)]
    [TestCase(1024, 640, true)]
    [TestCase(1024, 768, false)]
    [TestCase(2560, 1080, false)]
    public void A_thing_explains_itself_after_a_rest_and_hides_nothing_that_a_player_chooses_by(int width, int height, bool byFinger)
    {
        // Only the 2560 wide case runs in full screen.
        Host.Screen.Resize(width, height, fullScreen: width > 2000);
        Host.RunSeconds(0.5f);
        Play(Loser);
        foreach (var (place, (name, find)) in Things.Index())
        {
            var spot = ((RectangleTransform)find(Table).transform).ScreenArea.Centre;
            if (byFinger)
                Host.PutFinger(spot);
            else
                Host.MoveMouse(spot);
            // Together with the wait below this brackets the delay: nothing after 0.4 seconds,
            // open after 0.6.
            Host.RunSeconds(0.4f);
            Assert.That(Shown, Is.Null);
            Host.RunSeconds(0.2f);

            Assert.That(Shown?.Text, Is.EqualTo(L.LT($"table.explained.{name}")), name);
            // The place in the list keeps the pictures of the two plates apart, as 3-plate and
            // 4-plate.
            Pictures.Keep($"explained-{place}-{name}-{width}x{height}{(byFinger ? "-finger" : "")}", Host);
            var words = (ScreenRect)Shown!.Rectangle.ScreenArea;
            Assert.That(words is { Left: > 0, Bottom: > 0 } && words.Right < width && words.Top < height, $"{name} at {words}");
            Assert.That(MustStayInSight().Where(thing => ScreenRect.Intersects(thing.Area, words)), Is.Empty, $"{name} at {words}");

            if (byFinger)
                Host.LiftFinger(spot);
            else
                Host.MoveMouse(Vector2.One);
            Assert.That(Shown, Is.Null);
        }
    }

    [Test]
    public void It_goes_at_once_when_the_player_or_the_table_does_something_and_comes_back_only_with_the_pointer()
    {
        (Host.SkipsAnimations, Host.FrameLength) = (false, 1 / 60f);
        // Lambdas, so that Mouse.Position is read when the deed is done and the click lands on the
        // deck, where the pointer rests by then.
        Action[] deeds =
        [
            () => Host.Press(Key.B),
            () => Host.Press(Key.Right),
            () => Host.Click(Mouse.Position),
            () => Host.Screen.Resize(1024, 640, fullScreen: false),
            () => Game.Answer(Id(Loser)),
        ];
        foreach (var (number, deed) in deeds.Index())
        {
            // Leaving the deck first makes the next rest a new arrival of the pointer, which is
            // what may open the explanation again.
            Host.MoveMouse(Vector2.One);
            RestOnDeck();
            Assert.That(Shown, Is.Not.Null, $"before deed {number}");

            deed();
            Host.RunFrames(2);
            Assert.That(Shown, Is.Null, $"after deed {number}");
            // The pointer stays where the deed left it for 150 frames of 1/60 second, or 2.5
            // seconds, far longer than the rest that opened it before.
            for (var frame = 0; frame < 150; frame++, Host.RunFrames())
                Assert.That(Shown, Is.Null, $"after deed {number}");
        }
    }

    [Test]
    public void Whoever_comes_while_cards_fly_reads_it_only_when_they_lie_still([Range(0, 90, 6)] int comesAfter)
    {
        (Host.SkipsAnimations, Host.FrameLength) = (false, 1 / 60f);
        Game.Answer(Id(Loser));
        Host.RunFrames(comesAfter);
        Host.MoveMouse(Table.Deck);

        var (framesShown, framesOfFlight) = (0, 0);
        for (var frame = 0; frame < 300; frame++, Host.RunFrames())
        {
            framesShown += Shown is null ? 0 : 1;
            // Counts frames of flight in a row: a flight seen in three frames gives 1, 2, 3, and
            // the first frame without one sets it back to 0.
            framesOfFlight = Scenes.Find<CardPath>() is null ? 0 : framesOfFlight + 1;

            // It may have opened in the very frame in which a card takes off.
            Assert.That(Shown is not null && framesOfFlight > 1, Is.False, $"frame {frame}");
        }
        // Without this the loop would also pass if no explanation had opened in its 300 frames.
        Assert.That(framesShown, Is.Positive);
    }

    /// <summary>Also where a drop plays: the whole ring takes one.</summary>
    [TestCase(Means.Drags)]
    [TestCase(Means.FingerDrags)]
    public void It_takes_no_drop(Means means)
    {
        var (card, rim) = (Card(Loser), ((RectangleTransform)Table.Ring.Sockets[2].transform).ScreenArea.Centre);
        if (means == Means.Drags)
        {
            // The button stays down for a second, longer than an explanation needs to open, before
            // the drop is made.
            Host.Drag(card, rim, release: false);
            Host.RunSeconds(1);
            Assert.That(Shown, Is.Null);
            Host.ReleaseMouse();
        }
        else
        {
            Host.PutFinger(card);
            Host.MoveFinger(Vector2.Lerp(((Spot)card).Find(Host), rim, 0.5f));
            Host.MoveFinger(rim);
            Host.RunSeconds(1);
            Assert.That(Shown, Is.Null);
            Host.LiftFinger(rim);
        }
        Pointing.RunToChoice();
        // The hand shows that the drop was taken as a move, with nothing in its way.
        Assert.That(HandNow, Is.EqualTo("B1 B3 K5 K7 M8"));
    }

    [Test]
    public void While_a_power_asks_for_a_card_its_signs_have_the_room()
    {
        Play("K5");
        RestOnDeck();
        Assert.That(Shown, Is.Null);
    }

    [Test]
    public void The_tutorial_explains_and_names_everything_itself()
    {
        var names = Table.gameObject.GetAllBelow<ButtonName>().Select(static name => name.Get<Button>()!).ToList();
        Assert.That(names.Select(NameShownOn), Has.All.Not.Null);

        Game.Leave();
        Game.Start(Tutorial());
        Host.RunSeconds(2);
        // Read again, because the buttons found before belong to the game that was left.
        names = [.. Table.gameObject.GetAllBelow<ButtonName>().Select(static name => name.Get<Button>()!)];
        // An empty list would satisfy the check for all null below.
        Assert.That(names, Is.Not.Empty);
        Assert.That(names.Select(NameShownOn), Has.All.Null);
        RestOnDeck();
        Assert.That(Shown, Is.Null);

        // Select is lazy, so the mouse goes to each button just as the assertion reads its name.
        string? NameShownOn(Button button)
        {
            Host.MoveMouse(button);
            Host.RunFrames(2);
            return button.transform.Find("Name")!.gameObject.GetBelow<Label>()?.Text;
        }
    }

    [Test]
    public void At_rest_an_open_one_paints_nothing()
    {
        RestOnDeck();
        Host.RunSeconds(1);
        // Zero painted pixels would prove nothing about an open explanation if none were open.
        Assert.That(Shown, Is.Not.Null);
        using var window = new MemoryWindow(Host);
        window.Settle();
        for (var frame = 0; frame < 30; frame++)
        {
            Host.RunFrames();
            window.Refresh();
            Assert.That(window.PixelsPainted, Is.Zero, $"in frame {frame}");
        }
    }

    private void RestOnDeck()
    {
        // 0.7 seconds is a little more than the 0.6 after which the first test finds the
        // explanation open.
        Host.MoveMouse(Table.Deck);
        Host.RunSeconds(0.7f);
    }

    private IEnumerable<(string Name, ScreenRect Area)> MustStayInSight()
    {
        // Cards are measured by projecting a box of the card's size onto the screen, while the
        // pieces below have a screen area of their own.
        var cards = Scenes.FindAll<CardView>().Select(static card =>
            (card.Name, RayUtil.GetLargestVisibleScreenRect(card.Look.Picture.transform, new Bounds(Vector3.Zero, new Vector3(CardLook.Size)))));
        Component[] pieces = [Table.Prompt, Table.PlaceOf(TableSide.You), Table.PlaceOf(TableSide.Opponent), Table.Decree.Heading];
        return cards.Concat(pieces.Select(static piece => (piece.Name, (ScreenRect)((RectangleTransform)piece.transform).ScreenArea)));
    }
}
