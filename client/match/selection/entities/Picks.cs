namespace zyv.core.match.selection;

/// <summary>The candidates of a step in two heaps: those that are left, and those picked, in the order of picking.</summary>
internal sealed class Picks<T>(IReadOnlyCollection<T> candidates)
{
    private readonly List<T> availableSelections = [.. candidates];
    private readonly List<T> previousSelections = [];

    /// <summary>A pick that was taken back stands at the end.</summary>
    public IReadOnlyList<T> Left => availableSelections;

    public IReadOnlyList<T> Picked => previousSelections;

    public void Pick(T candidate)
    {
        if (!availableSelections.Remove(candidate))
            throw Refusals.NotSelectable();
        previousSelections.Add(candidate);
    }

    public void TakeBack(T candidate)
    {
        if (!previousSelections.Remove(candidate))
            throw Refusals.NotSelected();
        availableSelections.Add(candidate);
    }

    public void Clear()
    {
        previousSelections.Clear();
        availableSelections.Clear();
        availableSelections.AddRange(candidates);
    }
}

/// <summary>What a node tells a caller who picks or takes back the wrong thing.</summary>
internal static class Refusals
{
    public static InvalidOperationException NotSelectable() => new("Attempted to select an entity that was not valid for selection.");

    public static InvalidOperationException NotSelected() => new("Attempted to unselect an entity that was not previously selected.");
}
