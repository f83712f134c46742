using offlineChallenges;
using Vesk.utils.ids;
using zyv.core.account;

namespace vorn.src.challenges.events;

/// <summary>The rules have praised a player, by a tag such as "win_all_tricks". It can only be made while an account is set.</summary>
public sealed class GeneralEvent(string generalEvent, AccountID? player) : OfflineChallenges.Event
{
    public readonly string generalEvent = generalEvent;

    /// <summary>The praise was for the person at this device.</summary>
    public readonly bool playerGained = player == AccountProvider.Find().Account.AccountID;

    public override string ToString() => $"GeneralEvent({generalEvent},{playerGained})";
}
