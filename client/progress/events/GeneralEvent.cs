using offlineChallenges;
using Vesk.attributes;
using Vesk;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core.account;

namespace vorn.src.challenges.events;

/// <summary>The rules have praised a player, by a tag such as "win_all_tricks".</summary>
public sealed class GeneralEvent(string generalEvent, AccountID? player) : OfflineChallenges.Event
{
    public readonly string generalEvent = generalEvent;

    /// <summary>The praise was for the person at this device. Never if a lost connection has cleared the account.</summary>
    public readonly bool playerGained = AccountProvider.Find() is { Initialized: true } provider && provider.Account.AccountID == player;

    /// <summary>All that the players of a game were praised for before this state was taken.</summary>
    public static void FireAllOf(SerializedGameState? state)
    {
        foreach (var player in state?.Entities?.Children ?? [])
        {
            foreach (var feat in player.Attributes?.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? [])
                new GeneralEvent(feat, player.OwningPlayerID).Fire();
        }
    }

    /// <summary>What a player was praised for in a whole game, up to its end.</summary>
    public static IEnumerable<string> FeatsOf(AccountID player, PlayerSaveData? seen) =>
    [
        .. (seen?.lastState?.Entities?.Children ?? []).Where(entity => entity.OwningPlayerID == player).SelectMany(static entity => Of(entity.Attributes)),
        .. (seen?.displayActions ?? []).OfType<SequenceMessage>().Select(static message => (message.Msg as StartSequence)?.Attributes)
            .Where(said => said?.GetAttributeValue(JYAttributes.CurrentTurnPlayer, null) == player).SelectMany(Of),
    ];

    private static IEnumerable<string> Of(ReadOnlyAttributes? said) => said?.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? [];

    public override string ToString() => $"GeneralEvent({generalEvent},{playerGained})";
}
