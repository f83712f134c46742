using Stage.Drawing;

namespace Stage.Press;

/// <summary>A drawing as the .ico file that a Windows program carries: one picture for each size that the system shows.</summary>
internal static class WindowsIcon
{
    private const int HeaderLength = 6;
    private const int EntryLength = 16;

    private static readonly int[] Sides = [16, 24, 32, 48, 64, 256];

    public static void Write(string file, PackedDrawing drawing)
    {
        var pictures = Sides.Select(side => (Side: side, Png: IconPicture.Png(drawing, side))).ToList();
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write((ushort)0);
        writer.Write((ushort)1); // An icon, not a cursor.
        writer.Write((ushort)pictures.Count);

        var offset = HeaderLength + pictures.Count * EntryLength;
        foreach (var (side, png) in pictures)
        {
            // 256 is written as 0. There is no palette, one plane, and 32 bits to a pixel.
            writer.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            writer.Write(png.Length);
            writer.Write(offset);
            offset += png.Length;
        }
        foreach (var (_, png) in pictures)
            writer.Write(png);
    }
}
