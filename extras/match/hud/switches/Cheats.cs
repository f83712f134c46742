using Stage;
using Stage.UI;

namespace marro.match.hud;

/// <summary>A developer's slider for the speed of time. It removes its object before any player sees it.</summary>
public sealed class TimeScaleCheatRenderer : Component, IOnCreated
{
    [Authored]
    public Slider slider = null!;

    public void OnCreated() => gameObject.Destroy();

    public void OnValueChanged() => Clock.Scale = slider.Value;
}

/// <summary>A developer's switch that nothing reads. To skip animations, see <see cref="Clock.SkipsAnimations"/>.</summary>
public sealed class DriskSkipper : Component
{
    [Authored]
    public bool SkipDrisks;
}
