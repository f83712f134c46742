/*
 * Plays the same presses, clicks and drags once with the mouse and once with a finger, and expects
 * the same from the driver. Tests name the cards that may be clicked or dragged, play the gesture
 * in screen pixels, and read the outcome from the driver, the monitor or the card's place. A drop
 * stays in force until ClearDropped, and the card stays held until ClearDragging or the next drag.
 * Tests that go on after a drop therefore clear it first.
 */
using jy;
using marro;
using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.match;

namespace Tests.table.input;

/// <summary>What mouse and finger do alike.</summary>
[TestFixture(false)]
[TestFixture(true)]
public sealed class PlayingTests(bool byFinger) : DriverTest(byFinger)
{
    private static readonly Vector2 Aside = new(900, 250);

    /// <summary>Between two cards of the hand, where the right one lies on top.</summary>
    private Vector2 Overlap => (On("Keys4") + On("Moons9")) / 2;

    protected override string Piles => "Trick: Bells11, Hand: Keys1 Keys2 Keys3 Keys4 Moons9 Bells1 Bells2 Bells3 Bells4 Bells5";

    /// <summary>
    /// The point lies on both Keys4 and Moons9. If both may be clicked the upper one wins; if only
    /// Keys4 may, the click passes through Moons9 to it. Bells1 is not under the pointer at all.
    /// </summary>
    [TestCase("Keys4 Moons9", "Moons9")]
    [TestCase("Keys4", "Keys4")]
    [TestCase("Bells1", null)]
    public void A_click_takes_the_nearest_card_that_may_be_clicked(string clickable, string? expected)
    {
        Driver.EnableClick(clickable.Split(' ').Select(Id));

        Press(Overlap);
        Assert.That(Driver.lastClicked, Is.Null);
        Release(Overlap);

        Assert.That((Driver.lastClicked?.EntityName, Driver.lastClickedSceneObject), Is.EqualTo((expected, expected is null ? null : Table.Card(expected).gameObject)));
        Assert.That((Table.Pieces.DropTarget, Gesture), Is.EqualTo((Driver.lastClicked?.EntityID, VornClickAndDrag.Gesture.None)));
    }

    /// <summary>
    /// At 300 dots per inch a tenth is 30 pixels, and 30 still counts while 31 does not. A screen
    /// that gives 0 gets a limit of 20 pixels, since a tenth of nothing would allow no movement.
    /// </summary>
    [TestCase(0, 20, true)]
    [TestCase(0, 21, false)]
    [TestCase(300, 30, true)]
    [TestCase(300, 31, false)]
    public void A_press_that_strays_a_tenth_of_an_inch_is_no_click(float dpi, float pixels, bool clicks)
    {
        Host.Screen.Dpi = dpi;
        Driver.EnableClick(Id("Bells11"));
        var place = On("Bells11");

        Press(place);
        Move(place + new Vector2(pixels, 0));
        Release(place + new Vector2(pixels, 0));

        Assert.That(Driver.lastClicked is not null, Is.EqualTo(clicks));
    }

    [Test]
    public void A_card_that_may_not_be_clicked_tells_its_own_handler()
    {
        // The first click finds the card not enabled and goes to this handler; the second, after
        // EnableClick, goes to the driver. The record holds the name once, so the handler did not
        // hear the second.
        var handler = Table.Card("Moons9").gameObject.Add<ClickAndDragInputHandler>();
        handler.OnClick.Add(entity => Happened.Add(entity.EntityName!));
        Click(On("Moons9"));
        Driver.EnableClick(Id("Moons9"));
        Click(On("Moons9"));

        Assert.That(TakeHappened(), Is.EqualTo("Moons9"));
        Assert.That(Driver.lastClicked?.EntityName, Is.EqualTo("Moons9"));
    }

    [Test]
    public void What_lies_below_a_blocker_can_neither_be_clicked_nor_dragged_and_nor_can_the_table()
    {
        Driver.EnableClick(Id("Bells11"));
        Driver.EnableClickAndDrag([Id("Bells11")]);
        // The blocker sits one unit above the card, with its collider on a child, so a hit must be
        // traced up to the handler. The camera's place is compared too, because a drag that takes
        // no card could move the table instead.
        new SceneObject("Glass")
        {
            new Transform { LocalPosition = Table.Card("Bells11").t.Position + Vector3.Up },
            new ClickAndDragInputHandler { IsBlocker = true },
            new SceneObject { new BoxCollider { Size = new Vector3(4, 0, 4) } },
        }.EnterScene();
        var eye = Table.Camera.transform.Position;

        Click(On("Bells11"));
        Drag(On("Bells11"), Aside);

        Assert.That((Driver.lastClicked, Driver.dropped, Table.Camera.transform.Position), Is.EqualTo(((EntityComponent?)null, (EntityComponent?)null, eye)));
    }

    [Test]
    public void A_card_follows_the_pointer_and_stays_where_it_was_dropped()
    {
        Driver.EnableClickAndDrag([Id("Keys4")]);
        var card = Table.Card("Keys4");
        var home = card.t.Position;

        // Another lies on top, but may not be dragged.
        Press(Overlap);
        Move(Aside);
        Pictures.Keep("dragged-card", Host);
        Assert.That((Driver.dragging, Table.Pieces.ActivePiece, Table.Pieces.OriginContainer), Is.EqualTo((card.data, card, Table.Pile("Hand"))));
        // The card was gripped away from its middle, yet its middle goes to the pointer: the
        // offset of the press is not kept.
        Assert.That((On("Keys4") - Aside).Length, Is.LessThan(0.1));
        Assert.That(card.t.Position.Y, Is.EqualTo(Driver.dragContainer.Position.Y).Within(0.001));

        Release(Aside);
        Host.RunFrames(2);
        Assert.That((Driver.dragging, Driver.dropped), Is.EqualTo(((EntityComponent?)null, card.data)));
        Assert.That((On("Keys4") - Aside).Length, Is.LessThan(0.1));

        // Nothing else until the drop has been dealt with.
        Driver.EnableClick(Id("Bells11"));
        Click(On("Bells11"));
        Assert.That(Driver.lastClicked, Is.Null);
        Driver.ClearDropped();
        Click(On("Bells11"));
        Assert.That(Driver.lastClicked?.EntityName, Is.EqualTo("Bells11"));

        // ClearDropped only made the driver open to new input. The card goes home when
        // ClearDragging gives up the hold on it.
        Driver.ClearDragging();
        Host.RunFrames();
        Assert.That(card.t.Position, Is.EqualTo(home));
    }

    [Test]
    public void A_new_drag_lets_go_of_the_card_before()
    {
        Driver.EnableClickAndDrag([Id("Bells11"), Id("Bells5")]);
        var home = Table.Card("Bells11").t.Position;
        Drag(On("Bells11"), Aside);
        // Bells11 still lies at Aside after this; the start of the next drag is what sends it
        // home, with no frame run in between.
        Driver.ClearDropped();

        Press(On("Bells5"));
        Move(new Vector2(300, 300));

        Assert.That(Table.Card("Bells11").t.Position, Is.EqualTo(home));
        Assert.That((On("Bells5") - new Vector2(300, 300)).Length, Is.LessThan(0.1));
    }

    [Test]
    public void A_card_that_the_match_moves_leaves_the_hand_at_once([Values] bool isForgotten)
    {
        Driver.clearDragViewWhenDragCompleted = isForgotten;
        Driver.EnableClickAndDrag([Id("Bells11")]);
        var card = Table.Card("Bells11");
        Press(On("Bells11"));
        Move(Aside);

        // The added position takes the card over from the drag, so the next move leaves it at (1,
        // 2, 3). The release still counts as a drop, and the driver keeps the view only if
        // clearDragViewWhenDragCompleted is off.
        var flight = new UnitPosition().Init(this, new(new Vector3(1, 2, 3), Vector3.One, Quaternion.Identity), null, MoveLayers.Moving);
        card.AddPosition(flight);
        Move(Aside + Vector2.Up * 50);
        Assert.That(card.t.Position, Is.EqualTo(new Vector3(1, 2, 3)));

        Release(Aside);
        Host.RunFrames(2);
        Assert.That((Driver.dropped, Driver.dragView), Is.EqualTo((card.data, isForgotten ? null : card)));
    }

    [Test]
    public void A_flick_is_a_drag_and_no_click()
    {
        Driver.EnableClick(Id("Bells11"));
        Press(On("Bells11"));
        // No move comes between press and release, so the distance has to be measured at the
        // release itself.
        Release(On("Bells11") + new Vector2(40, 0));

        Assert.That(Driver.lastClicked, Is.Null);
    }

    [Test]
    public void The_table_is_dragged_along_with_the_camera()
    {
        var start = Host.ScreenSize / 2;
        Press(start);
        Move(start + new Vector2(15, 0));
        // The point of the table, at height 0, that lies under the pointer after the first 15
        // pixels. As the pointer goes on, the camera must move so that this point stays under it,
        // to within half a pixel.
        var held = new Plane(Vector3.Up, 0).PointHitBy(Table.Camera.ScreenToRay(start + new Vector2(15, 0)))!.Value;
        var to = start + new Vector2(120, -60);
        Move(to);
        Assert.That((Table.OnScreen(held) - to).Length, Is.LessThan(0.5));
        Assert.That(Driver.DragIsHandled());

        Release(to);
        Assert.That(Driver.DragIsHandled(), Is.False);
    }

    [Test]
    public void Disabled_it_puts_the_card_back_and_hears_nothing_but_the_end_of_the_press()
    {
        Driver.EnableClick(Id("Keys1"));
        Driver.EnableClickAndDrag([Id("Bells11")]);
        var home = Table.Card("Bells11").t.Position;
        Press(On("Bells11"));
        Move(Aside);

        Driver.disableSelections = true;
        Move(Aside + Vector2.Up);
        Assert.That(Table.Card("Bells11").t.Position, Is.EqualTo(home));
        // The release must be heard even while disabled: it ends the press, so that LastPress is
        // null and does not linger until the driver is enabled again.
        Release(Aside);
        Assert.That((Driver.LastPress, Driver.dropped), Is.EqualTo(((zyv.core.input.Press?)null, (EntityComponent?)null)));
        Click(On("Keys1"));
        Assert.That(Driver.lastClicked, Is.Null);

        Driver.disableSelections = false;
        Click(On("Keys1"));
        Assert.That(Driver.lastClicked?.EntityName, Is.EqualTo("Keys1"));
    }

    [Test]
    public void A_control_before_the_table_is_clicked_instead_if_it_shows_an_entity([Values] bool showsEntity)
    {
        // Both are enabled, so the result tells which was hit: Keys1 through the control, or null
        // when a control without an entity swallows the click. Bells11 is reached in neither case.
        Driver.EnableClick([Id("Bells11"), Id("Keys1")]);
        var control = new SceneObject("Control") { Place.Centre(300, 300), new HitArea() };
        new SceneObject("Screen") { new Canvas(), new CanvasRayCaster(), control }.EnterScene();
        Host.RunFrames();
        if (showsEntity)
            control.Add<EntityView>().Init(Table.Mirror["Keys1"], null);

        Assert.That(((RectangleTransform)control.transform).ScreenArea.Contains(On("Bells11")));
        Click(On("Bells11"));

        Assert.That(Driver.lastClicked?.EntityName, Is.EqualTo(showsEntity ? "Keys1" : null));
    }

    /// <summary>
    /// The control fills the screen on a plane 2 or 50 units from the camera. At 2 it lies before
    /// the card and keeps the drag from it; at 50 the card is nearer and can be taken.
    /// </summary>
    [TestCase(2, false)]
    [TestCase(50, true)]
    public void A_card_can_be_dragged_off_a_control_that_lies_behind_it(float distance, bool isBehind)
    {
        Driver.EnableClickAndDrag([Id("Bells11")]);
        new SceneObject("Screen")
        {
            new Canvas { Mode = CanvasMode.Camera, Camera = Table.Camera, PlaneDistance = distance }, new CanvasRayCaster(),
            new SceneObject("Control") { Place.Fill(), new HitArea() },
        }.EnterScene();
        Host.RunFrames();

        Press(On("Bells11"));
        Move(Aside);

        Assert.That(Driver.dragging is not null, Is.EqualTo(isBehind));
    }

    [Test]
    public void Handlers_are_asked_by_priority_and_whoever_takes_a_card_hears_only_of_the_end()
    {
        Driver.EnableClickAndDrag([Id("Bells11")]);
        // Handlers are added as 9, 2, 1 but called as 1, 2, 9. The second takes both press and
        // card, so 9 hears of neither, the driver drags nothing itself, and the second move asks
        // nobody again. HandleUp reaches all three, and EndDrag comes last, to 2 alone.
        foreach (var handler in new[] { new Diarist(9, Happened), new Diarist(2, Happened) { TakesCards = true }, new Diarist(1, Happened) })
        {
            Driver.AddInputHandler(handler);
            Driver.AddDragHandler(handler);
        }

        Press(On("Bells11"));
        Move(Aside);
        Move(Aside + Vector2.One);
        Assert.That((Driver.dragging, Driver.DragIsHandled()), Is.EqualTo(((EntityComponent?)null, true)));
        Release(Aside);

        Assert.That(TakeHappened(), Is.EqualTo("1 pressed Bells11, 2 pressed Bells11, 1 asked, 2 asked, 1 up, 2 up, 9 up, 2 ended"));
    }

    /// <summary>The second consumes presses, too.</summary>
    private sealed class Diarist(int priority, List<string> happened) : IVornInputHandler, IVornDragHandler
    {
        public bool TakesCards { get; init; }

        public int Priority => priority;

        public void HandleUp() => happened.Add($"{priority} up");

        public bool HandlePress(UnitView? view)
        {
            happened.Add($"{priority} pressed {view?.data?.EntityName}");
            return TakesCards;
        }

        public bool HandleDrag(UnitView view)
        {
            happened.Add($"{priority} asked");
            return TakesCards;
        }

        public bool HandleEnvironmentDrag(Transform hitTransform) => false;

        /// <summary>
        /// The words of StartDrag and OnDrag are missing from the expected record, so a call to
        /// either would fail the test.
        /// </summary>
        public void StartDrag(Vector2 pressPos) => happened.Add("started");

        public void OnDrag(Vector2 pressPos) => happened.Add("dragged");

        public void EndDrag() => happened.Add($"{priority} ended");
    }
}
