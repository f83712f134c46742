using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The list of tutorials. Its result is the entry that was started or the way on to the challenges, and none if the player has left.</summary>
public sealed class TutorialSelectPrompt : ZOVTopLevelMenuPrompt, IResolvablePrompt<DataComposition?>
{
    public DataComposition? Result { get; private set; }

    public override string SceneName => "3dMenu_DemoLanding";

    public override string CameraAnimName => "DemoLanding";

    public override bool UnloadOnResolve => false;

    public void Resolve(DataComposition? result) => (Result, Resolved) = (result ?? Result, true);
}
