/*
 * Checks that counted references keep an asset alive, that removing the last one destroys it and
 * drops its entry, and that removing one from an untracked asset throws.
 */
using Stage;
using zyv.core.bundles;

namespace Tests.Bundles;

public sealed class AssetRefCounterTests : StageTest
{
    [Test]
    public void An_asset_goes_with_its_last_user_and_nobody_lets_go_of_it_twice()
    {
        var text = new TextAsset("rules", "");
        AssetRefCounter.AddReference(text);
        AssetRefCounter.AddReference(text);
        AssetRefCounter.RemoveReference(text);
        Assert.That((text.IsLive(), AssetRefCounter.RefCount[text.InstanceId]), Is.EqualTo((true, 1)));

        AssetRefCounter.RemoveReference(text);
        Assert.That((text.IsLive(), AssetRefCounter.ContainsKey(text.InstanceId)), Is.EqualTo((false, false)));
        // The message ends with the asset's name, which tells whose count was wrong.
        Assert.That(() => AssetRefCounter.RemoveReference(new TextAsset("cards", "")), Throws.InvalidOperationException.With.Message.EndsWith("tracking! cards"));
    }
}
