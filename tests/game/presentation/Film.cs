/*
 * Gathers up to twelve encoded pictures on one bitmap, four to a row. Add draws into the next free
 * cell, Keep stores the sheet under a name, and Dispose frees it, so Keep has to come first.
 */
using SkiaSharp;

namespace Tests;

/// <summary>A sheet of small pictures, to be read row by row.</summary>
internal sealed class Film : IDisposable
{
    public const int Length = 12;
    private const int Columns = 4;
    private static readonly SKSizeI Cell = new(480, 300);

    /// <summary>
    /// 4 × 480 by 3 × 300, so 1920 × 900 pixels.
    /// </summary>
    private readonly SKBitmap sheet = new(Columns * Cell.Width, Length / Columns * Cell.Height);

    public int Count { get; private set; }

    public void Add(byte[] png)
    {
        using var picture = SKImage.FromEncodedData(png);
        using var canvas = new SKCanvas(sheet);
        // With Count at 5 the cell is column 1, row 1, at (480, 300). From 12 on it would lie
        // below the sheet, so callers stop at Length.
        var cell = SKRect.Create(Count % Columns * Cell.Width, Count / Columns * Cell.Height, Cell.Width, Cell.Height);
        // Two pixels are left free on each side to part the pictures, and the proportions are
        // kept.
        canvas.DrawImage(picture, SKRect.Inflate(cell, -2, -2).AspectFit(picture.Info.Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        Count++;
    }

    public void Keep(string name) => Pictures.Keep(name, sheet);

    public void Dispose() => sheet.Dispose();
}
