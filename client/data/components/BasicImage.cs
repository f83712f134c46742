namespace zyv.core.data;

/// <summary>A picture whose name its owner sets.</summary>
public class BasicImage(string? imageString) : ImageLookup
{
    public void SetImage(string? image)
    {
        imageString = image;
        markDirty();
    }

    protected override string? imageName() => imageString;
}
