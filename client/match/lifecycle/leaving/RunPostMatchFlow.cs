using System.Collections;
using ravirorade.data;
using ravirorade.menus.commands;
using zyv.core;
using zyv.core.commands;

/// <summary>What follows every match, however it ended: the landing menu.</summary>
/// <param name="returnToMenus">False where the menus are there already.</param>
public sealed class RunPostMatchFlow(GameOptionsData gameOptions, bool returnToMenus) : Command
{
    public GameOptionsData GameOptions => gameOptions;

    protected override IEnumerator execute()
    {
        if (returnToMenus)
            yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return new RunLandingFlow();
    }
}
