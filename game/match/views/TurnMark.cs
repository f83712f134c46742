using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The pointer, or a plate's glow. The rules pass the turn only after the deal and the hand-over; until then this shows who is going
/// to lead. So it does while a trick rests: the winning card has a light of its own.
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
        : NextLeader ?? base.turnPlayer;

    private AccountID? NextLeader => moment.Value == TricksTurnMoments.AssigningTrickWinner ? commentary.Verdict?.Trick.NextLeader.OwningPlayerID : null;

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
