using Stage.Animation;

namespace Tricks.Motion;

/// <summary>
/// How long the game's motions take and how they ease, for those whose way is known only at run time. All move like
/// clockwork: quick start, soft stop, a tiny swing past the mark.
/// </summary>
/// <param name="Seconds">For one thing.</param>
/// <param name="Easing">On its way.</param>
/// <param name="Stagger">Where several go: seconds from the start of one to the start of the next.</param>
internal sealed record Timing(float Seconds, Easing Easing, float Stagger = 0)
{
    /// <summary>
    /// Seconds for which both cards of a trick lie still before they are taken: long enough to see who takes them. Whoever needs longer
    /// to read why finds it below the decree afterwards.
    /// </summary>
    public const float TrickRests = 0.8f;

    /// <summary>Instead, if more is told than the taker and a plain reason, and for the last of a round.</summary>
    public const float NotableTrickRests = 1.3f;

    /// <summary>Instead, in the tutorial's first round: whoever sees a power for the first time reads slowly.</summary>
    public const float LearnersTrickRests = 2.4f;

    /// <summary>On top of that for each further thing that is told, and in games that are played to learn: the tutorial's later rounds, and a player's first game.</summary>
    public const float ExtraRest = 0.3f;

    /// <summary>Seconds for which the lead of the last trick lies alone: both its cards play themselves.</summary>
    public const float LastLeadRests = 0.8f;

    /// <summary>Seconds from the landing of the last card to the hand-over: long enough to see what one has played.</summary>
    public const float TableRestsBeforeShutter = 0.3f;

    /// <summary>Seconds for which a pointer rests on a card before that is shown large.</summary>
    public const float PointerRestsBeforeLargeView = 0.3f;

    public static Timing Hover { get; } = new(0.12f, Easing.Out);

    public static Timing ButtonSinks { get; } = new(0.06f, Easing.Out);

    public static Timing CardFlies { get; } = new(0.32f, Easing.InOutPast(0.04f), Stagger: 0.07f);

    public static Timing Deal { get; } = new(0.26f, Easing.OutCubic, Stagger: 0.045f);

    /// <summary>A card of a hand makes room or closes a gap.</summary>
    public static Timing CardShifts { get; } = new(0.24f, Easing.OutCubic);

    /// <summary>A card that was dropped beside its target.</summary>
    public static Timing CardGoesBack { get; } = new(0.2f, Easing.OutCubic);

    public static Timing CardTurnsOver { get; } = new(0.18f, Easing.Out);

    /// <summary>Under the deck, from which it must not peep out again: so without a swing.</summary>
    public static Timing CardGoesUnder { get; } = new(0.4f, Easing.InOutCubic);

    public static Timing Gather { get; } = new(0.34f, Easing.InOutCubic, Stagger: 0.016f);

    /// <summary>The losing card of a trick slides under the winning one.</summary>
    public static Timing TrickCloses { get; } = new(0.16f, Easing.InOut);

    public static Timing TrickFlies { get; } = new(0.42f, Easing.InOutCubic);

    public static Timing LoneWitch { get; } = new(0.35f, Easing.InOut);

    public static Timing PointSwells { get; } = new(0.3f, Easing.Out);

    /// <summary>A player's mark on the table of scores, to another column.</summary>
    public static Timing MarkGlides { get; } = new(0.4f, Easing.OutPast(0.06f));

    /// <summary>A mark or a word of a summary grows out of nothing.</summary>
    public static Timing PopsUp { get; } = new(0.26f, Easing.OutPast(0.12f), Stagger: 0.05f);

    /// <summary>A figure of the parade comes up for the winner.</summary>
    public static Timing FigureRises { get; } = new(0.45f, Easing.OutPast(0.08f), Stagger: 0.07f);

    /// <summary>For each point that is counted.</summary>
    public static Timing Point { get; } = new(0.06f, Easing.Jump);
}
