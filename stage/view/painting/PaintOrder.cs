namespace Stage;

/// <summary>
/// Which sheet covers which under one camera, the same for the eye and for the pointer: the higher sorting order, then
/// what is nearer at a point where two overlap, then what comes later in the scene. Centres don't count, or neighbours in
/// a tilted fan would swap.
/// </summary>
public sealed class PaintOrder
{
    /// <summary>As a share of their distance. Things in one plane differ by rounding alone.</summary>
    internal const double SamePlane = 1e-6;

    private readonly List<ISheet> found = [];
    private readonly List<SheetOnScreen> sheets = [];
    private readonly List<SheetOnScreen> sorted = [];
    private readonly List<Vector2> shape = [];
    private readonly List<Vector2> spare = [];

    /// <summary>What the camera shows, the covered ones first.</summary>
    internal IReadOnlyList<SheetOnScreen> Find(Camera camera)
    {
        sheets.Clear();
        sorted.Clear();
        found.Clear();
        World.Current.Components.CollectActive(found);

        var toScreen = camera.WorldToScreen;
        foreach (var sheet in found)
        {
            if (((Component)sheet).enabled
                && sheet.TryFind(camera, out var area, out var toWorld)
                && SheetOnScreen.Of(sheet, area, toScreen * toWorld, camera.IsOrthographic) is { } seen
                && seen.Bounds.Overlaps(camera.PixelRect))
                sheets.Add(seen);
        }
        Sort();
        return sorted;
    }

    private void Sort()
    {
        // covered[i] counts the sheets that have to be painted before sheet i.
        var covered = new int[sheets.Count];
        var covers = new List<int>[sheets.Count];
        for (var lower = 0; lower < sheets.Count; lower++)
            covers[lower] = [];
        for (var first = 0; first < sheets.Count; first++)
        {
            for (var second = first + 1; second < sheets.Count; second++)
            {
                if (!sheets[first].TryFindShared(sheets[second], shape, spare, out var point))
                    continue;
                var (lower, upper) = IsBelow(sheets[first], sheets[second], point) ? (first, second) : (second, first);
                covers[lower].Add(upper);
                covered[upper]++;
            }
        }

        const int painted = -1;
        while (sorted.Count < sheets.Count)
        {
            // Three cards can cover each other in a ring. Then the one with the fewest below it begins.
            var next = -1;
            for (var index = 0; index < covered.Length; index++)
                if (covered[index] != painted && (next < 0 || covered[index] < covered[next]))
                    next = index;
            sorted.Add(sheets[next]);
            covered[next] = painted;
            foreach (var upper in covers[next])
                if (covered[upper] != painted)
                    covered[upper]--;
        }
    }

    private static bool IsBelow(SheetOnScreen first, SheetOnScreen second, Vector2 point)
    {
        if (first.Sheet.SortingOrder != second.Sheet.SortingOrder)
            return first.Sheet.SortingOrder < second.Sheet.SortingOrder;

        var (nearness, other) = (first.NearnessAt(point), second.NearnessAt(point));
        if (Math.Abs(nearness - other) > SamePlane * Math.Max(Math.Abs(nearness), Math.Abs(other)))
            return nearness < other;
        return ComesBefore(((Component)first.Sheet).transform, ((Component)second.Sheet).transform);
    }

    /// <summary>Parents come before their children, and siblings in their order.</summary>
    internal static bool ComesBefore(Transform first, Transform second)
    {
        var (depth, otherDepth) = (DepthOf(first), DepthOf(second));
        var (upper, otherUpper) = (first, second);
        for (var steps = depth; steps > otherDepth; steps--)
            upper = upper.Parent!;
        for (var steps = otherDepth; steps > depth; steps--)
            otherUpper = otherUpper.Parent!;
        if (upper == otherUpper)
            return depth < otherDepth;

        while (upper.Parent != otherUpper.Parent)
            (upper, otherUpper) = (upper.Parent!, otherUpper.Parent!);
        return upper.Index < otherUpper.Index;
    }

    private static int DepthOf(Transform transform)
    {
        var depth = 0;
        for (var place = transform.Parent; place is not null; place = place.Parent)
            depth++;
        return depth;
    }
}
