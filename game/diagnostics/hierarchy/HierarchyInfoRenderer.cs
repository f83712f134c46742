using Stage;
using Stage.Events;

namespace Tricks.Diagnostics;

/// <summary>Lists all objects of the scene as a tree, with a switch for each. It looks again whenever it is enabled.</summary>
internal sealed class HierarchyInfoRenderer : Component, IOnActivated
{
    public const float INDENT_SIZE = 20;

    /// <summary>The template of a row.</summary>
    [Authored]
    public HierarchyItemRenderer itemTemplate = null!;

    [Authored] public Transform itemListParent = null!;

    private readonly List<SceneObject> roots = [];
    private readonly List<(SceneObject Object, int Depth)> allObjects = [];
    private readonly List<HierarchyItemRenderer> itemRenderers = [];

    public void OnActivated() => Refresh();

    public void Refresh()
    {
        roots.Clear();
        roots.AddRange(Scenes.Roots.Where(static root => root.IsActive && root != EventSystem.Current?.gameObject));
        allObjects.Clear();
        foreach (var root in roots)
            Flatten(root, depth: 0);

        while (itemRenderers.Count < allObjects.Count)
            itemRenderers.Add(itemTemplate.Copy(itemListParent));
        foreach (var (i, row) in itemRenderers.Index())
        {
            row.gameObject.IsActive = i < allObjects.Count;
            if (!row.gameObject.IsActive)
                continue;

            // This view must not switch itself off.
            var (shown, depth) = allObjects[i];
            row.Show(shown, depth * INDENT_SIZE, canSwitch: !transform.IsAtOrBelow(shown.transform));
        }
    }

    /// <summary>Leaves out this view itself.</summary>
    private void Flatten(SceneObject shown, int depth)
    {
        if (shown == gameObject)
            return;
        allObjects.Add((shown, depth));
        foreach (var child in shown.transform.Children)
            Flatten(child.gameObject, depth + 1);
    }
}
