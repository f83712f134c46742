using Vesk.messages;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

public enum ContinueGameResult { Dismiss = 0, Continue = 1, Delete = 2 }

/// <summary>Asks whether to go on with a saved game, or to delete it for a new one.</summary>
public sealed class ContinueOfflineGamePrompt : ResolvablePrompt<ContinueGameResult>, IDismissablePrompt
{
    /// <summary>The tag of the template that says so, and offers only a new game.</summary>
    public const string DamagedSave = "DamagedSave";

    /// <summary>The rules as the game was left. None if it is damaged.</summary>
    public SerializedGameState? State { get; set; }

    public static ContinueOfflineGamePrompt Tagged(string tag)
    {
        var prompt = new ContinueOfflineGamePrompt();
        prompt.addTags(tag);
        return prompt;
    }

    public void Dismiss() => Resolve(ContinueGameResult.Dismiss);
}
