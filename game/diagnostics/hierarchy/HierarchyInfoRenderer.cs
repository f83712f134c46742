using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>
/// Lists all objects of the scene as a tree, with a switch for each. It looks again whenever it is enabled. As there are
/// thousands, only those near the view have rows.
/// </summary>
internal sealed class HierarchyInfoRenderer : Component, IOnActivated
{
    public const float INDENT_SIZE = 20;
    public const float RowHeight = 24;

    /// <summary>The template of a row.</summary>
    [Authored]
    public HierarchyItemRenderer itemTemplate = null!;

    /// <summary>What is scrolled. Its <see cref="VerticalLayout"/> keeps room for the objects out of view.</summary>
    [Authored]
    public RectangleTransform itemListParent = null!;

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
        ShowRows();
    }

    /// <summary>Call it whenever the list has been scrolled.</summary>
    public void ShowRows()
    {
        // As many again above and below, where the arrow keys look for the next switch.
        var inView = (int)(((RectangleTransform)itemListParent.Parent!).Height / RowHeight) + 1;
        while (itemRenderers.Count < 3 * inView)
            itemRenderers.Add(itemTemplate.Copy(itemListParent));

        var scrolledAway = (int)(itemListParent.AnchoredPosition.Y / RowHeight);
        var first = Math.Clamp(scrolledAway - inView, 0, Math.Max(0, allObjects.Count - itemRenderers.Count));
        var end = Math.Min(first + itemRenderers.Count, allObjects.Count);
        for (var i = first; i < first + itemRenderers.Count; i++)
        {
            // While an object is in view it keeps its row, and that the focus.
            var row = itemRenderers[i % itemRenderers.Count];
            row.transform.MoveLast();
            row.gameObject.IsActive = i < end;
            if (i >= end)
                continue;

            // This view must not switch itself off.
            var (shown, depth) = allObjects[i];
            row.Show(shown, depth * INDENT_SIZE, canSwitch: !transform.IsAtOrBelow(shown.transform));
        }
        itemListParent.GetComponentOrThrow<VerticalLayout>().Padding = new Border(0, (allObjects.Count - end) * RowHeight, 0, first * RowHeight);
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
