using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>The two answers to the question about a saved game.</summary>
public sealed class ContinueOfflineGamePromptBehaviour : PromptBehaviour<ContinueOfflineGamePrompt>
{
    public void Event_Continue() => Prompt.Resolve(ContinueGameResult.Continue);

    public void Event_NewGame() => Prompt.Resolve(ContinueGameResult.Delete);
}
