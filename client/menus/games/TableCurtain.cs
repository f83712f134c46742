using System.Collections;
using marro;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>For all that may end at the table of a match.</summary>
public static class TableCurtain
{
    /// <summary>
    /// Runs it to its end, but takes the spinner away as soon as the scene changes: the start of a match has a curtain of its own,
    /// and two would lift one after the other.
    /// </summary>
    public static IEnumerator UntilTableCurtain(this Command work, FlavoredSpinner? spinner = null)
    {
        var scene = Scenes.ActiveName;
        CommandUtil.Execute(work);
        yield return new While(() => !work.Completed && Scenes.ActiveName == scene).WhileRidingDirty(spinner ?? new FlavoredSpinner(PromptFlavors.WaitingForServer));
        while (!work.Completed)
            yield return null;
    }
}
