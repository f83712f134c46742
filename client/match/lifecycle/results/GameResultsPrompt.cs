using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks for the list of a finished game's players. It also names a scenery to stand before, for menus that have one.</summary>
public class GameResultsPrompt(DataComposition data) : DismissablePrompt, IPromptWithData
{
    public virtual DataComposition PromptData => data;
    public virtual string SceneName => "3dMenu_PassAndPlay";
    public virtual bool UnloadOnResolve => false;
    public virtual string CameraAnimName => nameof(GameResultsPrompt);
    public virtual bool SceneLoaded { get; set; }
}
