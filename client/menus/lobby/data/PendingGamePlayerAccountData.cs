using Vesk.utils.ids;
using zyv.core.data;

namespace ravirorade.data;

/// <summary>Who sits in a seat of a lobby game. Every list of the lobby writes it anew, so only a real change counts as one.</summary>
public sealed class PendingGamePlayerAccountData(AccountID? playerAccountID, string? playerName) : VersionedDataComponent
{
    public AccountID? PlayerAccountID
    {
        get => playerAccountID;
        set
        {
            if (playerAccountID == value)
                return;
            playerAccountID = value;
            markDirty();
        }
    }

    public string? PlayerName
    {
        get => playerName;
        set
        {
            if (playerName == value)
                return;
            playerName = value;
            markDirty();
        }
    }

    public override string ToString() =>
        $"{nameof(PendingGamePlayerAccountData)}:\n AccountID: {playerAccountID?.ToString() ?? "null"},\n AccountName: {playerName}";
}
