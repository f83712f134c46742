using Vesk.json;

namespace zyv.core.bundles;

/// <summary>That a bundle holds it is all that a manifest says of an asset.</summary>
public sealed class Asset
{
    [JsonName("name")] public string name = "";
}
