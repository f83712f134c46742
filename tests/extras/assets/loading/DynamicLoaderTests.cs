/*
 * Checks that a DynamicLoader has its asset once it enters the scene, and that destroying its
 * object destroys the asset.
 */
using Stage;
using zyv.core.loader;

namespace Tests;

public sealed class DynamicLoaderTests : ClientTest
{
    [Test]
    public void An_asset_that_one_component_holds_goes_with_it()
    {
        Assets.Register("Rules", static () => new TextAsset("Rules", "Follow suit."));
        Managers.Add(Loader.OverResources());
        var holder = new SceneObject("Holder") { new RulesHolder() }.EnterScene();
        var rules = holder.Get<RulesHolder>()!.source;
        Assert.That(rules!.Text, Is.EqualTo("Follow suit."));

        holder.DestroyNow();
        Assert.That(rules.IsLive(), Is.False);
    }

    private sealed class RulesHolder : DynamicLoader<TextAsset>
    {
        /// <summary>
        /// Set in the constructor, so that the path is known before the component enters a scene.
        /// </summary>
        public RulesHolder() => assetPath = "Rules";
    }
}
