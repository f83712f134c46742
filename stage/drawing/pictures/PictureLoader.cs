using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Makes textures of files, of pixels and of the drawings that were prepared when building.</summary>
public sealed class PictureLoader : IPictureLoader, IAssetSource
{
    private static readonly string PackFile = Path.Combine(AppContext.BaseDirectory, "art", "drawings.pack");

    private readonly Lazy<DrawingPack?> pack = new(() => File.Exists(PackFile) ? DrawingPack.Open(PackFile) : null);
    private readonly ConcurrentDictionary<string, Texture> drawings = [];

    private PictureLoader()
    {
    }

    /// <summary>One for the whole process: drawings don't change while it runs.</summary>
    public static PictureLoader Shared { get; } = new();

    /// <summary>Of all drawings that were prepared when building.</summary>
    public IEnumerable<string> DrawingNames => pack.Value?.Names ?? [];

    public Texture? Decode(string name, ReadOnlySpan<byte> fileContent)
    {
        using var data = SKData.CreateCopy(fileContent);
        using var codec = SKCodec.Create(data);
        // Before any pixel is read: a file of a few kilobytes can hold a picture that fills the memory.
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > IPictureLoader.MostPixelsPerSide)
            return null;

        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        var image = PixelMemory.NewImage(info, out var pixels);
        if (codec.GetPixels(info, pixels) == SKCodecResult.Success)
            return new PixelTexture(name, image);
        image.Dispose();
        return null;
    }

    public Texture FromPixels(string name, int width, int height, ReadOnlySpan<ByteColour> pixels)
    {
        if (pixels.Length != width * height)
            throw new ArgumentException($"A picture of {width} x {height} needs {width * height} pixels, not {pixels.Length}.", nameof(pixels));

        var rowsFromTop = new ByteColour[pixels.Length];
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width, width).CopyTo(rowsFromTop.AsSpan((height - 1 - row) * width));
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return new PixelTexture(name, SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes<ByteColour>(rowsFromTop)));
    }

    public Texture? FindDrawing(string name)
    {
        if (drawings.TryGetValue(name, out var known) && known.IsLive())
            return known;
        return pack.Value?.Find(name) is { } drawing ? drawings[name] = new DrawingTexture(name, drawing) : null;
    }

    /// <summary>Every drawing is an asset: <c>Assets.Load&lt;Sprite&gt;("cards/back")</c>.</summary>
    Asset? IAssetSource.Load(string name, Type type)
    {
        if (type != typeof(Sprite) && type != typeof(Texture))
            return null;
        var texture = FindDrawing(name);
        return texture is null || type == typeof(Texture) ? texture : new Sprite(texture);
    }
}
