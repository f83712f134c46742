/*
 * Builds the narration of a guided round as a list of steps, nearly all of which wait for a match
 * event and then speak, point at cards or clear away what earlier steps left on the screen. The
 * texts depend on two other classes' work: the deal supplies the hands and the decree card, and
 * the selection filterings fix the first tricks, so a change to one of these has to be carried
 * through to the others. The step builders and the events bound to a trick come from the base
 * class. A step that stays carries a number, and a later step hides it by that number.
 */
using Vesk.actions;
using Vesk.actions.tutorial;
using Vesk.attributes;
using Vesk.tutorialScripts;
using static tricks.vesk.enums.TricksSuits;
using static tricks.vesk.TricksEvents;

namespace tricks.vesk.tutorialScripts;

/// <summary>
/// What the narrator says during the first round of the first tutorial. It fits the cards of <see cref="TricksTutorial1Deal"/>
/// as the two selection filterings have them played.
/// </summary>
public sealed class TricksTutorial1Script(TricksMatch match) : TricksTutorialScript(match)
{
    /// <summary>
    /// AsFirstTutorial writes this into the match setup as the scenario's name, so both sides take
    /// it from here.
    /// </summary>
    public const string ScenarioName = "tutorial.name";

    /// <summary>
    /// DisableTooltips looks for this word among the disabled actions and also passes it on to be
    /// disabled. Both uses need the same text, or a resumed game wouldn't be recognised.
    /// </summary>
    private const string Tooltips = "Tooltips";

    /// <summary>
    /// Each read builds the whole list at once, so IsRestart, the players and the cards are looked
    /// up then, not when an event comes. Number 6 serves twice: it is hidden after the Woodcutter
    /// choice in trick 3, before the Witch takes it in trick 6. Trick 4 leans on the deal: the
    /// learner's only card of Bells went in trick 2, so 1 of Moons, the decree's suit, may answer 2
    /// of Bells. From trick 8 the learner chooses freely, so the Treasure waits for its own event
    /// and not for a numbered trick.
    /// </summary>
    protected override List<Action> innerActions() =>
    [
        DisableTooltips(),
        // The first save is older than the greeting, and a game that goes on from it doesn't start again.
        WhenOnce(tm.IsRestart ? GameResumed : GameStarted, Narrate("tutorial1.intro")),
        WhenOnce(PostRoundDealt,
            HighlightDecree(1),
            Narrate("tutorial1.postdeal.1"),
            Narrate("tutorial1.postdeal.2"),
            HideTutorialAction(1),
            Narrate("tutorial1.postdeal.3")),

        // Following suit, and what tricks are good for.
        WhenOnce(evtDuring(PreLead, 1), Narrate("tutorial1.t1lead")),
        WhenOnce(evtDuring(PreFollow, 1),
            Highlight(2, TricksTutorialConstants.AllMoonCards),
            Narrate("tutorial1.t1follow.1"),
            HideTutorialAction(2, TricksTutorialConstants.AllMoonCards),
            PersistentNarration("tutorial1.t1follow.2", 3)),
        WhenOnce(evtDuring(PostFollow, 1),
            HideTutorialAction(3),
            Narrate("tutorial1.t1end.1"),
            Highlight(45, TricksTutorialConstants.TakenTricks).AddTakenTricks(tm.Players.Find(player => player.IsAI)),
            Highlight(46, TricksTutorialConstants.TakenTricks).AddTakenTricks(tm.Players.Find(player => !player.IsAI)),
            Narrate("tutorial1.t1end.2"),
            Narrate("tutorial1.t1end.3"),
            Narrate("tutorial1.t1end.4"),
            HideTutorialAction(45),
            HideTutorialAction(46),
            Narrate("tutorial1.t1end.5")),

        // Reading a card, and the Swan.
        WhenOnce(evtDuring(PreLead, 2),
            Narrate("tutorial1.t2lead.1"),
            PersistentNarration("tutorial1.t2lead.2", 4),
            Highlight(40, TricksTutorialConstants.WylCard).AddCard(1, Bells, tm),
            ClientRequirement(50, TutorialConstants.WylEntity).AddCard(1, Bells, tm),
            ClientRequirement(56, TutorialConstants.StopEntityWyl).AddCard(1, Bells, tm),
            HideTutorialAction(4),
            HideTutorialAction(40),
            Narrate("tutorial1.t2lead.3", 55),
            PersistentNarration("tutorial1.t2lead.4", 60)),
        WhenOnce(evtDuring(PostLead, 2), HideTutorialAction(60)),
        WhenOnce(evtDuring(PostFollow, 2), Narrate("tutorial1.t2end")),

        // The Woodcutter.
        WhenOnce(evtDuring(PreLead, 3), PersistentNarration("tutorial1.t3lead.1", 5)),
        WhenOnce(evtDuring(PreWoodcutterChoice, 3), HideTutorialAction(5), PersistentNarration("tutorial1.t3lead.2", 6)),
        WhenOnce(evtDuring(PostWoodcutterChoice, 3), HideTutorialAction(6)),
        WhenOnce(evtDuring(PostFollow, 3), Narrate("tutorial1.t3end")),

        // Trumps.
        WhenOnce(evtDuring(PreFollow, 4),
            Narrate("tutorial1.t4follow.1"),
            Narrate("tutorial1.t4follow.2"),
            HighlightDecree(70),
            Narrate("tutorial1.t4follow.3"),
            Narrate("tutorial1.t4follow.4"),
            HideTutorialAction(70),
            PersistentNarration("tutorial1.t4follow.5", 75)),
        WhenOnce(evtDuring(PostFollow, 4), HideTutorialAction(75)),

        // The Monarch.
        WhenOnce(evtDuring(PreLead, 5), PersistentNarration("tutorial1.t5lead.1", 80)),
        WhenOnce(evtDuring(PostLead, 5), HideTutorialAction(80), Narrate("tutorial1.t5lead.2")),

        // The Witch.
        WhenOnce(evtDuring(PreFollow, 6), PersistentNarration("tutorial1.t6follow.1", 6)),
        WhenOnce(evtDuring(PostFollow, 6),
            HideTutorialAction(6),
            Narrate("tutorial1.t6follow.2"),
            Narrate("tutorial1.t6follow.3"),
            Narrate("tutorial1.t6end")),

        // The Quorl.
        WhenOnce(evtDuring(PreLead, 7), Narrate("tutorial1.t7lead.1"), PersistentNarration("tutorial1.t7lead.2", 8)),
        WhenOnce(evtDuring(PreQuorlChoice, 7), HideTutorialAction(8), PersistentNarration("tutorial1.t7lead.3", 9), HighlightDecree(90)),
        WhenOnce(evtDuring(PostFollow, 7), HideTutorialAction(9), HideTutorialAction(90), Narrate("tutorial1.t7end")),

        // Free play, the Treasure, and the score.
        WhenOnce(evtDuring(PreLead, 8), Narrate("tutorial1.t8lead")),
        WhenOnce(TreasurePlayed, Narrate("tutorial1.treasureplayed")),
        WhenOnce(PreEndOfRoundScoring, Narrate("tutorial1.round1end.1")),
        WhenOnce(PostRound,
            Reveal(10, TricksTutorialConstants.ScoreChart),
            Narrate("tutorial1.round1end.2"),
            HideTutorialAction(10),
            EndOfTutorialButton(11),
            // No slip: the texts know this key without the 1.
            Narrate("tutorial.round1end.4")),
    ];

    /// <summary>
    /// The card is found by rank and suit, not by its role, so 7 of Moons must stay the first card
    /// of the deal's deckStacking. The caller picks the number and has to hide it again, as 70 is
    /// once trick 4 has explained trumps.
    /// </summary>
    private TricksTutorialAction HighlightDecree(int id) => Highlight(id, TricksTutorialConstants.DecreeCard).AddCard(7, Moons, tm);

    /// <summary>A resumed game has them off already.</summary>
    private Action DisableTooltips() => tm.Playmat.GetAttributeValue(CoreAttributes.TutorialDisabledActions, null)?.Contains(Tooltips) ?? false
        ? new NoopAction(tm)
        : new TutorialDisableActions(tm, Tooltips).Targeting(tm.Playmat);
}
