using Vesk.utils.localization;
using zyv.core.data;

namespace ravirorade.data;

/// <summary>Names a seat that nobody has taken yet by whom it is meant for.</summary>
public sealed class PlayerJoinSlotNameData(PlayerSlotLockData lockData, PlayerTypeData typeData) : NameLookup
{
    private const string KeyFormat = "playonline.{0}player.label";

    public override ulong Version => lockData.Version + typeData.Version;

    protected override string? name() => L.LT(string.Format(KeyFormat, typeData.Type));
}
