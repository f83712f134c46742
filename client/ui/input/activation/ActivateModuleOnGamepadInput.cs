using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.activation;

/// <summary>Any button or stick of a gamepad; no key.</summary>
public sealed class ActivateModuleOnGamepadInput : ModuleActivator
{
    protected override bool shouldModuleActivate(InputDetector detector) => detector.GetAnyGamepadButtonPressed() || detector.GetAnyGamepadAxisMoved();
}
