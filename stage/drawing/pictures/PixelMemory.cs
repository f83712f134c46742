using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Memory for pixels that goes back to the system with its image. Linux's C library would keep it, and pictures of all sizes that
/// come and go leave its heap full of holes.
/// </summary>
internal static unsafe class PixelMemory
{
    /// <summary>The system hands out whole pages, which would be wasted on an icon.</summary>
    private const int FewestBytesFromSystem = 32 << 10;

    private const int ReadAndWrite = 0x3;
    private const int PrivateAndOfNoFile = 0x22;

    /// <param name="pixels">The caller's to paint, for as long as the image lives.</param>
    public static SKImage NewImage(SKImageInfo info, out nint pixels)
    {
        var bytes = (nuint)info.BytesSize;
        var isMapped = OperatingSystem.IsLinux() && bytes >= FewestBytesFromSystem;
        pixels = isMapped ? Map(0, bytes, ReadAndWrite, PrivateAndOfNoFile, file: -1, offset: 0) : (nint)NativeMemory.Alloc(bytes);
        if (pixels == -1)
            throw new InsufficientMemoryException($"The system has no memory for a picture of {info.Width} x {info.Height}.");

        using var pixmap = new SKPixmap(info, pixels, info.RowBytes);
        return SKImage.FromPixels(pixmap, (address, _) =>
        {
            if (isMapped)
                Unmap(address, bytes);
            else
                NativeMemory.Free((void*)address);
        });
    }

    [DllImport("libc", EntryPoint = "mmap")]
    private static extern nint Map(nint address, nuint bytes, int protection, int flags, int file, nint offset);

    [DllImport("libc", EntryPoint = "munmap")]
    private static extern void Unmap(nint address, nuint bytes);
}
