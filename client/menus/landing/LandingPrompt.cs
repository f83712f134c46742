using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The first menu, from which all others are reached. Only <see cref="commands.RunLandingFlow"/> shows it.</summary>
public sealed class LandingPrompt(params string[] tags) : ZOVTopLevelMenuPrompt(tags), IFreshRidePrompt
{
    public LandingPrompt() : this([]) { }

    public override string SceneName => "3dMenu_DemoLanding";

    public override bool UnloadOnResolve => false;

    public override string CameraAnimName => "DemoLanding";

    public bool TheySeenMe { get; set; }
}
