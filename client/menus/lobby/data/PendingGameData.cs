using marro.src.account;
using Networking.game;
using ravirorade.utils;
using Stage;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core.data;
using static ravirorade.data.PlayerTypeData;

namespace ravirorade.data;

/// <summary>A game that waits in the lobby, as four seats. Taken, open and closed ones have the same parts, so one view shows them all.</summary>
public sealed class PendingGameData : VersionedDataComponent
{
    public PendingGameData(ZYVPendingGameMetadata record) => UpdateWith(record);

    public string? Name { get; private set; }

    /// <summary>The first player, who may have taken the game over from the one who made it.</summary>
    public AccountID? CreatorID { get; private set; }

    /// <summary>Of people; the computer's seats come on top.</summary>
    public int MaxPlayerSessionCount { get; private set; }

    public int CurrentPlayerSessionCount { get; private set; }

    public int AIPlayerCount { get; private set; }

    /// <summary>Whether the local account has a seat.</summary>
    public bool AlreadyInGame { get; private set; }

    /// <summary>No person can come any more.</summary>
    public bool IsFull => CurrentPlayerSessionCount >= MaxPlayerSessionCount;

    /// <summary>On the <see cref="Clock.ExactUnscaledTime"/>. None while somebody can still come.</summary>
    public double? FullSince { get; private set; }

    /// <summary>It is full, but doesn't begin, so its players need a way out.</summary>
    public bool IsOverdue { get; private set; }

    public bool HasPassword { get; private set; }

    public string? MatchType { get; private set; }

    public bool MatchIsEmpty => PlayersInGame.Count == 0;

    public List<AccountIDUsernameMetadata> PlayersInGame { get; private set; } = [];

    /// <summary>The same compositions for life, so that views may hold on to them.</summary>
    public IReadOnlyList<DataComposition> PlayerData { get; } = [.. Enumerable.Range(0, ZOVConstants.MaxMatchPlayers).Select(_ => ClosedSeat())];

    /// <param name="record">A newer one of the same game.</param>
    public void UpdateWith(ZYVPendingGameMetadata record)
    {
        var localAccount = AccountUtils.GetLocalAccountID();
        Name = record.Name;
        MaxPlayerSessionCount = record.MaximumPlayerSessionCount;
        CurrentPlayerSessionCount = record.CurrentPlayerSessionCount;
        FullSince = IsFull ? FullSince ?? Clock.ExactUnscaledTime : null;
        IsOverdue &= IsFull;
        AIPlayerCount = record.AIPlayerCount;
        AlreadyInGame = record.IsPlayerInGame(localAccount);
        HasPassword = record.HasPassword;
        MatchType = record.MatchType;
        PlayersInGame = record.PlayersInGame ?? [];
        CreatorID = PlayersInGame.FirstOrDefault()?.accountID ?? record.CreatorID;

        foreach (var (index, slot) in PlayerData.Index())
        {
            var player = slot.GetOne<PendingGamePlayerAccountData>();
            (player.PlayerName, player.PlayerAccountID, slot.GetOne<PlayerTypeData>().Type, slot.GetOne<PlayerSlotLockData>().SlotFilled) =
                SeatAt(index, localAccount);
        }
        markDirty();
    }

    public void SetOverdue()
    {
        if (IsOverdue)
            return;
        IsOverdue = true;
        markDirty();
    }

    public override string ToString() => $"{nameof(PendingGameData)}: {Name}, {CurrentPlayerSessionCount} of {MaxPlayerSessionCount} players";

    private (string? Name, AccountID? Account, PlayerType Type, bool IsFilled) SeatAt(int index, AccountID localAccount)
    {
        if (index < PlayersInGame.Count)
            return (Joined(PlayersInGame[index].username), PlayersInGame[index].accountID, PlayerType.Human, true);

        // Somebody who only looks at the game sees themselves in the seat that they would take.
        if (index < MaxPlayerSessionCount && index == PlayersInGame.Count && !AlreadyInGame)
            return (Joined(Prefs.RememberedScreenname), localAccount, PlayerType.Human, false);
        if (index < MaxPlayerSessionCount)
            return (L.LT("playonline.waitingplayer.label"), null, PlayerType.Human, false);
        if (index < MaxPlayerSessionCount + AIPlayerCount)
            return (L.LT("playonline.cpuplayer.label"), null, PlayerType.CPU, true);
        return ("", null, PlayerType.Off, false);
    }

    private static string? Joined(string? name) => L.LT("playonline.joinedplayer.label", name ?? "");

    private static DataComposition ClosedSeat() =>
        new(new PendingGamePlayerAccountData(null, ""), new PlayerTypeData(PlayerType.Off), new PlayerSlotLockData(playerTypeLocked: true));
}
