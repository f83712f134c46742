using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// All vector art of a program in one file, prepared when building: opening it reads a table of names, and a drawing
/// costs microseconds when it is first needed. Parsing an SVG at that point would cost a tenth of a second.
/// </summary>
public sealed class DrawingPack
{
    private const uint Signature = 0x4b505244; // "DRPK"

    private readonly string path;
    private readonly Dictionary<string, Entry> entries = [];
    private readonly ConcurrentDictionary<string, PackedDrawing> opened = [];

    private DrawingPack(string path) => this.path = path;

    /// <summary>Names are paths below the art folder without ending: "cards/back", or "icons/gear" for a symbol in icons.svg.</summary>
    public IEnumerable<string> Names => entries.Keys;

    public static DrawingPack Open(string path)
    {
        var pack = new DrawingPack(path);
        using var reader = new BinaryReader(File.OpenRead(path), Encoding.UTF8);
        if (reader.BaseStream.Length < 8 || reader.ReadUInt32() != Signature)
            throw new InvalidDataException($"{path} holds no drawings. Build the program again to renew it.");

        for (var left = reader.ReadInt32(); left > 0; left--)
            pack.entries.Add(
                reader.ReadString(),
                new Entry(reader.ReadSingle(), reader.ReadSingle(), reader.ReadInt32(), reader.ReadInt32()));
        return pack;
    }

    public PackedDrawing? Find(string name)
    {
        if (opened.TryGetValue(name, out var known))
            return known;
        if (!entries.TryGetValue(name, out var entry))
            return null;

        using var file = File.OpenHandle(path);
        using var content = SKData.Create(entry.Length);
        var picture = (RandomAccess.Read(file, content.Span, entry.Start) == entry.Length ? SKPicture.Deserialize(content) : null)
            ?? throw new InvalidDataException($"The drawing \"{name}\" is damaged. Build the program again to renew it.");
        return opened.GetOrAdd(name, new PackedDrawing(picture, entry.Width, entry.Height));
    }

    public static void Write(string path, IReadOnlyDictionary<string, PackedDrawing> drawings)
    {
        var blobs = drawings.OrderBy(drawing => drawing.Key, StringComparer.Ordinal)
            .Select(drawing => (Name: drawing.Key, Drawing: drawing.Value, Bytes: drawing.Value.Picture.Serialize().ToArray()))
            .ToList();
        var tableLength = 8 + blobs.Sum(blob => LengthOf(blob.Name) + 16);

        using var writer = new BinaryWriter(File.Create(path), Encoding.UTF8);
        writer.Write(Signature);
        writer.Write(blobs.Count);
        var start = tableLength;
        foreach (var blob in blobs)
        {
            writer.Write(blob.Name);
            writer.Write(blob.Drawing.Width);
            writer.Write(blob.Drawing.Height);
            writer.Write(start);
            writer.Write(blob.Bytes.Length);
            start += blob.Bytes.Length;
        }
        foreach (var blob in blobs)
            writer.Write(blob.Bytes);
    }

    private static int LengthOf(string name)
    {
        using var counter = new MemoryStream();
        new BinaryWriter(counter, Encoding.UTF8).Write(name);
        return (int)counter.Length;
    }

    private readonly record struct Entry(float Width, float Height, int Start, int Length);
}

/// <summary>A vector drawing and the size that its artist gave it.</summary>
public sealed record PackedDrawing(SKPicture Picture, float Width, float Height);
