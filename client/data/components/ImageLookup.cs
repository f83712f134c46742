namespace zyv.core.data;

/// <summary>What an image asks a composition for: the name of the picture to show.</summary>
public abstract class ImageLookup : VersionedDataComponent
{
    public string? ImageName => imageName();

    public override string ToString() => $"{GetType().Name} - {ImageName}";

    protected abstract string? imageName();
}
