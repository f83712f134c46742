using Stage;
using Stage.Animation;

namespace zyv.core.platformdependent;

/// <summary>Tells the animator beside it the kind of device, as its parameter "Platform", when it is created.</summary>
public sealed class PlatformDependentAnimator : Component, IOnCreated
{
    /// <summary>An animator forgets its parameters when it is deactivated: call this again then.</summary>
    public void SetPlatform() => Get<Animator>()?.SetInt("Platform", (int)PlatformUtil.CurrentPlatform);

    void IOnCreated.OnCreated() => SetPlatform();
}
