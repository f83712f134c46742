namespace Stage;

/// <summary>Makes textures, so that the scene engine needs to know no file format.</summary>
public interface IPictureLoader
{
    /// <summary>From the content of a PNG, JPEG or WebP file; none when it is no picture.</summary>
    Texture? Decode(string name, ReadOnlySpan<byte> fileContent);

    /// <summary>Rows from the bottom up, like everything in the scene.</summary>
    Texture FromPixels(string name, int width, int height, ReadOnlySpan<ByteColour> pixels);

    /// <summary>From the vector art that was prepared when building; none when there is no drawing of that name.</summary>
    Texture? FindDrawing(string name);
}
