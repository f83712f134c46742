using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match;

namespace ravirorade.match;

/// <summary>On the playmat: whose turn it is, who is asked, and who sits at this device.</summary>
public class ActivePlayerData(
    ZOVEntities entities, IAttribute<AccountID> currentTurnPlayerAttribute, IAttribute<AccountID> currentSelectionPlayerAttribute)
    : VersionedDataComponent
{
    private AccountID? activeLocalPlayer;

    public AccountID? CurrentTurnPlayerID => currentTurnPlayerAttribute.Value;

    public AccountID? ActiveLocalPlayerID
    {
        get => activeLocalPlayer;
        set
        {
            activeLocalPlayer = value;
            markDirty();
        }
    }

    /// <summary>The open choice is for whoever sits at this device.</summary>
    public bool LocalPlayerSelection => activeLocalPlayer == currentSelectionPlayerAttribute.Value;

    public EntityComponent CurrentTurnPlayer => entities.GetPlayerByAccount(CurrentTurnPlayerID);

    public EntityComponent ActiveLocalPlayer => entities.GetPlayerByAccount(activeLocalPlayer);

    public override ulong Version => base.Version + currentTurnPlayerAttribute.Version + currentSelectionPlayerAttribute.Version;
}
