using Stage.UI;

namespace Tricks.Skins;

/// <summary>What a <see cref="Skin"/> can show of its control. Several hold at once.</summary>
internal enum Mood
{
    Hovered,
    Pressed,

    /// <summary>Selected, by whatever means.</summary>
    Selected,

    /// <summary>Selected while the player steers by keys or a gamepad.</summary>
    Focused,

    Disabled,
    On,

    // No control knows these two: a screen insists on them.

    /// <summary>The player's own row.</summary>
    Own,

    /// <summary>A field with an error.</summary>
    Wrong,
}

internal static class Moods
{
    public static readonly Mood[] All = Enum.GetValues<Mood>();

    public static bool Has(this ControlState state, Mood mood) => mood switch
    {
        Mood.Hovered => state.IsHovered,
        Mood.Pressed => state.IsPressed,
        Mood.Selected => state.IsSelected,
        Mood.Focused => state.IsFocused,
        Mood.Disabled => state.IsDisabled,
        Mood.On => state.IsOn,
        _ => false,
    };
}
