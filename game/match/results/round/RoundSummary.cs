/*
 * Fills the prompt at the end of a round and plays it as a chain of tweens. Build makes the
 * template and hands the labels of both RoundSides to the base class; initialize fills in the
 * words, prepares both halves and the tally, and starts Tell. Tell runs through Steps one at a
 * time and keeps the current one in step, which GoOn finishes on a press; once step is null, a
 * press goes on instead. In an online match, TellOfResignation waits beside it and can turn the
 * summary into the last one.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Motion;
using Tricks.Prompts;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.networking;
using Vesk.utils.localization;
using vorn.match;
using zyv.core;
using zyv.core.match;

[assembly: RunAtStart(typeof(RoundSummary), nameof(RoundSummary.Register))]

namespace Tricks.Matches;

/// <summary>The end of a round, told in the order of cause and effect: the tricks, what they are called, the points. A press cuts that short.</summary>
internal sealed class RoundSummary : EndOfRoundPromptBehaviour
{
    private const float Beat = 0.25f;

    [Authored] private RoundSide own = null!;
    [Authored] private RoundSide opponents = null!;
    [Authored] private TrickTally tally = null!;
    [Authored] private Label round = null!;
    [Authored] private Label goal = null!;
    [Authored] private Label onwards = null!;
    [Authored] private SceneObject treasuresNote = null!;
    /// <summary>
    /// Null before and after the telling, which decides in GoOn whether a press hurries or leaves.
    /// </summary>
    private Tween? step;
    /// <summary>
    /// Once set during a telling it stays so: the remaining steps are finished as soon as they
    /// begin.
    /// </summary>
    private bool isHurried;

    public bool IsTelling => step is not null;

    /// <summary>The results come next.</summary>
    public bool IsLastOfGame { get; private set; }

    protected override (EntityComponent Local, EntityComponent Opponent) Sides => PlayerFigures.Sides;

    public static void Register() => Templates.For<EndOfRoundPrompt>(Build);

    protected override void initialize()
    {
        // Must come before Prepare, which reads the band's text and writes the total, both in
        // labels that the base class also holds.
        base.initialize();
        var entities = TricksEntities.Find();
        var (player, opponent) = Sides;
        goal.Text = L.LT("match.endofround.goal", player.Setup().victoryScore);

        // The tutorial has more to say.
        var isGame = gameOptionsData is { IsTutorial: false };
        // Without game options isGame is false, as in the tutorial: the round is then not taken
        // for the last here, and the button says to continue.
        IsLastOfGame = isGame && LastRound.IsScored(player, opponent);
        round.Text = IsLastOfGame ? L.LT("match.endofround.final") : L.LT("match.endofround.title", entities.Playmat!.GetAttribute(TricksAttributes.RoundNumber).Value ?? 1);
        onwards.Text = L.LT(IsLastOfGame ? "match.endofround.result" : isGame ? "match.endofround.next" : "match.endofround.continue");

        own.Prepare(player, EntryOf(player));
        opponents.Prepare(opponent, EntryOf(opponent));
        treasuresNote.IsActive = own.ForTreasures.gameObject.IsActive = opponents.ForTreasures.gameObject.IsActive = player.Setup().HasTreasures();
        tally.Prepare(EntryOf(player).tricksWon, EntryOf(opponent).tricksWon);

        DoubleClickGuard.HoldKeys();
        // Set before Tell starts, since its first step already asks for it.
        isHurried = Clock.SkipsAnimations;
        StartRoutine(Tell());
        // Needless if the results come next anyway. Missing options fail the pattern too, so only
        // a match known to be online waits.
        if (!IsLastOfGame && gameOptionsData is { IsOfflineMatch: false })
            StartRoutine(TellOfResignation());
    }

    private static SceneObject Build()
    {
        var summary = new RoundSummary();
        var next = new Button().Calls(summary, static summary => summary.GoOn());
        var panel = new SceneObject("End of round")
        {
            Place.Centre(880, 616), new Panel(Surfaces.Panel),
            Texts.SmallRibbon("").Its(out summary.round),
            Note("match.endofround.points.heading", y: 97).Localized(),
            new SceneObject("Between the points") { Place.Top(0, 121, 2, 58), Parts.Coat(PanelLook.Plain(Palette.BrassDark, Paints.Round)) },
            Note("match.endofround.fortricks", RoundSide.ForTricksY).Localized().Sized(136),
            (summary.treasuresNote = new SceneObject("For Treasures")
            {
                Place.Top(0, RoundSide.ForTreasuresY - 12, 140, 24), new HorizontalLayout { Spacing = 5, Alignment = Alignment.Centre },
                Note("match.endofround.fortreasures", y: 0).Localized(), Marks.Icon("gem", 22),
            }),
            TrickTally.Build().At(Place.Top(0, 370, 590, 56)).Its(out summary.tally),
            Note("", y: 478).Sized(124).Its(out summary.goal),
            RoundSide.Build(TableSide.You).Its(out summary.own),
            RoundSide.Build(TableSide.Opponent).Its(out summary.opponents),
            Buttons.Brass("", next).Named("Next").At(Place.Bottom(0, 26, 220, 56)).Its(out summary.onwards),
        };

        // The base class's round points go to the small figure for tricks, not to the large
        // Points, which RoundSide counts up itself.
        var (own, opponents) = (summary.own, summary.opponents);
        (summary.localPlayerName, summary.opponentPlayerName) = (own.PlayerName, opponents.PlayerName);
        (summary.localPlayerTricksTaken, summary.opponentPlayerTricksTaken) = (own.Tricks, opponents.Tricks);
        (summary.localPlayerRoundPoints, summary.opponentPlayerRoundPoints) = (own.ForTricks, opponents.ForTricks);
        (summary.localPlayerTreasuresTaken, summary.opponentPlayerTreasuresTaken) = (own.ForTreasures, opponents.ForTreasures);
        (summary.localPlayerResultsDescription, summary.opponentPlayerResultsDescription) = (own.Band, opponents.Band);
        (summary.localPlayerTotalPoints, summary.opponentPlayerTotalPoints) = (own.Total, opponents.Total);
        return Frames.Panel(panel, first: next).EnterPresses(next).WithSettingsKey().With(summary, new UntilResults()).With(SettingsButton.OverTable());
    }

    private static SceneObject Note(string words, float y) =>
        Texts.Line(words, Letters.Text(15, FontWeight.Medium).In(Palette.QuietInk), Alignment.Centre).At(Place.Top(0, y - 12, 220, 24));

    private void GoOn()
    {
        if (step is null)
        {
            Event_Next();
            return;
        }
        // First the flag, then Finish: Tell must find it set when it resumes, or it would wait for
        // the next step in full.
        isHurried = true;
        step.Finish();
        DoubleClickGuard.HoldKeys();
    }

    /// <summary>
    /// Whoever gives up meanwhile ends the game; it may be the player, on another device. The next round has been dealt by then, and is
    /// only shown below this summary.
    /// </summary>
    private IEnumerator TellOfResignation()
    {
        var messages = Finder.FindOrThrow<SimpleGameMessageQueue>();
        yield return Wait.Until(() => messages.GameCompletedRcvd);
        (IsLastOfGame, isHurried) = (true, true);
        // Null if the telling is over; then only the words change.
        step?.Finish();
        // Only the opponent is named. If the player gave up elsewhere, or the results tell of no
        // quitter, the heading stays.
        if ((messages.Results as TricksGameResults)?.Quitter?.accountID == Sides.Opponent.OwningPlayerID)
            round.Text = L.LT("match.endofround.gaveup", Verdict.NameOf(Sides.Opponent));
        onwards.Text = L.LT("match.endofround.result");
    }

    private IEnumerator Tell()
    {
        // Steps is lazy: the next tween begins only when the loop asks for it. Collected in a list
        // first, they would start together.
        foreach (var next in Steps())
        {
            step = next;
            // No yield here, so after a press the rest is run through without waiting.
            if (isHurried)
                next.Finish();
            else
                yield return next;
        }
        step = null;
    }

    private IEnumerable<Tween> Steps()
    {
        yield return this.Rest(Beat);
        // Passed on one by one, so that step holds the pause now running and a press can finish
        // it.
        foreach (var pause in tally.Fill())
            yield return pause;
        // Not waited for: both bands come up together.
        own.ShowBand();
        yield return opponents.ShowBand();
        yield return own.CountUp();
        yield return this.Rest(Beat);
        yield return opponents.CountUp();
    }
}
