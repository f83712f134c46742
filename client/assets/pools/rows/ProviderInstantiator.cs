using System.Collections;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.data;
using zyv.core.util.instantiation;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>
/// The list view: keeps a row below its object for each composition of its model, in the model's order. A row lives as long as
/// its composition is listed, so it keeps its focus and its animations while others come and go. List each composition only once.
/// </summary>
/// <remarks>A <see cref="PooledPrefabProvider"/> beside it lends the rows, or a <see cref="PrefabProvider"/> chooses their templates.</remarks>
public class ProviderInstantiator : VersionedViewOfDataCompositions, IOnCreated
{
    /// <summary>Otherwise a row that is copied keeps the local pose of its template.</summary>
    [Authored]
    public bool zeroOutItem = true;

    /// <summary>How many children, such as a heading, stay before the first row.</summary>
    [Authored]
    public int siblingIndexOffset;

    /// <summary>Raised at the end of a frame in which the list has changed: by then the rows are filled and laid out.</summary>
    [Authored]
    public readonly WiredEvent onInstantiateComplete = new();

    private readonly Dictionary<DataComposition, SubscriptionProvider> items = [];
    private List<SubscriptionProvider> rows = [];
    private PrefabProvider? prefabProvider;
    private PooledPrefabProvider? pooledPrefabProvider;

    /// <summary>The top of the template that rows are copied from, unless a provider chooses.</summary>
    [Authored]
    public SubscriptionProvider? BasicPrefab { get; set; }

    public virtual void OnCreated()
    {
        prefabProvider = Get<PrefabProvider>();
        pooledPrefabProvider = Get<PooledPrefabProvider>();
    }

    protected override void dirtyUpdate()
    {
        var (listed, focus) = (Model!, FindFocus());

        // Releasing comes first, so that a pool can lend the same rows again.
        foreach (var gone in items.Keys.Except(listed).ToList())
            Release(gone);
        rows = [.. listed.Select(RowOf).OfType<SubscriptionProvider>()];
        PutRowsInOrder();

        // Without this, a player who removes a row by keys would have to start again from the corner of the screen.
        if (focus is var (place, control) && EventSystem.Current!.Selected is null && rows.Count > 0)
            ControlsOf(rows[Math.Min(place, rows.Count - 1)]).ElementAtOrDefault(control)?.Select();

        StartRoutine(AnnounceAtEndOfFrame());
    }

    private static List<Selectable> ControlsOf(SubscriptionProvider row) => row.gameObject.GetAllBelow<Selectable>();

    /// <summary>The number of the row that the keys are in, and that of the control within it.</summary>
    private (int Row, int Control)? FindFocus()
    {
        if (!Devices.IsSteeringByKeys || EventSystem.Current?.Selected is not { } selected)
            return null;
        var place = rows.FindIndex(row => row.IsLive() && selected.transform.IsAtOrBelow(row.transform));
        return place < 0 ? null : (place, ControlsOf(rows[place]).FindIndex(control => control.IsSelected));
    }

    private void Release(DataComposition item)
    {
        items.Remove(item, out var row);
        if (pooledPrefabProvider.OrNone()?.TryTakeBack(row!) == true || !row.IsLive())
            return;

        // It is destroyed only at the end of the frame, but must give up its focus and its room now.
        row.gameObject.IsActive = false;
        row.gameObject.Destroy();
    }

    private SubscriptionProvider? RowOf(DataComposition item)
    {
        if (items.TryGetValue(item, out var row))
            return row.OrNone();

        row = pooledPrefabProvider.OrNone()?.GetPrefabInstanceForData(item, transform) ?? CopyTemplateFor(item);
        if (row is null)
        {
            Log.Error("Could not find prefab to instantiate.", this);
            return null;
        }

        row.Data = item;
        row.gameObject.IsActive = true;
        return items[item] = row;
    }

    private SubscriptionProvider? CopyTemplateFor(DataComposition item)
    {
        var template = prefabProvider.IsLive() ? prefabProvider.GetPrefabForData(item) : BasicPrefab;
        return template.IsLive() ? InstantiateUtil.Instantiate(template, transform, zeroOutItem) : null;
    }

    private void PutRowsInOrder()
    {
        var first = Math.Max(siblingIndexOffset, 0);
        if (rows.Count > 0 && first + rows.Count > transform.Children.Count)
        {
            Log.Warning("Looks like you have set siblingIndexOffset to be too large.", this);
            first = 0;
        }

        foreach (var (index, row) in rows.Index())
            row.transform.Index = first + index;
    }

    private IEnumerator AnnounceAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        onInstantiateComplete.Raise();
    }
}
