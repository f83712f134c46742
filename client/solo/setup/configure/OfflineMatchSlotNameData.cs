using zyv.core.data;

namespace ravirorade.data;

/// <summary>The name that the person in a seat of an offline game will carry. A view shows <see cref="HumanName"/>, not the empty display name.</summary>
public sealed class OfflineMatchSlotNameData(string humanName, PlayerSlotLockData lockData, PlayerTypeData typeData) : NameLookup
{
    public string HumanName
    {
        get => humanName;
        set
        {
            humanName = value;
            markDirty();
        }
    }

    public override ulong Version => base.Version + lockData.Version + typeData.Version;

    public override string ToString() => $"{base.ToString()}, '{humanName}'";

    protected override string name() => "";
}
