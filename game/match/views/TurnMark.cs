using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The pointer, or a plate's glow. The rules pass the turn only after the deal and the hand-over; until then this shows who is going
/// to lead. While a trick rests, it shows who takes that.
/// </summary>
internal sealed class TurnMark : TrickMeterCurrentPlayerRotationRenderer
{
    private IAttribute<TricksTurnMoments?> moment = null!;
    private IAttribute<TricksPlayCardMoments?> cardMoment = null!;
    private IAttribute<EntityID> leader = null!;
    private Commentary commentary = null!;

    protected override ulong currentModelVersion => base.currentModelVersion + moment.Version + cardMoment.Version + leader.Version + commentary.Version;

    protected override AccountID? turnPlayer => IsBeforeLead
        ? TricksEntities.Find().Players.FirstOrDefault(player => player.EntityID == leader.Value)?.OwningPlayerID
        : Taker ?? base.turnPlayer;

    private AccountID? Taker => moment.Value == TricksTurnMoments.AssigningTrickWinner ? commentary.Verdict?.Taker.OwningPlayerID : null;

    private bool IsBeforeLead =>
        moment.Value is TricksTurnMoments.StartRound or TricksTurnMoments.PickingLeadCard && cardMoment.Value is null or TricksPlayCardMoments.None;

    protected override void modelChanged()
    {
        var playmat = TricksEntities.Find().Playmat!;
        commentary = Finder.FindOrThrow<Commentary>();
        moment = playmat.GetAttribute(TricksAttributes.TurnMoment);
        cardMoment = playmat.GetAttribute(TricksAttributes.PlayCardMoment);
        leader = playmat.GetAttribute(TricksAttributes.Leader);
    }
}
