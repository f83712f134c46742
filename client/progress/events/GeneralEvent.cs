using offlineChallenges;
using Vesk.utils.ids;
using zyv.core.account;

namespace vorn.src.challenges.events;

/// <summary>The rules have praised a player, by a tag such as "win_all_tricks".</summary>
public sealed class GeneralEvent(string generalEvent, AccountID? player) : OfflineChallenges.Event
{
    public readonly string generalEvent = generalEvent;

    /// <summary>The praise was for the person at this device. Never if a lost connection has cleared the account.</summary>
    public readonly bool playerGained = AccountProvider.Find() is { Initialized: true } provider && provider.Account.AccountID == player;

    public override string ToString() => $"GeneralEvent({generalEvent},{playerGained})";
}
