using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>
/// Compares pictures as an eye would: the mean distance of their colours, from 0 to 255. A card in the wrong place gives
/// more than 1; other processors round a few pixels differently and stay far below <see cref="Tolerance"/>.
/// </summary>
internal static class Pictures
{
    public const double Tolerance = 0.5;

    private static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../.."));

    /// <summary>After a wanted change, look at the new picture in artifacts/pictures and copy it over the old one.</summary>
    public static SKBitmap Expected(string name) =>
        SKBitmap.Decode(Path.Combine(Root, "tests/stage/scenery", $"{name}.png"))
        ?? throw new FileNotFoundException(
            $"There is no tests/stage/scenery/{name}.png to compare with. Look at artifacts/pictures/{name}.png and copy it there.");

    /// <returns>The file.</returns>
    public static string Keep(string name, byte[] png)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Root, "artifacts/pictures")).FullName, $"{name}.png");
        File.WriteAllBytes(file, png);
        return file;
    }

    public static void Keep(string name, SKBitmap picture) => Keep(name, ToPng(picture));

    /// <summary>What that host's screen shows now.</summary>
    public static void Keep(string name, Host host) => Keep(name, host.TakePicture());

    public static byte[] ToPng(SKBitmap picture)
    {
        using var pixels = picture.PeekPixels();
        // Packed tightly, it would take longer than the test.
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, zLibLevel: 1))!;
        return png.ToArray();
    }

    /// <summary>For the message of a failure: the files that show them.</summary>
    public static string Both(SKBitmap one, SKBitmap other) => $"{new Shot(one)} and {new Shot(other)}";

    /// <summary>By enough to be seen. Unlike the mean, it notices one small thing that is wrong.</summary>
    public static int PixelsThatDiffer(SKBitmap one, SKBitmap other) => one.Pixels.Zip(other.Pixels).Count(static pair =>
        Math.Abs(pair.First.Red - pair.Second.Red) > 24 || Math.Abs(pair.First.Green - pair.Second.Green) > 24
        || Math.Abs(pair.First.Blue - pair.Second.Blue) > 24);

    public static double Difference(SKBitmap one, SKBitmap other)
    {
        if (one.Info.Size != other.Info.Size)
            return double.PositiveInfinity;
        var (pixels, others) = (one.Pixels, other.Pixels);
        var sum = 0L;
        for (var index = 0; index < pixels.Length; index++)
            sum += Math.Abs(pixels[index].Red - others[index].Red)
                + Math.Abs(pixels[index].Green - others[index].Green)
                + Math.Abs(pixels[index].Blue - others[index].Blue);
        return sum / 3.0 / pixels.Length;
    }
}
