/*
 * Follows a panel from published content to the scene. A small JSON file names the prefab and a
 * link, the provider fetches it, and the loader puts the panel below its own object or ends as
 * failed with one logged error.
 */
using marro;
using Services;
using Stage;

namespace Tests.App.Broadcast;

public sealed class BundledPrefabLoaderTests : ServicesTest
{
    [SetUp]
    public void PublishPanel()
    {
        Host.UseContent(Services);
        Assets.Register("Notice", static () => new SceneObject("Notice") { new Notice() });
        // Published in lower case, although the loader asks for MoreGamesPanel.
        Services.Publish("assets", ("moregamespanel.json", """{ "panel": "Notice", "link": "https://example.org" }"""u8.ToArray()));
    }

    [TestCase("MoreGamesPanel", null, LoadingBundleStatus.Loaded)]
    [TestCase("FewerGamesPanel", null, LoadingBundleStatus.FailedToLoad)]
    [TestCase("MoreGamesPanel", Fault.Refusing, LoadingBundleStatus.FailedToLoad)]
    public void It_shows_a_published_panel_or_says_that_there_is_none(string name, Fault? fault, LoadingBundleStatus status)
    {
        // The fault must be in place before the provider is added, so that its first request
        // already meets it.
        if (fault is { } broken)
            Services.Break(broken);
        Managers.Add<BroadcastContentProvider>();
        var loader = new BundledPrefabLoader { bundlePrefabName = name };
        var place = new SceneObject("Place") { loader }.EnterScene();
        // Relies on the order of the enum: whatever comes after Loading is an end state.
        Host.RunUntil(() => loader.loadingStatus > LoadingBundleStatus.Loading);

        var isLoaded = status == LoadingBundleStatus.Loaded;
        Assert.That((loader.loadingStatus, place.GetBelow<Notice>()?.Link), Is.EqualTo((status, isLoaded ? "https://example.org" : null)));
        Assert.That(Logged, isLoaded ? Is.Empty : Is.EqualTo([$"Error: Failed to load prefab {name}"]));
    }

    private sealed class Notice : Component, IBundledPanel
    {
        [Authored] public string? Link;

        /// <summary>
        /// Keeps the link, by which the test sees that the content reached the copy.
        /// </summary>
        public void Take(PanelContent content, Sprite? picture) => Link = content.Link;
    }
}
