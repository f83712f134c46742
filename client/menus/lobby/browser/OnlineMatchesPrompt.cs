using ravirorade.data;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The hub of online play: the games that wait for players in the lobby, and the player's own that are under way.</summary>
public sealed class OnlineMatchesPrompt : ZOVTopLevelMenuPrompt, IPromptWithData
{
    public DataComposition PromptData { get; } = new(new ReconnectableGamesData([]));

    public override string SceneName => "3dMenu_DemoLanding";

    public override string CameraAnimName => "DemoLanding";

    public override bool UnloadOnResolve => false;
}
