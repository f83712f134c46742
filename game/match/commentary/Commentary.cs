using marro;
using marro.src.account;
using Stage;
using Tricks.Table;
using tricks.match;
using tricks.menus;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>Beside the prompt, on the playmat's view: tells what happens on the table while the player isn't asked anything.</summary>
internal sealed class Commentary : Observer
{
    private const float SecondsToRead = 2;

    private Verdict? untold;
    private Verdict? latest;
    private bool hasLookedBack;
    private double isReadAt;

    [Authored]
    public PreviousTrick Note { get; init; } = null!;

    /// <summary>While a finished trick lies still. Afterwards it goes on in the <see cref="Note"/>, until the next one is taken.</summary>
    public Verdict? Verdict
    {
        get;
        set
        {
            field = value;
            (untold, latest) = (value ?? untold, value ?? latest);
            isReadAt = Clock.ExactUnscaledTime + SecondsToRead;
            Version++;
            DirtyUpdate();
        }
    }

    /// <summary>A trick has just been explained or gathered, and its words are only being read. In the tutorial, the narrator says what to look at.</summary>
    public bool HasNews => !Clock.HasReached(isReadAt, Clock.ExactUnscaledTime) && MatchOptions.TryFind() is not { IsTutorial: true };

    /// <summary>Rises with every change of <see cref="Verdict"/>.</summary>
    public ulong Version { get; private set; }

    /// <summary>The latest of this round.</summary>
    public QuorlsDeed? Deed { get; private set; }

    private QuorlsDeed? OpponentsQuorl => Deed is { IsNews: true } deed && deed.Player == Opponent ? deed : null;

    public static bool IsOpponentsTurn => PlayerAt(TricksEntities.Find().Playmat!.Moment()) == Opponent;

    /// <summary>The player has challenged a friend, who hasn't come yet.</summary>
    public static bool IsOpponentBeingAsked => CalledOffGame.IsStillPossible
        && !Finder.FindOrThrow<OpponentPresence>().HasCome && MatchOptions.TryFind()?.Options.IsChallengeBy(AccountUtils.GetLocalAccountID()) == true;

    private static EntityComponent Opponent => TricksEntities.Find().GetOpponentPlayer();

    /// <summary>The rules say "your opponent"; the table calls everybody by name, and knows who isn't there. A match against the clock doesn't wait.</summary>
    public static string OpponentIs(string key) => L.LT(
        !Finder.FindOrThrow<OpponentPresence>().IsAway ? key
        : IsOpponentBeingAsked ? "table.opponent.asked.away"
        : MatchOptions.TryFind() is { MaySaveAndExit: true } ? "table.opponent.away"
        : "table.opponent.absent", Verdict.NameOf(Opponent));

    /// <summary>The question for a card, after what the opponent has just made of the decree. One that was kept is told only while its Quorl lies there.</summary>
    public string AfterNews(string question) =>
        OpponentsQuorl is { } deed && (deed.HasChangedTrump || Holds(Opponent.GetOne<PlayerData>().PlayArea, nameof(Quorl))) ? $"{deed.Words}. {question}" : question;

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

        if (!hasLookedBack && FinishedTrick.Recall() is { } trick)
            latest = new Verdict(trick);
        hasLookedBack = true;

        if (Verdict is not null && playmat.Moment() != TricksTurnMoments.AssigningTrickWinner)
        {
            Verdict = null;
            return;
        }
        Get<TablePrompt>()!.Remark = RemarkOn(playmat, power);

        // The button that keeps the decree needs its place.
        var past = Verdict is null && playmat.CardMoment() != TricksPlayCardMoments.MakeQuorlChoice ? latest : null;
        Note.Heading = past?.InCards ?? "";
        Note.Words = past?.InThePast;
    }

    private string? RemarkOn(EntityComponent playmat, string? power) => playmat.Moment() switch
    {
        _ when Verdict is not null => Verdict.Words,
        { } moment when moment.IsDuringTurn() && playmat.IsLastTrick() => LastTrick(),
        { } moment when power is not null && PlayerAt(moment) == Opponent => OpponentIs(power),
        _ => null,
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
