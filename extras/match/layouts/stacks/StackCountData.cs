using zyv.core.data;

namespace ravirorade.match.obel;

/// <summary>How many cards lie in a stack, for its badge.</summary>
public sealed class StackCountData(int count) : VersionedDataComponent
{
    public int Count
    {
        get;
        set
        {
            field = value;
            markDirty();
        }
    } = count;

    public override string ToString() => $"{nameof(StackCountData)}: {Count}";
}
