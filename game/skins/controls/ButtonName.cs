using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>What a round button means, in words below it while it has the pointer or the focus.</summary>
internal sealed class ButtonName : Component, IOnControlChanged
{
    private const float Height = 26;
    private const float Gap = 11;

    private static readonly PanelLook Ground = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 1.4f));

    [Authored] private SceneObject words = null!;

    /// <param name="key">Of the words.</param>
    public static SceneObject On(SceneObject button, string key)
    {
        var words = new SceneObject("Name", active: false)
        {
            Place.TopLeft(0, ((RectangleTransform)button.transform).Height + Gap, 0, Height), Parts.Coat(Ground), new ContentFitter { Width = Fit.Preferred },
            new Label(key, Letters.Display(16).In(Palette.BrassLight), Alignment.Centre) { Wraps = false, Margins = new Border(12, 0), BlocksRays = false },
        }.Localized();
        return button.With(new ButtonName { words = words }).With(words);
    }

    public void OnControlChanged(ControlState state) => words.IsActive = state.IsHovered || state.IsFocused;
}
