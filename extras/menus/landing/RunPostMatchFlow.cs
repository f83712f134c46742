using System.Collections;
using ravirorade.data;
using vorn.src.preferences;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>
/// Starts the menu that suits the kind of match just played, if there is one, and ends at once. The game's own ways out of a
/// match take <see cref="global::RunPostMatchFlow"/>, which always leads to the landing menu.
/// </summary>
public sealed class RunPostMatchFlow(GameOptionsData gameOptionsData) : Command
{
    protected override IEnumerator execute()
    {
        if (Prefs.DemoBuild || gameOptionsData.IsSolo)
            CommandUtil.Execute(new RunLandingFlow());
        else if (gameOptionsData.IsTutorial)
            CommandUtil.Execute(RunTutorialFlow.StartsAtOnce ? new RunLandingFlow() : new RunTutorialFlow());
        yield break;
    }
}
