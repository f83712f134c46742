using System.Collections;
using Stage;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>Tells the player why the match can't go on, and then leads to the menus. A save stays as it is.</summary>
/// <param name="errorKey">A text key.</param>
public sealed class ZOVLeaveMatchDueToError(string errorKey) : Command
{
    protected override IEnumerator execute()
    {
        var consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        yield return new DisplayGenericPrompt(ModalScopes.Find().Menus, new FlavoredDismissablePrompt(L.LT(errorKey), null, null), null);

        // The player has taken another way out meanwhile.
        if (!consumer.IsLive())
            yield break;
        consumer.TerminateEarly();
        var toTheMenus = new ChangeScene(SceneNames.Menus, forced: true);
        CommandUtil.Execute(PrompterUtil.WhileRidingDirty(toTheMenus, new FlavoredSpinner(PromptFlavors.GameStart, null, null), true));
    }
}
