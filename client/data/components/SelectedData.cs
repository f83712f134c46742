namespace zyv.core.data;

/// <summary>What the player has chosen among several things.</summary>
public class SelectedData<T>(T? selected) : VersionedDataComponent
{
    public event Action<T?>? OnSelectionChanged;

    public T? Selected
    {
        get => selected;
        set => setSelected(value);
    }

    /// <summary>The copy has no listeners.</summary>
    public override DataComponent Clone() => new SelectedData<T>(selected);

    public override string ToString() => $"[SelectedData: Selected = {selected}]";

    protected virtual void setSelected(T? value)
    {
        if (EqualityComparer<T>.Default.Equals(selected, value))
            return;
        selected = value;
        markDirty();
        OnSelectionChanged?.Invoke(value);
    }
}

/// <summary>The chosen row of a list of compositions.</summary>
public class SelectedData(DataComposition? selected) : SelectedData<DataComposition>(selected)
{
    public override DataComponent Clone() => new SelectedData(Selected);
}
