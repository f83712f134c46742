using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>
/// A menu that fills the window. It leaves as soon as any other prompt wants its scope, so every way back shows a new one.
/// Another such menu opens over it meanwhile.
/// </summary>
public abstract class ZOVTopLevelMenuPrompt(params IEnumerable<string> tags)
    : BasePrompt(tags), IDismissablePrompt, IYieldablePrompt, IVignetteScenePrompt
{
    public virtual bool DismissOnYield => true;

    public virtual bool SceneLoaded { get; set; }

    public abstract string SceneName { get; }

    public abstract bool UnloadOnResolve { get; }

    public abstract string CameraAnimName { get; }

    /// <summary>The player has left it by its way back. Otherwise whatever has dismissed it leads on.</summary>
    public bool WasLeft { get; private set; }

    public virtual bool YieldsTo(IPrompt? otherPrompt) => otherPrompt is ZOVTopLevelMenuPrompt;

    public virtual void Dismiss() => Resolved = true;

    public void Leave()
    {
        WasLeft |= !Resolved;
        Dismiss();
    }
}

/// <summary>Names the scenery behind a menu. Templates that bring their own room need not read it.</summary>
public interface IVignetteScenePrompt
{
    string SceneName { get; }

    bool UnloadOnResolve { get; }

    string CameraAnimName { get; }

    bool SceneLoaded { get; set; }
}
