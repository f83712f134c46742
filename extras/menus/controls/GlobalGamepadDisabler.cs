using Stage;
using zyv.core;
using zyv.core.input.compositeModule.inputDetection;

namespace marro;

/// <summary>Tells the detector beside it to ignore gamepads, if it is one that can.</summary>
public sealed class GlobalGamepadDisabler : Component, IOnStarted
{
    public void OnStarted() => this.GetComponentOrThrow<InputDetector>().GamepadInputEnabled = false;
}
