using Stage;

namespace zyv.core.loader;

/// <summary>Turns the key that a caller asks for into the one that a source knows.</summary>
public abstract class AssetNameFormatter : Asset
{
    public abstract string Format(string asset, Type assetType);
}
