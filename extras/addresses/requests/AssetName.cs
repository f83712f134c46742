namespace zyv.core.loader.loaders;

/// <summary>What is asked for.</summary>
/// <param name="Name">The asset, or one sprite in it.</param>
/// <param name="BaseName">The asset that contains the sprite.</param>
public readonly record struct AssetName(string? Name, string? BaseName = null)
{
    /// <summary>The address that is loaded.</summary>
    public string RequestName => BaseName ?? Name ?? "";

    public override string ToString() => RequestName;
}
