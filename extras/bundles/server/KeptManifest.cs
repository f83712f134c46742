using System.Security.Cryptography;
using System.Text;
using Stage;
using Vesk.json;

namespace zyv.core.bundles;

/// <summary>The manifest of the last run, for when the server has no newer one or can't be reached.</summary>
internal sealed class KeptManifest(string manifestURL)
{
    // Another server's is another file.
    private readonly string path = Path.Combine(
        ZYVApplication.temporaryCachePath, $"manifest-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(manifestURL)))}.json");

    /// <summary>None if there is none that can be read.</summary>
    public AssetBundleManifestV3? Read()
    {
        try
        {
            return File.Exists(path) ? JSON.Deserialize<AssetBundleManifestV3>(File.ReadAllText(path)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Replace(string manifest)
    {
        try
        {
            Directory.CreateDirectory(ZYVApplication.temporaryCachePath);
            File.WriteAllText(path, manifest);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not keep the list of bundles: {exception.Message}");
        }
    }
}
