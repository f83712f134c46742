/*
 * Multiplies what a canvas already holds by the alpha of a grainy picture, so that it vanishes bit
 * by bit as the amount goes from 0 to 1. The grains are made once, at the first use, and kept;
 * each call only builds a new table that turns their depths into opacity.
 */
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Soft grains of different depth: what dissolves loses the shallow ones first.
/// </summary>
internal static class DissolvePattern
{
    private const int Side = 128;
    private const float Softness = 24;

    private static readonly Lazy<SKImage> Grains = new(Make);

    public static void EatAway(SKCanvas canvas, SKRect area, float amount)
    {
        var table = new byte[256];
        // Runs past 255 by the soft edge, so that 0 keeps everything and 1 leaves nothing. At 0.5
        // it stands at 139.5: depths up to 115 are gone, 128 keeps 132 of 255, and 140 is whole.
        var waterline = amount * (255 + Softness);
        for (var depth = 0; depth < table.Length; depth++)
            table[depth] = (byte)Math.Clamp((depth - waterline + Softness) * 255 / Softness, 0, 255);

        using var filter = SKColorFilter.CreateTable(table);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, ColorFilter = filter };
        canvas.DrawImage(Grains.Value, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    private static SKImage Make()
    {
        // The fixed seed gives the same grains at each start.
        var random = new Random(7);
        var depths = new float[Side * Side];
        for (var grain = 8; grain <= 32; grain *= 2)
        {
            // One more point than cells each way, because Between also reads the right and lower
            // neighbours of the last cell.
            var lattice = new float[(grain + 1) * (grain + 1)];
            foreach (ref var value in lattice.AsSpan())
                value = random.NextSingle();
            for (var index = 0; index < depths.Length; index++)
                depths[index] += Between(lattice, grain, index % Side / (float)Side * grain, index / Side / (float)Side * grain);
        }

        // Spread evenly over all depths, so that half the amount eats half the picture.
        var order = Enumerable.Range(0, depths.Length).OrderBy(index => depths[index]).ToArray();
        var pixels = new byte[depths.Length];
        // With 16384 pixels, each depth from 0 to 255 gets exactly 64.
        for (var rank = 0; rank < order.Length; rank++)
            pixels[order[rank]] = (byte)(rank * 256 / order.Length);
        return SKImage.FromPixelCopy(new SKImageInfo(Side, Side, SKColorType.Alpha8), pixels);
    }

    private static float Between(float[] lattice, int grain, float x, float y)
    {
        var (column, row) = ((int)x, (int)y);
        var corner = row * (grain + 1) + column;
        var above = lattice[corner] + (lattice[corner + 1] - lattice[corner]) * (x - column);
        var below = lattice[corner + grain + 1] + (lattice[corner + grain + 2] - lattice[corner + grain + 1]) * (x - column);
        return above + (below - above) * (y - row);
    }
}
