using System.Text.Json;

namespace Stage;

/// <summary>Which bundles are published, and in which version: a JSON map from their names to their hashes.</summary>
public sealed class BundleManifest
{
    private readonly Dictionary<string, string?> hashes;

    private BundleManifest(Dictionary<string, string?> hashes) => this.hashes = hashes;

    /// <summary>None when the text can't be read.</summary>
    public static BundleManifest? Read(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string?>>(json) is { } hashes ? new BundleManifest(hashes) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>None for a bundle that isn't published.</summary>
    public BundleHash? HashOf(string bundle) => BundleHash.Read(hashes.GetValueOrDefault(bundle));
}
