namespace Vesk.tutorialScripts;

/// <summary>The words in which scripts and clients speak of the steps of a tutorial.</summary>
public static class TutorialConstants
{
    // Kinds of step.
    public const string Dialog = "Dialog";
    public const string VisualHighlight = "VisualHighlight";
    public const string TutorialFocus = "TutorialFocus";
    public const string HideTutorialAction = "HideTutorialAction";
    public const string CallToAction = "CallToAction";
    public const string ShowHint = "ShowHint";

    // Kinds of dialog. The last two stay until a step with their identifier hides them.
    public const string ClickToContinue = "ClickToContinue";
    public const string Persistent = "Persistent";
    public const string Goals = "Goals";

    // Ask the player to look at an entity closely, and to stop. The client fills in the entity.
    public const string WylEntity = "WylEntity{0}";
    public const string StopEntityWyl = "StopEntityWyl{0}";
}
