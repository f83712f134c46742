using Vesk;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The ladder of challenges. Its result is the match that was started from it, and none if the player has left.</summary>
public sealed class ChallengesSelectPrompt : ZOVTopLevelMenuPrompt, IResolvablePrompt<MatchInitData>
{
    /// <summary>Something else has taken the screen's place, so no menu is to open after it.</summary>
    public bool skipReturnToMenu;

    public MatchInitData? Result { get; private set; }

    public override string SceneName => "3dMenu_DemoLanding";

    public override string CameraAnimName => "DemoLanding";

    public override bool UnloadOnResolve => false;

    public void Resolve(MatchInitData result) => (Result, Resolved) = (result, true);

    /// <summary>The player's own way out.</summary>
    public void GoBack() => Resolved = true;

    /// <summary>For whoever else ends the screen.</summary>
    public override void Dismiss()
    {
        if (!Resolved)
            (skipReturnToMenu, Resolved) = (true, true);
    }
}
