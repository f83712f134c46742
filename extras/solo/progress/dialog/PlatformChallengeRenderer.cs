using core.src.platform;
using Stage;
using Stage.UI;
using zyv.core.util.instantiation;

namespace vorn.src.challenges;

/// <summary>Holds the place of the challenge dialog, in a scene that has another one for each kind of device.</summary>
public sealed class PlatformChallengeRenderer : Component, IOnStarted
{
    [Authored] public OnDemandPlatformPrefab prefabs;

    public void OnStarted()
    {
        if (prefabs.GetPrefab() is not { } template)
            return;
        var copy = InstantiateUtil.Instantiate(template, transform, zeroTransform: true);
        if ((copy.transform, template.transform) is (RectangleTransform own, RectangleTransform original))
            own.Size = original.Size;
    }
}
