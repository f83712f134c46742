using System.Collections;
using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>Lays the scene's <see cref="PromptForTutorialMenu"/> over whatever shows, after a pause, and ends once it has been answered.</summary>
public class GameInitTutorialPrompt : Command
{
    protected override IEnumerator execute()
    {
        if (!PromptForTutorialMenu.ShouldPrompt())
            yield break;

        var dialog = Finder.FindOrThrow<PromptForTutorialMenu>();
        yield return Wait.Seconds(GetPromptDelay(dialog));
        if (!dialog.IsLive())
            yield break;

        yield return dialog.Push<PromptForTutorialMenu>().WaitUntilSeen();
    }

    protected virtual float GetPromptDelay(PromptForTutorialMenu dialog) => dialog.InitPromptDelay;
}

/// <summary>The same offer, for somebody who has left the tutorial.</summary>
public sealed class ExitTutorialPrompt : GameInitTutorialPrompt
{
    protected override float GetPromptDelay(PromptForTutorialMenu dialog) => dialog.ExitTutorialPromptDelay;
}
