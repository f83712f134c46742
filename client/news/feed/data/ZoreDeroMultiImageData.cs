using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>A tile's picture in each shape that the feed has for it. Nobody changes them: what is shown is a copy.</summary>
public sealed class ZoreDeroMultiImageData(IEnumerable<ZoreDeroImageData> images) : DataComponent
{
    public IReadOnlySet<ZoreDeroImageData> ImageLookup { get; } = images.ToHashSet();

    /// <summary>A new component with the picture for a layout; none when the feed has no such picture.</summary>
    public TextBundleImageData? CopyFor(string layout) => (TextBundleImageData?)Find(layout)?.Clone();

    public TextBundleImageData? Find(string layout) => ImageLookup.FirstOrDefault(image => image.ImageType == layout)?.ImageData;

    public override string ToString() => $"ZoreDeroMultiImageData - {string.Join(", ", ImageLookup)}";
}

/// <param name="ImageType">The layout that it is for.</param>
public sealed record ZoreDeroImageData(string ImageType, TextBundleImageData ImageData);
