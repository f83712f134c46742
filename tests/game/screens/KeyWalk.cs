/*
 * Explores where the keys can take the focus: Reached presses each key on each object found so far
 * and notes where the focus lands, and Faults compares the outcome with the screen's visible,
 * navigable controls, once for Tab and once for the arrows.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.input.compositeModule.navigation;

namespace Tests;

/// <summary>Walks a screen by Tab, then by arrows, from whatever has the focus.</summary>
internal static class KeyWalk
{
    private static readonly Key[] Arrows = [Key.Up, Key.Down, Key.Left, Key.Right];

    /// <summary>Which of its controls the keys don't reach, and which others they do. The focus comes back in the end.</summary>
    public static List<string> Faults(HeadlessHost host, SceneObject screen)
    {
        var first = EventSystem.Current!.Selected;
        List<SceneObject> controls = [.. screen.GetAllBelow<Selectable>()
            .Where(static control => AxialSelectionNavigator.IsValidForNavigation(control) && CanvasGroup.AlphaAt(control.transform) > 0)
            .Select(static control => control.gameObject)];
        List<string> faults = [];
        foreach (var keys in (Key[][])[[Key.Tab], Arrows])
        {
            var (reached, way) = (Reached(host, first, keys), string.Join(", ", keys));
            faults.AddRange(controls.Except(reached).Select(control => $"{control.Name} is not reached by {way}"));
            faults.AddRange(reached.Except(controls).Select(control => $"{control.Name} is not its own, but reached by {way}"));
        }
        EventSystem.Current.Select(first);
        return faults;
    }

    private static List<SceneObject> Reached(HeadlessHost host, SceneObject? first, Key[] keys)
    {
        // May hold null, for a walk that starts without focus or a key that takes it away; the
        // nulls are dropped at the end.
        List<SceneObject?> found = [first];
        // The list grows while it is walked. If Tab leads from A to B and back, it stays at two
        // entries and the loop ends.
        for (var next = 0; next < found.Count; next++)
        {
            foreach (var key in keys)
            {
                // The key before has moved the focus, so it is put back each time.
                EventSystem.Current!.Select(found[next]);
                host.RunFrames(2);
                host.Press(key);
                if (!found.Contains(EventSystem.Current.Selected))
                    found.Add(EventSystem.Current.Selected);
            }
        }
        return [.. found.OfType<SceneObject>()];
    }
}
