using Vesk;
using Vesk.attributes;
using Vesk.messages;
using Vesk.messages.sequence;

namespace vorn.src.challenges.events;

/// <summary>What the players of a game were praised for while nobody counted it at this device.</summary>
public static class EarlierPraise
{
    /// <summary>From the beginning of the game to that state.</summary>
    public static IEnumerable<GeneralEvent> UpTo(SerializedGameState? state) =>
        from player in state?.Entities?.Children ?? []
        from feat in FeatsIn(player.Attributes)
        select new GeneralEvent(feat, player.OwningPlayerID);

    /// <summary>From the beginning of the game to the last message that this person was sent, or would have been.</summary>
    public static IEnumerable<GeneralEvent> UpTo(PlayerSaveData? seen) => UpTo(seen?.lastState).Concat(
        from message in (seen?.displayActions ?? []).OfType<SequenceMessage>()
        let said = (message.Msg as StartSequence)?.Attributes
        from feat in FeatsIn(said)
        select new GeneralEvent(feat, said.GetAttributeValue(JYAttributes.CurrentTurnPlayer, null)));

    private static List<string> FeatsIn(ReadOnlyAttributes? attributes) => attributes?.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? [];
}
