using Vesk.attributes;
using Vesk.context;
using Vesk.events;
using Vesk.tutorialScripts;
using Vesk.utils.localization;

namespace tricks.vesk.tutorialScripts;

/// <summary>
/// The words in which tutorials of the card game are written. What stays on the screen has an <c>id</c>, by which a later
/// step hides it.
/// </summary>
public class TricksTutorialScript(TricksMatch match) : TutorialScript(match)
{
    protected readonly TricksMatch tm = match;

    public static TricksTutorialAction BuildDialog(int id, string text, bool blocking, string dialogType)
    {
        var step = new TricksTutorialAction();
        step.Has(CoreAttributes.TutorialScriptType, TutorialConstants.Dialog)
            .Has(CoreAttributes.DialogType, dialogType)
            .Has(CoreAttributes.TutorialID, id)
            .Has(CoreAttributes.GameText, new LocalizableText(text))
            .Has(CoreAttributes.Blocking, blocking);
        return step;
    }

    /// <summary>The narrator speaks, and by default waits for a tap.</summary>
    public static TricksTutorialAction Narrate(string text, int id = 0, bool blocking = true, string dialogType = TutorialConstants.ClickToContinue)
    {
        var step = BuildDialog(id, text, blocking, dialogType);
        step.SetAttribute(CoreAttributes.ScreenName, "Narrator");
        return step;
    }

    /// <summary>Stays while the player does what it says.</summary>
    public static TricksTutorialAction PersistentNarration(string text, int id) => Narrate(text, id, true, TutorialConstants.Persistent);

    public static TricksTutorialAction Highlight(int id, string identifier) => PointingStep(TutorialConstants.ShowHint, id, identifier);

    /// <summary>The client goes on only once the player has done this.</summary>
    public static TricksTutorialAction ClientRequirement(int id, string identifier) => PointingStep(TutorialConstants.CallToAction, id, identifier);

    /// <summary>Brings a part of the screen to the front.</summary>
    public static TricksTutorialAction Reveal(int id, string identifier) => PointingStep(TutorialConstants.TutorialFocus, id, identifier);

    public static TricksTutorialAction EndOfTutorialButton(int id) => ClientRequirement(id, TricksTutorialConstants.EndOfTutorialChoice);

    public static TricksTutorialAction HideTutorialAction(int id, string? identifier = null)
    {
        var step = new TricksTutorialAction();
        if (identifier is not null)
            step.SetAttribute(CoreAttributes.TutorialVisualHighlight, identifier);
        step.Has(CoreAttributes.TutorialScriptType, TutorialConstants.HideTutorialAction).Has(CoreAttributes.TutorialID, id);
        return step;
    }

    private static TricksTutorialAction PointingStep(string kind, int id, string identifier)
    {
        var step = new TricksTutorialAction();
        step.Has(CoreAttributes.TutorialScriptType, kind)
            .Has(CoreAttributes.TutorialVisualHighlight, identifier)
            .Has(CoreAttributes.TutorialID, id);
        return step;
    }

    /// <summary>Turns count within the round.</summary>
    public Func<Context, bool> OnTurn(int turn) => _ => tm.TurnNumber() == turn;
    public Func<Context, bool> OnRound(int round) => _ => tm.RoundNumber() == round;

    /// <summary>None means any turn, or any round.</summary>
    public Event evtDuring(string name, int? turn = null, int? round = null)
    {
        var evt = new Event(name);
        if (turn is not null)
            evt.Where(OnTurn(turn.Value));
        if (round is not null)
            evt.Where(OnRound(round.Value));
        return evt;
    }
}
