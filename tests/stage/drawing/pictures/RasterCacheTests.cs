/*
 * Tests which rasters the cache hands out, shares, paints ahead and lets go. A test asks for
 * rasters within a picture and ends that picture with Finish, which InOnePicture does in one go,
 * because what the cache keeps depends on what the pictures before have asked for. GatedDrawing
 * holds up its painting until a gate opens, so that a test can look at the cache while a raster is
 * still unfinished. All tests use the field cache, which is made anew for each.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

public class RasterCacheTests
{
    private const int MostSpareBytes = 8 << 20;

    private RasterCache cache = null!;

    [SetUp]
    public void MakeCache() => cache = new RasterCache(isForStills: false);

    [TearDown]
    public void FreeCache() => cache.Dispose();

    [Test]
    public void What_turns_gets_no_pixels_of_its_own_until_it_rests()
    {
        var card = Drawing();
        Raster? PictureAt(int lean) => InOnePicture(() => cache.Exact(card, new Pose(new SKPoint(100, lean), new SKPoint(-lean, 100))));

        Assert.That(PictureAt(0), Is.Not.Null, "when it appears");
        // Each picture has another lean than the one before it, so the card counts as turning.
        Assert.That(new[] { PictureAt(1), PictureAt(2), PictureAt(3) }, Is.All.Null);
        // The array above ended with a lean of 3, so the card now rests: this picture gives it
        // pixels, and the next must find the same raster.
        Assert.That(PictureAt(3), Is.Not.Null.And.SameAs(PictureAt(3)));
    }

    [Test]
    public void No_picture_waits_for_a_drawing_that_is_there_in_another_size()
    {
        using var gate = new ManualResetEventSlim(initialState: true);
        var card = Motif.Of(new Sprite(new GatedDrawing(gate)));
        var small = InOnePicture(() => cache.OrStandIn(cache.Near(card, 1)));

        // With the gate shut the larger raster can't be finished. A request left over from the
        // small one is taken away first, or the check for a request below would prove nothing.
        gate.Reset();
        Redraw.TakeRequest();
        var large = cache.Near(card, 1.4f);
        var shown = cache.OrStandIn(large);
        // The gate opens before the assertions, so that a failing one leaves no painting stuck
        // behind it.
        gate.Set();
        large.Wait();

        Assert.That(shown, Is.SameAs(small));
        Assert.That(Redraw.IsRequested, "another picture, for when it is ready");
        Assert.That(cache.OrStandIn(large), Is.SameAs(large));
    }

    [Test]
    public void Nor_for_one_that_is_squeezed_as_it_turns_over()
    {
        using var gate = new ManualResetEventSlim(initialState: true);
        var card = Motif.Of(new Sprite(new GatedDrawing(gate)));
        var flat = InOnePicture(() => cache.OrStandIn(cache.Near(card, 1)));
        cache.Finish(MostSpareBytes);

        gate.Reset();
        // A tenth of the width at full height is how a card looks when nearly edge on. The gate is
        // shut, so the flat raster has to stand in.
        var shown = cache.OrStandIn(cache.Exact(card, Pose.Upright((int)card.Size.Width / 10, (int)card.Size.Height))!);
        gate.Set();

        Assert.That(shown, Is.SameAs(flat));
    }

    [Test]
    public void Drawings_prepared_ahead_hold_up_no_picture_and_one_that_is_needed_jumps_their_line()
    {
        using var gate = new ManualResetEventSlim();
        var card = Drawing();
        // One blocked drawing for each processor, so that painters limited to that number would
        // all be busy when the card is queued behind them.
        for (var i = 0; i < Environment.ProcessorCount; i++)
            cache.KeepReady(Motif.Of(new Sprite(new GatedDrawing(gate))), 1);
        cache.KeepReady(card, 1);
        cache.Finish(MostSpareBytes);
        var bytes = cache.Bytes;

        // The gate is still shut, so this has to come back without the drawings queued earlier.
        // The unchanged byte count shows that the card's prepared raster is used and no second one
        // made.
        var shown = InOnePicture(() => cache.OrStandIn(cache.Near(card, 1)));
        gate.Set();

        Assert.That((shown.IsReady, cache.Bytes), Is.EqualTo((true, bytes)));
    }

    [Test]
    public void What_is_shown_is_kept_however_much_it_is_and_of_the_rest_the_oldest_goes_first()
    {
        // Each takes a little more than an eighth of the spare room.
        var pose = Pose.Upright(1024, MostSpareBytes / 8 / 4 / 1024);
        // The pose is 1024 by 256 pixels, at four bytes each an eighth of the spare room. Twelve
        // motifs thus need one and a half times that room, and being shown is what keeps them all.
        var motifs = Enumerable.Range(0, 12).Select(_ => Drawing()).ToArray();
        Raster[] Show(Motif[] some) => InOnePicture(() => some.Select(motif => cache.Awaited(cache.Exact(motif, pose)!)).ToArray());

        var first = Show(motifs);
        Assert.That(Show(motifs), Is.EqualTo(first));

        // Showing the last six again makes the first six the oldest. The empty picture after it
        // then turns everything into spare, where six rasters still fit.
        Show(motifs[6..]);
        Show([]);
        Assert.That(cache.Bytes, Is.LessThanOrEqualTo(MostSpareBytes));
        Assert.That(Show(motifs[6..]), Is.EqualTo(first[6..]));
    }

    [Test]
    public void Sprites_that_cut_the_same_part_from_a_drawing_share_its_pixels()
    {
        var drawing = Drawing().Sprite!.Texture;
        // Sprite and motif are new in each call, so sharing has to rest on the texture and the
        // part cut from it.
        Raster Show(Rect part) => InOnePicture(() => cache.Near(Motif.Of(new Sprite(drawing, part)), 1));

        var left = Show(new Rect(0, 0, 50, 100));

        Assert.That(Show(new Rect(0, 0, 50, 100)), Is.SameAs(left));
        Assert.That(Show(new Rect(50, 0, 50, 100)), Is.Not.SameAs(left));
    }

    [Test]
    public void Of_a_drawing_larger_than_the_screen_only_what_is_seen_is_kept_and_stays_sharp()
    {
        var recorder = new ScreenRecorder();
        var huge = Drawing().Sprite!;

        // The drawing is stretched to 10000 pixels and starts at -4950, so its red half ends at
        // -4950 + 5000 = 50: pixel 49 is red and pixel 50 empty, with no blur between. Whole, it
        // would take 400 million bytes; the limit below allows the 100 visible pixels and five
        // more on each side.
        using var picture = SKBitmap.Decode(recorder.ToPng(100, 100, painter => painter.Image(huge, new Rect(-4950, -5000, 10000, 10000))));

        Assert.That(recorder.BytesKept, Is.LessThan(110 * 110 * 4));
        Assert.That((picture.GetPixel(49, 50), picture.GetPixel(50, 50).Alpha), Is.EqualTo((SKColors.Red, 0)));
    }

    /// <summary>Red on its left half.</summary>
    private static Motif Drawing()
    {
        using var recorder = new SKPictureRecorder();
        using var red = new SKPaint { Color = SKColors.Red, IsAntialias = true };
        recorder.BeginRecording(SKRect.Create(100, 100)).DrawRect(0, 0, 50, 100, red);
        return Motif.Of(new Sprite(new DrawingTexture("half", new PackedDrawing(recorder.EndRecording(), 100, 100))));
    }

    private T InOnePicture<T>(Func<T> ask)
    {
        var answer = ask();
        cache.Finish(MostSpareBytes);
        return answer;
    }

    private sealed class GatedDrawing(ManualResetEventSlim gate) : SkiaTexture("gated", 100, 100)
    {
        public override bool IsDrawing => true;

        public override void Paint(SKCanvas canvas, Rect area) => gate.Wait();
    }
}
