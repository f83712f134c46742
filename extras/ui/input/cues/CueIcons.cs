using Stage;
using Stage.UI;
using zyv.core.input.compositeModule;

namespace zyv.core.input.ui;

/// <summary>The icons of one input id, and what the two kinds of cue do with them. Only the gamepad's is ever shown.</summary>
internal sealed record CueIcons(Sprite? gamepadSprite, Sprite? keyboardSprite, Sprite? mouseSprite)
{
    public static readonly CueIcons None = new(null, null, null);

    /// <summary>That console's buttons have icons of their own.</summary>
    public static bool AreForSwitch => ZYVApplication.platform == RuntimePlatform.Switch;

    /// <summary>For each device that is wanted, the icon of the first binding that has one.</summary>
    public static CueIcons Load(string inputId, bool gamepad, bool keyboard, bool mouse, Func<string, Sprite?> load)
    {
        var bindings = StringBindings.Of(inputId);
        return new CueIcons(
            gamepad ? First("gamepadIcon_", bindings.DeviceBindingStrings) : null,
            keyboard ? First("keyboardIcon_", bindings.KeyBindingStrings) : null,
            mouse ? First("mouseIcon_", bindings.MouseBindingStrings) : null);

        Sprite? First(string prefix, List<string>? names) => names?.Select(name => load(prefix + name)).FirstOrDefault(static sprite => sprite.IsLive());
    }

    /// <summary>An input type that it doesn't know changes nothing.</summary>
    public void Show(Image icon, string inputType)
    {
        if (inputType is not (InputTypes.Gamepad or InputTypes.MouseOrTouch))
            return;
        icon.enabled = inputType == InputTypes.Gamepad && gamepadSprite.IsLive();
        if (!icon.enabled)
            return;
        icon.Sprite = gamepadSprite;
        icon.SetNativeSize();
    }
}
