using marro;
using Stage;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>Beside the prompt, on the playmat's view: tells what happens on the table while the player isn't asked anything.</summary>
internal sealed class Commentary : Observer
{
    private Verdict? untold;
    private Verdict? latest;

    /// <summary>From the moment a trick lies still until the player is asked, or the next card is led.</summary>
    public Verdict? Verdict
    {
        get;
        set
        {
            field = value;
            (untold, latest) = (value ?? untold, value ?? latest);
            Version++;
            DirtyUpdate();
        }
    }

    /// <summary>Rises with every change of <see cref="Verdict"/>.</summary>
    public ulong Version { get; private set; }

    /// <summary>The latest of this round.</summary>
    public QuorlsDeed? Deed { get; private set; }

    private QuorlsDeed? OpponentsQuorl => Deed is { IsNews: true } deed && deed.Player == Opponent ? deed : null;

    private static EntityComponent Opponent => TricksEntities.Find().GetOpponentPlayer();

    /// <summary>The rules say "your opponent"; the table calls everybody by name.</summary>
    public static string OpponentIs(string key) => L.LT(key, Verdict.NameOf(Opponent));

    /// <summary>The question for a lead, after what the player may have had no time to read.</summary>
    public string BeforeLead(string question) =>
        OpponentsQuorl is { HasChangedTrump: true } deed ? $"{deed.Words}. {question}" : latest?.BeforeLead(question) ?? question;

    /// <summary>The same for a card that follows. A decree that was kept is told only while its Quorl lies there.</summary>
    public string BeforeFollowing(string question)
    {
        var lead = Opponent.GetOne<PlayerData>().PlayArea;
        if (OpponentsQuorl is { } deed && (deed.HasChangedTrump || Holds(lead, nameof(Quorl))))
            return $"{deed.Words}. {question}";

        // A Monarch's demand is enough to read, and two people have the shutter to tell them.
        return latest is null || Holds(lead, nameof(Monarch)) || MatchOptions.TryFind() is { IsPassAndPlay: true } ? question : $"{latest.InThePast}. {question}";
    }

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
            (untold, latest, Deed) = (null, null, null);

        var power = PowerInUse(playmat);
        if (playmat.CardMoment() == TricksPlayCardMoments.MakeQuorlChoice && TricksEntities.Find().Decree.Children.Count == 1)
            Deed = QuorlsDeed.Of(PlayerAt(playmat.Moment()), Deed);

        if (Verdict is not null && (power is not null || playmat.Moment() is not (TricksTurnMoments.AssigningTrickWinner or TricksTurnMoments.PickingLeadCard)))
            Verdict = null;
        else
            Get<TablePrompt>()!.Remark = RemarkOn(playmat, power);
    }

    private string? RemarkOn(EntityComponent playmat, string? power) => playmat.Moment() switch
    {
        TricksTurnMoments.AssigningTrickWinner when Verdict is not null => Verdict.Words,
        { } moment when moment.IsDuringTurn() && playmat.IsLastTrick() => LastTrick(),
        { } moment when power is not null && PlayerAt(moment) == Opponent => OpponentIs(power),
        _ => Verdict?.InThePast,
    };

    /// <summary>As the key of what is said of the opponent. The rules tell of it only when a person is asked.</summary>
    private static string? PowerInUse(EntityComponent playmat) => playmat.CardMoment() switch
    {
        TricksPlayCardMoments.MakeQuorlChoice => "table.opponent.quorl",
        TricksPlayCardMoments.MakeWoodcutterChoice => "table.opponent.woodcutter",
        _ => null,
    };

    private static EntityComponent PlayerAt(TricksTurnMoments? moment) =>
        Opponent.IsLeader() == (moment == TricksTurnMoments.PickingLeadCard) ? Opponent : TricksEntities.Find().GetLocalPlayer();

    private static string LastTrick()
    {
        // Both are looking, and both hands are covered.
        if (MatchOptions.TryFind() is { IsPassAndPlay: true })
            return L.LT("table.lasttrick");

        var player = TricksEntities.Find().GetLocalPlayer().GetOne<PlayerData>();
        var hasWoodcutter = Holds(player.Hand, nameof(Woodcutter)) || Holds(player.PlayArea, nameof(Woodcutter));
        return L.LT(hasWoodcutter ? "table.lasttrick.woodcutter" : "table.lasttrick");
    }

    private static bool Holds(EntityComponent pile, string power) => pile.Children.Any(card => card.GetOne<CardData>().SpecialCardName == power);
}
