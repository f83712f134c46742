using marro;
using Stage;
using tricks.vesk.enums;

namespace tricks.match;

/// <summary>Where a unit is shown.</summary>
public enum SubViewType
{
    UnitView = 0,
    WylView = 1,
    RevealView = 2,
    UIView = 3,
}

/// <summary>The template for one of the places in which a unit is shown.</summary>
public sealed class SubViewTypeData : LocalData<SubViewType>
{
    [Authored]
    public SubViewType viewType;

    [Authored]
    public EntityView? viewPrefab;

    public SubViewType GetKey() => viewType;
}

/// <summary>All templates of one kind of unit.</summary>
public class ViewData
{
    [Authored]
    public List<SubViewTypeData> subviews = [];

    private readonly LocalDataManager<SubViewType, SubViewTypeData> subViewsMap = new();

    /// <summary>Before the first look-up.</summary>
    public void Init() => subViewsMap.Ingest(subviews);

    public SubViewTypeData? Get(SubViewType t) => subViewsMap.Get(t);
}

/// <inheritdoc cref="ViewData"/>
public abstract class ViewData<K> : ViewData, LocalData<K>
{
    public abstract K GetKey();
}

/// <inheritdoc cref="ViewData"/>
public sealed class UnitViewData : ViewData<UnitTypes>
{
    [Authored]
    public UnitTypes unitType;

    public override UnitTypes GetKey() => unitType;
}
