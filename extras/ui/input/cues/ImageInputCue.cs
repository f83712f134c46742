using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.input.compositeModule;
using zyv.core.loader;

namespace zyv.core.input.ui;

/// <summary>Shows beside a control which button of the gamepad works it, and hides from a player who points.</summary>
public sealed class ImageInputCue : VersionedView<CurrentInputModuleType>, IOnCreated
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

    public void OnCreated() => Icon.enabled = false;

    public override void OnStarted()
    {
        base.OnStarted();
        Model = Finder.FindOrThrow<CurrentInputModuleType>();
        icons = CueIcons.Load(inputId, gamepad, keyboard, mouse, name => Loader.LoadSprite(CueIcons.AreForSwitch ? name + "_switch" : name, context: this));
    }

    protected override void modelChanged()
    {
        if (Model is null)
            Icon.enabled = false;
    }

    protected override void dirtyUpdate() => icons.Show(Icon, Model!.CurrentType);
}
