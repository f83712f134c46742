using System.Buffers.Binary;
using System.Text;
using Stage.Drawing;

namespace Stage.Press;

/// <summary>A drawing as the .icns file that a macOS app carries: one picture for each size that the system shows.</summary>
internal static class MacIcon
{
    /// <summary>The system leaves this margin round its own icons, so that a full picture would look too big among them.</summary>
    private const float ShareOfPicture = 824f / 1024;

    private static readonly (string Kind, int Side)[] Pictures =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public static byte[] Of(PackedDrawing drawing) =>
        Block("icns", [.. Pictures.SelectMany(picture => Block(picture.Kind, IconPicture.Png(drawing, picture.Side, ShareOfPicture)))]);

    private static byte[] Block(string kind, byte[] content)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, kind.Length + length.Length + content.Length);
        return [.. Encoding.ASCII.GetBytes(kind), .. length, .. content];
    }
}
