namespace ravirorade.menus.prompts;

/// <summary>The menu of all that is played on this device. It has no result: it stays until the next menu takes its place.</summary>
public sealed class LocalPlayModePrompt : ZOVTopLevelMenuPrompt
{
    public override string SceneName => "3dMenu_DemoLanding";

    public override string CameraAnimName => "DemoLanding";

    public override bool UnloadOnResolve => false;
}
