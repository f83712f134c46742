using zyv.core.data;

namespace ravirorade.data;

/// <summary>Who a seat is meant for, or that it is closed.</summary>
public sealed class PlayerTypeData(PlayerTypeData.PlayerType type) : VersionedDataComponent
{
    public enum PlayerType { Human = 0, CPU = 1, Off = 2 }

    public PlayerType Type
    {
        get => type;
        set
        {
            type = value;
            markDirty();
        }
    }

    public override string ToString() => $"{nameof(PlayerTypeData)}: {type}";
}
