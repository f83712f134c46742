using marro;
using Stage;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>Beside the prompt, on the playmat's view: tells what happens on the table while the player isn't asked anything.</summary>
internal sealed class Commentary : Observer
{
    /// <summary>From the moment a trick lies still until the player is asked, or the next card is led.</summary>
    public Verdict? Verdict
    {
        get;
        set
        {
            field = value;
            Version++;
            DirtyUpdate();
        }
    }

    /// <summary>Rises with every change of <see cref="Verdict"/>.</summary>
    public ulong Version { get; private set; }

    public override void DirtyUpdate()
    {
        if (parent?.data is not { } playmat)
            return;

        var power = PowerInUse(playmat);
        if (Verdict is not null && (power is not null || playmat.Moment() is not (TricksTurnMoments.AssigningTrickWinner or TricksTurnMoments.PickingLeadCard)))
            Verdict = null;
        else
            Get<TablePrompt>()!.Remark = RemarkOn(playmat, power);
    }

    private string? RemarkOn(EntityComponent playmat, string? power) => playmat.Moment() switch
    {
        TricksTurnMoments.AssigningTrickWinner when Verdict is not null => Verdict.Words,
        { } moment when moment.IsDuringTurn() && playmat.IsLastTrick() => L.LT("table.lasttrick"),
        { } moment when power is not null && IsOpponentPlaying(moment) => L.LT(power + TricksPrompts.OpponentSuffix),
        _ => Verdict?.Words,
    };

    /// <summary>As the key of its question. The rules tell of it only when a person is asked.</summary>
    private static string? PowerInUse(EntityComponent playmat) => playmat.CardMoment() switch
    {
        TricksPlayCardMoments.MakeQuorlChoice => TricksPrompts.MayExchangeWithDecree,
        TricksPlayCardMoments.MakeWoodcutterChoice => TricksPrompts.ReturnCardToDeckBottom,
        _ => null,
    };

    private static bool IsOpponentPlaying(TricksTurnMoments moment) =>
        TricksEntities.Find().GetOpponentPlayer().IsLeader() == (moment == TricksTurnMoments.PickingLeadCard);
}
