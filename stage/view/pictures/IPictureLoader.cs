namespace Stage;

/// <summary>Makes textures, so that the scene engine needs to know no file format.</summary>
public interface IPictureLoader
{
    /// <summary>Of a picture that is decoded, for files may come from anywhere.</summary>
    const int MostPixelsPerSide = 4096;

    /// <summary>
    /// From the content of a PNG, JPEG or WebP file; none when it is no picture, only a part of one, or larger than
    /// <see cref="MostPixelsPerSide"/>. It takes long enough to be called on another thread.
    /// </summary>
    Texture? Decode(string name, ReadOnlySpan<byte> fileContent);

    /// <summary>Rows from the bottom up, like everything in the scene.</summary>
    Texture FromPixels(string name, int width, int height, ReadOnlySpan<ByteColour> pixels);

    /// <summary>From the vector art that was prepared when building; none when there is no drawing of that name.</summary>
    Texture? FindDrawing(string name);
}
