/*
 * Drives single asset requests by hand through MoveNext and checks the state, code, progress and
 * handles they end with. The requester hands out a request by name, and its first step does the
 * whole load. A request that fails or is stopped must leave no handle behind, which both tests
 * check through Addresses.HandleCount.
 */
using Stage;
using zyv.core.bundlemanager;
using zyv.core.bundles;
using zyv.core.loader.addresses;
using zyv.core.loader.loaders;

namespace Tests.Addressing;

public sealed class AssetRequestTests : AddressTest
{
    /// <summary>
    /// The code depends on what went wrong. Rules and News/Words exist but are texts, not sprites,
    /// and give ASSET_REQUEST_BUNDLE_NULL. Where nothing is found, or the bundle cannot be opened,
    /// it is BUNDLE_ASSET_MISSING_ERROR.
    /// </summary>
    [TestCase("Gem", AssetRequestStates.Loaded, 0)]
    [TestCase("News/Title", AssetRequestStates.Loaded, 0)]
    [TestCase("Rules", AssetRequestStates.Failed, AssetBundleErrorCodes.ASSET_REQUEST_BUNDLE_NULL)]
    [TestCase("News/Words", AssetRequestStates.Failed, AssetBundleErrorCodes.ASSET_REQUEST_BUNDLE_NULL)]
    [TestCase("Lost", AssetRequestStates.Failed, AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR)]
    [TestCase("News/Lost", AssetRequestStates.Failed, AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR)]
    [TestCase("Torn", AssetRequestStates.Failed, AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR)]
    [TestCase("unlisted", AssetRequestStates.Failed, AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR)]
    public void It_ends_in_its_first_step_and_a_failed_one_holds_nothing(string name, AssetRequestStates state, int code)
    {
        // Without its last nine bytes the bundle no longer opens. The copy is written for each
        // case, though only Torn has an address that leads to it.
        File.WriteAllBytes(News + ".torn", File.ReadAllBytes(News)[..^9]);
        var request = AssetRequester.Find().Get<Sprite>(new AssetName(name))!;

        Assert.That(request.MoveNext(), Is.False);

        var succeeded = state == AssetRequestStates.Loaded;
        Assert.That((request.State, request.Status.Code, request.Progress), Is.EqualTo((state, code, succeeded ? 1 : 0)));
        Assert.That((request.Asset is not null, Addresses.HandleCount), Is.EqualTo((succeeded, succeeded ? 1 : 0)));
        Assert.That(Logged, name == "Torn" ? Has.Exactly(1).EqualTo($"Error: the bundle failed {News}.torn") : Is.Empty);
    }

    [Test]
    public void One_that_is_stopped_during_its_load_ends_without_an_asset_and_without_a_fault()
    {
        // The factory runs in the middle of the load, so the stop arrives while the request is
        // busy.
        Assets.Register("slow", static () =>
        {
            AssetRequester.StopAllRequests();
            return new TextAsset("slow", "");
        });
        Addresses.Add(new Dictionary<string, Address> { ["Slow"] = new("slow") });
        var request = AssetRequester.Find().Get<TextAsset>(new AssetName("Slow"))!;

        request.MoveNext();

        // An interrupted request still counts as succeeded in its status, so a caller has to look
        // at State or Asset. The text that was loaded in the meantime is not kept.
        Assert.That((request.State, request.Asset, request.Status.Succeeded, Addresses.HandleCount),
            Is.EqualTo((AssetRequestStates.Interrupted, (TextAsset?)null, true, 0)));
    }
}
