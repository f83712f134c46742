using System.Collections;
using System.Globalization;
using System.Text;
using Stage;
using Vesk.json;
using zyv.core.bundlemanager;
using zyv.core.commands;
using zyv.core.networking;

namespace zyv.core.bundles;

/// <summary>Gets the manifest from the content server, unless it is still the one at hand.</summary>
internal sealed class FetchManifest(string versionURL, string manifestURL, int? versionAtHand) : FailableCommand
{
    private const int LongestSilence = 30;

    /// <summary>None if it failed, or if nothing has changed.</summary>
    public AssetBundleManifestV3? Manifest { get; private set; }

    /// <summary>The same as it came.</summary>
    public string Text { get; private set; } = "";

    protected override IEnumerator execute()
    {
        using var version = Send(versionURL);
        while (!version.IsDone)
            yield return null;
        if (version.IsNetworkError || version.IsHttpError)
        {
            Outcome = AssetBundleErrorCodes.Get_MANIFEST_VERSION_DOWNLOAD_ERROR_PREFIX(version);
            yield break;
        }
        if (int.TryParse(TextOf(version), CultureInfo.InvariantCulture, out var current) && current == versionAtHand)
            yield break;

        using var manifest = Send(manifestURL);
        while (!manifest.IsDone)
            yield return null;
        if (manifest.IsNetworkError || manifest.IsHttpError)
        {
            Outcome = AssetBundleErrorCodes.Get_MANIFEST_DOWNLOAD_ERROR(manifest);
            yield break;
        }
        Text = TextOf(manifest);
        yield return new BackgroundWork(() => Manifest = JSON.Deserialize<AssetBundleManifestV3>(Text));
        if (Manifest is null)
            Outcome = AssetBundleErrorCodes.CANT_PARSE_MANIFEST;
    }

    private static TamsaWebRequest Send(string url)
    {
        var request = new TamsaWebRequest(url) { LongestSilence = LongestSilence };
        request.Send();
        return request;
    }

    /// <summary>Without the byte order mark that some editors put at the beginning of a file.</summary>
    private static string TextOf(TamsaWebRequest request) => Encoding.UTF8.GetString(request.DownloadHandler.GetData()).TrimStart('\uFEFF');
}
