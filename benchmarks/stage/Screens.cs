/*
 * Run first measures building and removing the menu, then keeps one menu open and measures frames
 * of it at rest and while scrolling. Its local Measure performs an act, runs a frame and draws
 * only if a redraw was requested. BuildScreen and Row make the objects, and the static looks are
 * shared by all rows. The variants differ in how far drawing goes: not at all, only recorded, or
 * painted into the bitmap.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Benchmarks;

/// <summary>
/// A full menu: a list of 60 rows in three columns, each a button with three small panels and a text, under a resting mouse.
/// Drawn means as a window without a graphics card does it: only when something has changed, by the processor.
/// </summary>
public sealed class Screens : IBenchmark
{
    private const int Rows = 60;
    private const int Frames = 10;

    private static readonly TextStyle Letters = new("Open Sans", 18) { Colour = new Colour(0.2f, 0.15f, 0.1f) };
    private static readonly PanelLook Chip = PanelLook.Plain(new Colour(0.2f, 0.5f, 0.55f), radius: 12);
    private static readonly Shadow Soft = new(Colour.Black with { A = 0.4f }, Blur: 6, new Vector2(0, -2));
    /// <summary>
    /// Static fields are initialised from top to bottom, so Chip and Soft must stay above this
    /// line, and Soft above Card; moved below, they would still be null or empty here.
    /// </summary>
    private static readonly PanelLook Badge = Chip with { Edges = [new Edge(2, Colour.White)], Shadows = [Soft] };

    private static readonly PanelLook Card = new()
    {
        Radius = 10,
        Fill = Fill.Vertical(new Colour(1, 0.97f, 0.9f), new Colour(0.93f, 0.88f, 0.76f)),
        Edges = [new Edge(1, new Colour(0.6f, 0.45f, 0.2f))],
        Shadows = [Soft],
    };

    public string Name => "screen";
    public string Summary => "one frame of a screen with 300 elements and 60 texts, at rest and scrolling, headless and drawn";

    public void Run()
    {
        using var host = new HeadlessHost();
        var (recorder, screen) = (new ScreenRecorder(), new ScreenPicture());
        using var pixels = new SKBitmap(host.Screen.Width, host.Screen.Height, isOpaque: true);
        // The tiles of the last drawing, which Draw hands to the next PaintOver; null until
        // something has been drawn.
        Tiles? shown = null;

        Console.WriteLine($"built and laid out:   {Measurement.Of(operations: 1, OpenAndClose)}");
        host.MoveMouse(BuildScreen());

        // A busy machine takes longer to compile the ray casts than one measurement warms up.
        host.RunFrames(50_000);
        Console.WriteLine($"at rest, headless:    {Measure(Rest)}");
        Console.WriteLine($"at rest, drawn:       {Measure(Rest, Draw)}");
        Console.WriteLine($"scrolling, headless:  {Measure(Scroll)}");
        // This records without painting, so the distance to the next line's figure is the cost of
        // painting.
        Console.WriteLine($"scrolling, recorded:  {Measure(Scroll, () => Record().Dispose())}");
        Console.WriteLine($"scrolling, drawn:     {Measure(Scroll, Draw)}");

        Measurement Measure(Action act, Action? draw = null) => Measurement.Of(Frames, () =>
        {
            for (var frame = 0; frame < Frames; frame++)
            {
                act();
                host.RunFrames(1);
                // Requests are taken even where there is no draw, so that the headless variants
                // ask the same question in each frame.
                if (Redraw.TakeRequest())
                    draw?.Invoke();
            }
        });

        // The frame between building and destroying brings the layout into the figure, and
        // destroying keeps menus from piling up under the later measurements.
        void OpenAndClose()
        {
            var opened = BuildScreen();
            host.RunFrames(1);
            opened.DestroyNow();
        }

        static void Rest()
        {
        }

        // Twenty frames one way and twenty back: the turns cancel out over 40 frames, so the list
        // keeps moving however long the measurement runs.
        void Scroll() => host.Report(new DeviceEvent(DeviceAction.WheelTurned) { Way = new Vector2(0, Clock.FrameNumber % 40 < 20 ? -0.23f : 0.23f) });

        Recording Record() => recorder.Record(pixels.Width, pixels.Height, screen.Paint);

        void Draw()
        {
            using var recording = Record();
            recording.PaintOver(shown, pixels.Info, pixels.GetPixels(), pixels.RowBytes);
            shown = recording.Tiles;
        }
    }

    private static SceneObject BuildScreen()
    {
        // Three columns need 3 × 380 for the cells, 2 × 10 between them and 2 × 10 of padding,
        // 1,180 in all. The 60 rows then fill 20 lines.
        var rows = new SceneObject("Rows")
        {
            Place.AlongTop(0),
            new GridLayout { CellSize = new Vector2(380, 56), Spacing = new Vector2(10, 10), Padding = new Border(10) },
            new ContentFitter { Height = Fit.Preferred },
        };
        for (var row = 0; row < Rows; row++)
            rows.Add(Row(row));

        // Bar and view are made before the tree because they are needed twice: the view refers to
        // the bar and the rows, the bar to its handle, and all of them are also placed in the tree
        // below.
        var bar = new ScrollBar { Handle = Place.Fill() };
        var view = new ScrollView { Content = (RectangleTransform)rows.transform, VerticalBar = bar };
        return new SceneObject("Screen")
        {
            new EventSystem(), new PlainInputModule(), new Canvas(), new CanvasRayCaster(),
            new Panel(Fill.Vertical(new Colour(0.1f, 0.25f, 0.2f), new Colour(0.05f, 0.1f, 0.1f))),
            new SceneObject("List") { Place.Fill(40), new HitArea(), new Mask(), view, rows },
            new SceneObject("Bar") { Place.AlongRight(10, 20, 40, 40), bar, new SceneObject("Handle") { bar.Handle, new Panel(Chip) } },
        }.EnterScene();
    }

    /// <summary>
    /// The row and its four children make five elements, 300 for 60 rows. The texts differ by
    /// number: row 25 says 4 points.
    /// </summary>
    private static SceneObject Row(int number) => new("Row")
    {
        new Panel(Card), new Button(),
        new SceneObject("Portrait") { Place.Left(10, 0, 36, 36), new Panel(Badge) },
        new SceneObject("Title") { Place.Fill(56, 0, 90, 0), new Label($"Table {number}: <b>{number % 21} points</b> to win", Letters, Alignment.Left) },
        new SceneObject("Lock") { Place.Right(50, 0, 24, 24), new Panel(Chip) },
        new SceneObject("Seats") { Place.Right(14, 0, 24, 24), new Panel(Badge) },
    };
}
