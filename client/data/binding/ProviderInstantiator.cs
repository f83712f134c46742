using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.data;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>
/// The list view: keeps a row below its object for each composition of its model, in the model's order. A row lives as long as
/// its composition is listed, so it keeps its focus and its animations while others come and go. List each composition only once.
/// </summary>
public class ProviderInstantiator : VersionedViewOfDataCompositions
{
    private readonly Dictionary<DataComposition, SubscriptionProvider> items = [];

    /// <summary>The top of the template that rows are copied from.</summary>
    [Authored]
    public SubscriptionProvider? BasicPrefab { get; set; }

    protected override void dirtyUpdate()
    {
        var (listed, focus) = (Model!, FindFocus());
        foreach (var gone in items.Keys.Except(listed).ToList())
            Release(gone);

        List<SubscriptionProvider> rows = [.. listed.Select(RowOf).OfType<SubscriptionProvider>()];
        foreach (var (index, row) in rows.Index())
            row.transform.Index = index;

        // Without this, a player who removes a row by keys would have to start again from the corner of the screen.
        if (focus is var (place, control) && EventSystem.Current!.Selected is null && rows.Count > 0)
            ControlsOf(rows[Math.Min(place, rows.Count - 1)]).ElementAtOrDefault(control)?.Select();
    }

    private static List<Selectable> ControlsOf(SubscriptionProvider row) => row.gameObject.GetAllBelow<Selectable>();

    /// <summary>The number of the row that the keys are in, and that of the control within it.</summary>
    private (int Row, int Control)? FindFocus()
    {
        if (!Devices.IsSteeringByKeys || EventSystem.Current?.Selected is not { } selected)
            return null;
        var row = items.Values.FirstOrDefault(row => row.IsLive() && selected.transform.IsAtOrBelow(row.transform));
        return row is null ? null : (row.transform.Index, ControlsOf(row).FindIndex(control => control.IsSelected));
    }

    private SubscriptionProvider? RowOf(DataComposition item)
    {
        if (items.TryGetValue(item, out var row))
            return row.OrNone();
        if (!BasicPrefab.IsLive())
        {
            Log.Error("Could not find prefab to instantiate.", this);
            return null;
        }

        row = items[item] = BasicPrefab.InstantiateWithDataComposition(transform, item);
        row.gameObject.IsActive = true;
        return row;
    }

    private void Release(DataComposition item)
    {
        items.Remove(item, out var row);
        if (!row.IsLive())
            return;

        // It is destroyed only at the end of the frame, but must give up its focus and its room now.
        row.gameObject.IsActive = false;
        row.gameObject.Destroy();
    }
}
