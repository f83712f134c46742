using Vesk.attributes;

namespace zyv.core.data;

/// <summary>A picture that is named by an entity's attribute, and changes with it.</summary>
public class ImageFromAttribute(IAttribute imageAttribute) : ImageLookup
{
    public override ulong Version => imageAttribute.Version;

    public override string ToString() => $"{nameof(ImageFromAttribute)} - Image: {imageAttribute.Value}";

    protected override string imageName() => imageAttribute.Value?.ToString() ?? "";
}
