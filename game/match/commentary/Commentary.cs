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
    /// <summary>None unless a Quorl has asked in this trick.</summary>
    private EntityComponent? decreeBeforeQuorl;

    private Verdict? untold;

    /// <summary>From the moment a trick lies still until the player is asked, or the next card is led.</summary>
    public Verdict? Verdict
    {
        get;
        set
        {
            field = value;
            untold = value ?? untold;
            Version++;
            DirtyUpdate();
        }
    }

    /// <summary>Rises with every change of <see cref="Verdict"/>.</summary>
    public ulong Version { get; private set; }

    /// <summary>For the player who is to follow a Quorl, and may not have seen its choice.</summary>
    public string? QuorlsDeed => decreeBeforeQuorl is null ? null : L.LT(decreeBeforeQuorl == Decree ? "table.decree.kept" : "table.decree.changed");

    private static EntityComponent? Decree => TricksEntities.Find().Decree.Children.FirstOrDefault();

    /// <summary>Of the trick that this round has seen end since the last call: at one device, its leader was looking away.</summary>
    public Verdict? TakeUntoldVerdict()
    {
        var verdict = untold;
        untold = null;
        return verdict;
    }

    public override void DirtyUpdate()
    {
        if (parent?.data is not { } playmat)
            return;

        if (playmat.Moment() is TricksTurnMoments.EndRound or TricksTurnMoments.StartRound)
            untold = null;

        var power = PowerInUse(playmat);
        if (power == TricksPrompts.MayExchangeWithDecree)
            decreeBeforeQuorl ??= Decree;
        else if (playmat.Moment() != TricksTurnMoments.PickingFollowCard && playmat.CardMoment() != TricksPlayCardMoments.None)
            decreeBeforeQuorl = null;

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
