/*
 * Builds pieces of the room on a HeadlessHost, gives them players or a time, and reads back
 * sprites, labels, rectangles and log entries. Each test owns its host and disposes it at the end.
 * Where screen positions are measured, the pieces first enter a scene on a canvas and two frames
 * run before the rectangles are read; sprite names, label texts and clock hands are read straight
 * from the built objects.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;

namespace Tests;

public class RoomTests
{
    [TestCase(1024, 768)]
    [TestCase(5120, 1440)]
    public void In_any_window_the_rail_runs_from_edge_to_edge_under_the_feet_of_the_figures(int width, int height)
    {
        using var host = new HeadlessHost();
        (host.Screen.Width, host.Screen.Height) = (width, height);
        var figure = Seat.Build(0).Its(out Seat seat);
        new SceneObject { Design.Canvas(), Room.Beside(TowerClock.Build(), Room.RailAboveSeats), Room.Frame(figure) }.EnterScene();
        seat.ShowPlayer(TableSide.You, "Mira", "Host", "MoonsMonarch");
        host.RunFrames(2);
        // A name that no image shows yields an empty group, so Single below fails for a missing
        // picture as well as for a doubled one.
        var pictures = Scenes.FindAll<Image>().Where(image => image.Sprite is not null).ToLookup(image => image.Sprite!.Name, image => image.Rectangle.ScreenArea);
        var rail = pictures["rooms/rail"].Single();

        Assert.That((rail.Left <= 0, rail.Right >= width), Is.EqualTo((true, true)));
        // InRange takes its lower bound first, so Top is the greater Y here: the figure has to end
        // in the upper half of the rail.
        Assert.That(pictures["cards/figures/MoonsMonarch"].Single().Bottom, Is.InRange(rail.Centre.Y, rail.Top));
    }

    [Test]
    public void A_seat_falls_asleep_when_its_player_leaves()
    {
        using var host = new HeadlessHost();
        var seat = Seat.Build(1).Get<Seat>()!;

        seat.ShowPlayer(TableSide.Opponent, "Corvin", "Ready", "HatSwan");
        Assert.That(Shown(), Is.EqualTo("cards/figures/HatSwan Corvin Ready"));

        seat.ShowEmpty("Open", isClosed: false);
        Assert.That(Shown(), Is.EqualTo("cards/figures/AsleepWoodcutter Open"));

        // Join sets a space before each further label, even an empty one, so the exact match after
        // ShowEmpty allows just one label to be found.
        string Shown() => string.Join(' ', [seat.GetBelow<Image>()!.Sprite!.Name, .. seat.gameObject.GetAllBelow<Label>().Select(label => label.Text)]);
    }

    [Test]
    public void The_longest_name_keeps_away_from_the_empty_seat_beside_it()
    {
        using var host = new HeadlessHost();
        var (player, other) = (Seat.Build(0).Its(out Seat own), Seat.Build(1).Its(out Seat empty));
        new SceneObject { Design.Canvas(), Room.Frame(player, other) }.EnterScene();
        own.ShowPlayer(TableSide.You, "WilhelminaAmaliaMathilde", "You", "MoonsMonarch");
        empty.ShowEmpty("Open", isClosed: false);
        host.RunFrames(2);

        var name = Scenes.FindAll<Label>().Single(static label => label.Text.StartsWith('W')).Rectangle.ScreenArea;
        var plate = empty.GetBelow<Panel>()!.Rectangle.ScreenArea;
        Assert.That(plate.Left - name.Right, Is.GreaterThan(12));
    }

    [Test]
    public void The_clock_tells_the_time()
    {
        using var host = new HeadlessHost();
        var clock = TowerClock.Build().Get<TowerClock>()!;

        clock.Time = new TimeOnly(15, 0);

        // Three o'clock is a quarter turn clockwise, so Up becomes (1, 0), while the minute hand
        // at zero keeps (0, 1).
        Assert.That(clock.transform.Find("Hour hand")!.Up.X, Is.EqualTo(1).Within(0.001));
        Assert.That(clock.transform.Find("Minute hand")!.Up.Y, Is.EqualTo(1).Within(0.001));
    }

    [Test]
    public void The_room_without_a_showpiece_is_drawn_without_a_complaint()
    {
        using var host = new HeadlessHost();
        new SceneObject { Design.Canvas(), Room.Bare() }.EnterScene();
        host.RunFrames();
        host.TakePicture();

        Assert.That(host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }
}
