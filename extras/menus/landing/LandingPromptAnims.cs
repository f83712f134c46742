using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Keeps the landing menu from opening before the scenery behind it is there.</summary>
public sealed class LandingPromptAnims : PromptAnims
{
    /// <summary>Empty if there is nothing to wait for.</summary>
    [Authored]
    public string requiredScene = "";

    public override IEnumerator AnimateOpen()
    {
        if (!OpenAnimation.IsLive())
            yield break;
        while (requiredScene.Length > 0 && !Scenes.IsLoaded(requiredScene))
            yield return null;
        foreach (var wait in base.AnimateOpen())
            yield return wait;
    }
}
