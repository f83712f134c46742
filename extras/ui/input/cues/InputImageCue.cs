using marro;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.ui;

namespace ravirorade.ui;

/// <summary>The <see cref="ImageInputCue"/> of a match: it follows the <see cref="InputModuleTypeNotifier"/>, and its icons are resources.</summary>
public sealed class InputImageCue : NotifiedObserver<InputModuleTypeNotifier>
{
    [Authored, InputId] public string inputId = "Cancel";

    /// <summary>Without one, the image of its own object.</summary>
    [Authored]
    public Image? icon;

    [Authored] public bool gamepad = true;
    [Authored] public bool keyboard;
    [Authored] public bool mouse;

    private CueIcons icons = CueIcons.None;

    private Image Icon => icon ??= this.GetComponentOrThrow<Image>();

    protected override void start()
    {
        var folder = CueIcons.AreForSwitch ? "InputDeviceIcons/switch" : "InputDeviceIcons";
        icons = CueIcons.Load(inputId, gamepad, keyboard, mouse, name => Assets.Load<Sprite>($"{folder}/{name}"));
    }

    protected override void dirtyUpdate() => icons.Show(Icon, Notifier.CurrentType);
}
