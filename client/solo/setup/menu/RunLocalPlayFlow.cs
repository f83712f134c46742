using System.Collections;
using ravirorade.menus.prompts;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Shows the local play menu in place of the menu that is open, and ends when it has gone again.</summary>
public sealed class RunLocalPlayFlow : Command
{
    protected override IEnumerator execute()
    {
        yield return new DisplayGenericPrompt(ModalScopes.Find().Menus, new LocalPlayModePrompt());
    }
}
