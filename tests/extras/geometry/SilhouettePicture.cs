/*
 * Draws a scene for the eye: five polygons, the circle of an Arc around a viewpoint, and the
 * silhouette the Arc computes for them. The faint fills go down first, then the rim, then a wedge
 * of light and a bold edge for each silhouette piece, so what is seen stands out from what is
 * hidden. Nothing is asserted; the bitmap goes to Pictures.Keep, and the test runs only when
 * selected explicitly.
 */
using SkiaSharp;
using Vesk.mathLib;

namespace Tests.geometry;

public class SilhouettePicture
{
    private const int Scale = 60;

    /// <summary>
    /// The number leaves the alpha byte at zero, so this colour is transparent until Draw raises
    /// its alpha to 255.
    /// </summary>
    private static readonly SKColor Ground = new(0x1B1E2B);
    private static readonly SKColor[] Colours =
        [SKColors.Gold, SKColors.MediumTurquoise, SKColors.Coral, SKColors.YellowGreen, SKColors.Orchid];

    [Test]
    [Explicit("Leaves artifacts/pictures/silhouette.png, to be looked at.")]
    public void Draw()
    {
        List<(Polygon, SKColor)> shapes =
        [
            (MathFuncs.GetRect(new(4, 5), new AngleDegrees(30), 2, 4), Colours[0]),
            (MathFuncs.GetRect(new(12, 3), new AngleDegrees(0), 4, 2), Colours[1]),
            (MathFuncs.GetRect(new(13, 4), new AngleDegrees(45), 4, 2), Colours[2]),
            (new([new(7, 8), new(8, 8), new(8, 10), new(12, 10), new(12, 8), new(13, 8), new(13, 11), new(7, 11)]), Colours[3]),
            (MathFuncs.GetRect(new(4, 11), new AngleDegrees(75), 2, 2), Colours[4]),
        ];
        var view = new Arc(new Circle(new(8.5, 6.5), 6), new(0), new(0));
        using var picture = new SKBitmap(16 * Scale, 13 * Scale);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(Ground.WithAlpha(255));

        var centre = At(view.Circle.Center);
        using var light = new SKPaint { Color = SKColors.White.WithAlpha(36), IsAntialias = true };
        using var shape = new SKPaint { IsAntialias = true };
        using var edge = new SKPaint { IsAntialias = true, StrokeWidth = 7, StrokeCap = SKStrokeCap.Round };
        using var rim = new SKPaint { Color = SKColors.White.WithAlpha(80), IsAntialias = true, IsStroke = true };
        foreach (var (polygon, colour) in shapes)
        {
            shape.Color = colour.WithAlpha(60);
            canvas.DrawPath(PathThrough(polygon.Points), shape);
        }
        canvas.DrawCircle(centre, (float)view.Circle.Radius * Scale, rim);
        foreach (var (piece, colour) in view.CalculateAngularSilhouette(shapes))
        {
            // The triangle from the viewpoint to both ends of the piece shows the sector in which
            // that piece is the nearest thing.
            canvas.DrawPath(PathThrough([view.Circle.Center, piece.Point1, piece.Point2]), light);
            edge.Color = colour;
            canvas.DrawLine(At(piece.Point1), At(piece.Point2), edge);
        }
        canvas.DrawCircle(centre, 9, new SKPaint { Color = SKColors.White, IsAntialias = true });
        Pictures.Keep("silhouette", picture);

        // Scene y grows upwards and bitmap y downwards, so y is taken from the height of 13 units:
        // the centre (8.5, 6.5) lands on pixel (510, 390). The 13 must match the bitmap's height.
        SKPoint At(ZyvVector2Floating point) => new((float)point.X * Scale, (float)(13 - point.Y) * Scale);

        SKPath PathThrough(ZyvVector2Floating[] points)
        {
            using var path = new SKPathBuilder();
            path.AddPoly([.. points.Select(At)]);
            return path.Detach();
        }
    }
}
