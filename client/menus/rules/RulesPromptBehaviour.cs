/*
 * Keeps at most one copied page under the contents anchor and swaps it by name. initialize empties
 * the anchor, shows the first entry and then fills the lookup that Event_SwapPage reads. Both ways
 * end in the private Show, which records the page and raises onPageShown.
 */
using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.settings;

/// <summary>Shows the rules one page at a time. Each opening begins with the first.</summary>
public sealed class RulesPromptBehaviour : PromptBehaviour, IRulesPages
{
    [Authored] public NamedSection[] pages = [];
    [Authored] public Transform contentsAnchor = null!;
    [Authored] public ScrollView contentsScrollRect = null!;

    private readonly Dictionary<string, SceneObject> pagePrefabs = [];
    private string? currentPageName;
    private SceneObject? currentPage;

    /// <summary>With the page's name, also for the first one.</summary>
    [Authored]
    public WiredEvent<string> onPageShown { get; } = new();

    public void Event_SwapPage(string newPage)
    {
        if (newPage == currentPageName || !pagePrefabs.TryGetValue(newPage, out var prefab))
            return;

        // Only the copy goes. The prefab stays in the lookup for the next visit.
        currentPage.OrNone()?.Destroy();
        Show(newPage, prefab);
        contentsScrollRect.HorizontalBar?.Value = 1;
        contentsScrollRect.VerticalBar?.Value = 1;
    }

    protected override void initialize()
    {
        // The array is a snapshot, so destroying children can't disturb the loop.
        foreach (var child in contentsAnchor.Children.ToArray())
            child.gameObject.Destroy();
        if (pages is [var first, ..])
            Show(first.Name, first.Prefab);
        // If two entries share a name, links open the later one.
        foreach (var page in pages)
            pagePrefabs[page.Name] = page.Prefab;
    }

    private void Show(string name, SceneObject prefab)
    {
        (currentPageName, currentPage) = (name, prefab.Copy(contentsAnchor));
        onPageShown.Raise(name);
    }

    public sealed class NamedSection
    {
        /// <summary>What links call it.</summary>
        [Authored] public string Name = "";

        [Authored] public SceneObject Prefab = null!;
    }
}
