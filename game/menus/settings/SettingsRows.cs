using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The lines by which something is set: its name on the left, its control on the right. They begin at a panel's left edge.</summary>
internal static class SettingsRows
{
    public const float Left = 43;
    public const float Width = 441;

    /// <param name="middle">From the panel's top, as for a <see cref="Switch"/>.</param>
    public static SceneObject Setting(string key, float middle, SceneObject control) => new(key)
    {
        Place.TopLeft(Left, middle - 22, Width, 44), new HorizontalLayout { Alignment = Alignment.Left },
        Texts.Line(key, Letters.Label).Localized().With(new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 }), control,
    };

    public static SceneObject Switch(string key, float middle, Toggle control) =>
        Toggles.Row(key, control).Localized().Sized(Width).At(Left, middle - 22);
}
