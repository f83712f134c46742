using System.Collections;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

public static class MenuAnswers
{
    /// <summary>
    /// Shows the menu and waits for its answer, not for it to close, so that what follows opens while it is still there. If the
    /// scene ends first, the menu is dismissed, or left unresolved if it was still waiting for its turn.
    /// </summary>
    public static IEnumerator ShowUntilAnswered(this ZOVTopLevelMenuPrompt menu)
    {
        var display = new DisplayGenericPrompt(ModalScopes.Find().Menus, menu);
        CommandUtil.Execute(display);
        yield return new Until(() => menu.Resolved || display.Completed);
    }
}
