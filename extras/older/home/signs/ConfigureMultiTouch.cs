using Stage;
using Stage.Input;
using vorn.src.preferences;

namespace vorn.src.menus;

/// <summary>Lets the configuration say whether more than one finger counts.</summary>
public sealed class ConfigureMultiTouch : Component, IOnCreated, IEveryFrame
{
    private ulong? cached;

    public void OnCreated() => EveryFrame();

    public void EveryFrame()
    {
        if (cached == Prefs.EnableMultiTouch.Version)
            return;
        cached = Prefs.EnableMultiTouch.Version;
        Touches.AllowsSeveral = Prefs.EnableMultiTouch;
    }
}
