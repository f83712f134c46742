/*
 * Checks that the shared picture loader gives back a picture for a complete file in three formats,
 * and null for a cut file, for a web page and for a picture 4097 pixels wide. FileOf encodes the
 * files in memory, so none has to lie on disk.
 */
using SkiaSharp;
using Stage.Drawing;

namespace Tests.Drawing;

public sealed class PictureLoaderTests
{
    [TestCase(SKEncodedImageFormat.Png)]
    [TestCase(SKEncodedImageFormat.Jpeg)]
    [TestCase(SKEncodedImageFormat.Webp)]
    public void Only_a_whole_file_is_a_picture(SKEncodedImageFormat format)
    {
        var file = FileOf(300, 200, format);
        int[] parts = [0, 1, 20, file.Length / 2, file.Length * 9 / 10];

        Assert.That(PictureLoader.Shared.Decode("whole", file)?.ToString(), Is.EqualTo("whole (300 x 200)"));
        Assert.That(parts.Where(length => PictureLoader.Shared.Decode("part", file.AsSpan(0, length)) is not null), Is.Empty);
    }

    [Test]
    public void Neither_a_web_page_nor_an_enormous_picture_is_taken()
    {
        Assert.That(PictureLoader.Shared.Decode("page", "<html><body>Welcome to the hotel!</body></html>"u8), Is.Null);
        Assert.That(PictureLoader.Shared.Decode("wide", FileOf(4097, 1, SKEncodedImageFormat.Png)), Is.Null);
    }

    private static byte[] FileOf(int width, int height, SKEncodedImageFormat format)
    {
        using var bitmap = new SKBitmap(width, height);
        // Noise hardly compresses, so the file stays long and even a cut at nine tenths loses
        // pixels; the fixed seed makes the same bytes in each run.
        new Random(1).NextBytes(bitmap.GetPixelSpan());
        return bitmap.Encode(format, 90).ToArray();
    }
}
