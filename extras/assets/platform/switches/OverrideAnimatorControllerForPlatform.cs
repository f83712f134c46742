using Stage;
using Stage.Animation;

namespace zyv.core.platformdependent;

/// <summary>Gives the animator beside it another controller on some kinds of device. The default platform stands in for no other.</summary>
public sealed class OverrideAnimatorControllerForPlatform : Component, IOnCreated
{
    /// <summary>The first for the device counts.</summary>
    [Authored]
    public ControllerOverride[] entries = [];

    public void SetPlatformRuntimeAnimatorController()
    {
        var index = Array.FindIndex(entries, entry => entry.Platform == PlatformUtil.CurrentPlatform);
        if (index >= 0)
            Get<Animator>()?.Controller = entries[index].Controller;
    }

    void IOnCreated.OnCreated() => SetPlatformRuntimeAnimatorController();

    public readonly record struct ControllerOverride([property: PlatformProperty] uint Platform, AnimatorController? Controller);
}
