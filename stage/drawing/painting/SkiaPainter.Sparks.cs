/*
 * Draws a spark as a tinted, turned copy of an alpha stencil. Spark marks the tiles it may touch,
 * then draws the stencil of its shape. CutStencil fills that from Brightness on first use, and all
 * painters share it afterwards.
 */
using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    private const int StencilSize = 256;

    private static readonly SKSamplingOptions AtAnySize = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    // A picture that has nothing but alpha takes the colour of the paint, so one serves all sparks of a shape.
    private static readonly SKImage?[] Stencils = new SKImage?[Enum.GetValues<SparkShape>().Length];

    public override void Spark(in Spark spark)
    {
        if (spark.Size <= 0 || spark.Colour.A <= 0)
            return;

        paint.Reset();
        paint.Color = spark.Colour.ToSkia();
        paint.BlendMode = spark.Shines ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        var half = spark.Size / 2;
        // The diagonal of a square is √2 times its side, so this holds the spark at any angle:
        // size 10 marks about 14.1 each way.
        Mark(Rect.Around(spark.Centre, Vector2.One * spark.Size * MathF.Sqrt(2)).ToSkia(), spark.GetHashCode());
        canvas.Save();
        // Y points down on the canvas, so height and angle change sign.
        canvas.Translate(spark.Centre.X, -spark.Centre.Y);
        canvas.RotateDegrees(-spark.Degrees);
        canvas.DrawImage(Stencils[(int)spark.Shape] ??= CutStencil(spark.Shape), new SKRect(-half, -half, half, half), AtAnySize, paint);
        canvas.Restore();
    }

    private static SKImage CutStencil(SparkShape shape)
    {
        var pixels = new byte[StencilSize * StencilSize];
        for (var i = 0; i < pixels.Length; i++)
        {
            // Pixel centres map to between -1 and 1: column 0 gives -0.996, column 255 gives
            // 0.996.
            var (x, y) = ((i % StencilSize + 0.5f) * 2 / StencilSize - 1, (i / StencilSize + 0.5f) * 2 / StencilSize - 1);
            pixels[i] = (byte)MathF.Round(255 * Brightness(shape, MathF.Abs(x), MathF.Abs(y), MathF.Sqrt(x * x + y * y)));
        }
        return SKImage.FromPixelCopy(new SKImageInfo(StencilSize, StencilSize, SKColorType.Alpha8), pixels);
    }

    /// <summary>
    /// The star's points lie on the axes, where the sum of powers grows slowest: 0.94 at (0.9, 0),
    /// but 1.03 at (0.3, 0.3). The last case is a ring, since the 14th power leaves about 0.0001 at
    /// radius 0.5.
    /// </summary>
    private static float Brightness(SparkShape shape, float x, float y, float radius) => shape switch
    {
        SparkShape.Glow => MathF.Exp(-3.5f * radius * radius) * Scalar.Progress(1, 0.5f, radius),
        SparkShape.Dot => Scalar.Progress(0.9f, 0.8f, radius),
        SparkShape.Star => MathF.Max(
            Scalar.Progress(0.99f, 0.93f, MathF.Pow(x, 0.55f) + MathF.Pow(y, 0.55f)), 0.4f * Brightness(SparkShape.Glow, x, y, radius * 1.2f)),
        _ => Scalar.Progress(0.98f, 0.96f, radius) * MathF.Pow(MathF.Min(1, radius / 0.95f), 14),
    };
}
