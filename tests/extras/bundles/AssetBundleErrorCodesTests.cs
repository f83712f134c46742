/*
 * Lets a real request fail with 404 and compares the codes made from it for bundle, manifest and
 * version.
 */
using zyv.core.bundlemanager;
using zyv.core.networking;

namespace Tests.Bundles;

public sealed class AssetBundleErrorCodesTests : ServerTest
{
    /// <summary>
    /// With a body the status is added to a base, as in 1900000 + 404; with an empty one each kind
    /// has a fixed code.
    /// </summary>
    [TestCase("gone", 1900404, 1800404, 1700404)]
    [TestCase("", 3700030, 3700020, 3700010)]
    public void A_failed_download_has_the_servers_status_in_its_code_once_anything_has_come(string body, int bundle, int manifest, int version)
    {
        using var request = new TamsaWebRequest(Serve(visit => visit.Answer(404, body)).Url);
        request.Send();
        WaitUntil(() => request.IsDone);

        Assert.That(
            (AssetBundleErrorCodes.Get_BUNDLE_DOWNLOAD_ERROR(request), AssetBundleErrorCodes.Get_MANIFEST_DOWNLOAD_ERROR(request),
                AssetBundleErrorCodes.Get_MANIFEST_VERSION_DOWNLOAD_ERROR_PREFIX(request)),
            Is.EqualTo((bundle, manifest, version)));
    }
}
