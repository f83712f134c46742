/*
 * Builds a HierarchyInfoRenderer from bare parts and compares its rows with the objects in the
 * scene. The test creates its objects first; Show then adds the list and runs the frame that fills
 * it.
 */
using Stage;
using Stage.UI;
using Tricks.Diagnostics;

namespace Tests;

public sealed class HierarchyTests : DiagnosticsTest
{
    private HierarchyInfoRenderer hierarchy = null!;

    /// <summary>
    /// The row template is inactive and so isn't among them.
    /// </summary>
    private IEnumerable<HierarchyItemRenderer> Rows => hierarchy.gameObject.GetAllBelow<HierarchyItemRenderer>();

    [Test]
    public void Objects_are_listed_as_a_tree_and_a_switch_dims_all_below_it()
    {
        var root = new SceneObject("Root")
        {
            new SceneObject("Child") { new SceneObject("Grandchild") }, new SceneObject("Other child"),
        }.EnterScene();
        new SceneObject("Asleep", active: false).EnterScene();
        Show();
        // Each level indents by 20, so Grandchild has 2 * 20 = 40. "Asleep", an inactive root, is
        // not listed, and what lies below Screen isn't either.
        Assert.That(Rows.Select(Describe), Is.EqualTo(["Screen 0 locked", "Root 0", "Child 20", "Grandchild 40", "Other child 20", "Sound 0"]));

        var child = Rows.ElementAt(2);
        // Switching Child off dims its row and that of Grandchild to 0.5. Grandchild's own switch
        // stays on, since only its parent was changed.
        child.ActiveToggle.IsOn = false;
        Host.RunFrames(1);
        Assert.That(root.transform.Find("Child")!.gameObject.IsActive, Is.False);
        Assert.That(Rows.Select(static row => (row.ActiveToggle.IsOn, row.canvasGroup.Alpha)),
            Is.EqualTo([(true, 1f), (true, 1f), (false, 0.5f), (true, 0.5f), (true, 1f), (true, 1f)]));

        root.Destroy();
        Host.RunFrames(1);
        // The list is refreshed by hand; the rows of Root and the three objects below it must be
        // gone.
        hierarchy.Refresh();
        Assert.That(Rows.Select(Describe), Is.EqualTo(["Screen 0 locked", "Sound 0"]));
    }

    /// <summary>
    /// Gives "Child 20", or "Screen 0 locked" if the switch can't be used.
    /// </summary>
    private static string Describe(HierarchyItemRenderer row) =>
        $"{row.nameLabel.Text} {row.layoutGroup.Padding.Left}{(row.ActiveToggle.Interactable ? "" : " locked")}";

    private void Show()
    {
        // The template's fields must refer to the same components that are placed in the tree
        // below, so they are made first.
        var row = new HierarchyItemRenderer { activeToggle = new Toggle(), canvasGroup = new CanvasGroup(), layoutGroup = new HorizontalLayout(), nameLabel = new Label() };
        hierarchy = new HierarchyInfoRenderer { itemTemplate = row, itemListParent = new RectangleTransform() };
        Screen.Add(new SceneObject("Hierarchy")
        {
            new RectangleTransform(), hierarchy,
            new SceneObject("Rows")
            {
                hierarchy.itemListParent, new VerticalLayout(),
                new SceneObject("Row", active: false)
                {
                    row, row.canvasGroup, row.layoutGroup, new SceneObject("Switch") { row.activeToggle }, new SceneObject("Name") { row.nameLabel },
                },
            },
        });
        Host.RunFrames(1);
    }
}
