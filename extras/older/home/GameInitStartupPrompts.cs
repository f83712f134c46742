using System.Collections;
using marro;
using ravirorade.menus;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>What an older game tells its players at the start: first of a newer version, then of the tutorial.</summary>
public sealed class GameInitStartupPrompts : Command
{
    protected override IEnumerator execute()
    {
        yield return new PromptForUpdateCheck();
        yield return new GameInitTutorialPrompt();
    }
}

/// <summary>Begins the <see cref="GameInitStartupPrompts"/>, and doesn't wait for them.</summary>
public sealed class ShowMOTD : Command
{
    protected override IEnumerator execute()
    {
        CommandUtil.Execute(new GameInitStartupPrompts());
        yield break;
    }
}
